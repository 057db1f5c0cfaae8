import { useState, useSyncExternalStore } from 'react';
import { SwapStepType } from '@/base/enums/swap';
import { BN_ZERO } from '@/base/numbers/decimal';
import { kvStore, trySet } from '@/core/kvStore';
import type { SwapProcess, SwapQuote } from '@/core/messages/records/swap';
import { useAppSelector } from '@/core/store/store';
import { isChainflip } from '@/core/swap/isChainflip';
import { getMinimumReceived, getReceivedAmount } from '@/core/swap/swapAmounts';
import { getAppState, onAppStateChange } from '@/platform/app-state';
import { dismissKeyboard } from '@/platform/keyboard';
import { touches } from '@/platform/touches';
import { getQuotesOf } from './quotes/swapRequest';
import { useQuotes } from './quotes/useQuotes';
import { useSwapSubmission } from './run/useSwapSubmission';
import { useInactivity } from './useInactivity';
import { useSwapForm } from './useSwapForm';

/** In ms: after this long without a touch the app stops renewing the quotes. */
const IDLE_TIME = 300_000;
const TERMS_KEY = 'confirm-swap-term';

export type SwapSheet = 'terms' | 'slippage' | 'detail' | 'quotes' | 'feeToken' | 'idle';

const haveTermsBeenAccepted = () => kvStore.getBoolean(TERMS_KEY) === true;
const isAppActive = () => getAppState() === 'active';
const onActivity = (onChange: () => void) => onAppStateChange(() => onChange());

/** The state of the swap screen, and what its controls do. `group` leaves only one token, or group of them, to be given. */
export function useSwap(group: string | undefined) {
  const [openSheets, setOpenSheets] = useState<readonly SwapSheet[]>(haveTermsBeenAccepted() ? [] : ['terms']);
  const isOpen = (sheet: SwapSheet) => openSheets.includes(sheet);
  const form = useSwapForm(group, isOpen('terms'));
  const { fromAsset, toAsset, recipientError } = form;

  const isConfirming = useAppSelector(({ requestState }) => requestState.hasInternalConfirmations);

  // What comes back from the background may be old.
  const request = useSyncExternalStore(onActivity, isAppActive) ? form.request : null;
  const quotes = useQuotes(request, isOpen('idle') || isConfirming, form.validate);
  const answer = getQuotesOf(request, quotes.state);
  const quote = answer?.selected;
  const isLoading = request !== null && !recipientError && (!answer || answer.isRenewing);

  // The balance line stays as it is while the next answer is on its way.
  const [process, setProcess] = useState<SwapProcess>();
  if (answer?.process && answer.process !== process) setProcess(answer.process);
  const isCrossChain = process?.steps.some(({ type }) => type === SwapStepType.XCM) ?? false;

  const received = quote ? getReceivedAmount(quote, fromAsset, toAsset) : BN_ZERO;
  const slippage = quote && isChainflip(quote) ? BN_ZERO : form.slippage.slippage;

  const renewQuotes = () => quotes.dispatch({ type: 'renewalWanted' });
  const submission = useSwapSubmission({
    readRequest: form.readRequest,
    validate: form.validate,
    checkChainConnected: form.checkChainConnected,
    quoteState: quotes.state,
    onRenewal: (renewal) => quotes.dispatch({ type: 'answered', ...renewal }),
    onFailure: renewQuotes,
  });

  const setSheet = (sheet: SwapSheet) => (isVisible: boolean) => {
    setOpenSheets((sheets) => [...sheets.filter((other) => other !== sheet), ...(isVisible ? [sheet] : [])]);
    // However the warning was closed, the user is back.
    if (sheet === 'idle' && !isVisible) renewQuotes();
  };
  useInactivity(IDLE_TIME, () => {
    dismissKeyboard();
    if (quotes.hasAsked() && !isConfirming && haveTermsBeenAccepted()) setOpenSheets(['idle']);
  });

  return {
    ...form,
    ...submission,
    answer,
    quote,
    isLoading,
    isCrossChain,
    received,
    minimumReceived: getMinimumReceived(received, slippage, toAsset),
    shownSlippage: slippage,
    canSwap: !!quote && !isLoading && !recipientError && !form.isWaitingForChain && !submission.isSubmitting,
    changeAmount: (amount: string) => {
      // The soft keyboard's own touches are not the app's.
      touches.call();
      form.form.setValue('fromAmount', amount);
    },
    pickQuote: (picked: SwapQuote) => quotes.dispatch({ type: 'quotePicked', quote: picked }),
    isOpen,
    setSheet,
    acceptTerms: () => {
      trySet(TERMS_KEY, true);
      setSheet('terms')(false);
    },
  };
}
