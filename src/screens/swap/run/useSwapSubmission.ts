import { useRef, useState } from 'react';
import { wait } from '@/base/wait';
import { _getOriginChainOfAsset } from '@/chain-registry/keys';
import { findAccountByAddress } from '@/core/accounts/findAccountByAddress';
import type { SwapRequest } from '@/core/messages/records/swap';
import { useAppSelector } from '@/core/store/store';
import { showDanger } from '@/core/toast/showDanger';
import { toast } from '@/core/toast/toast';
import { LOST_CONNECTION_TEXT } from '@/core/transactions/useHandleSubmitTransaction';
import { useSubmission } from '@/core/transactions/useSubmission';
import type { TransactionDoneInfo } from '@/core/transactions/useTransaction';
import { i18n } from '@/i18n/i18n';
import { showAlert } from '@/platform/alert';
import { dismissKeyboard } from '@/platform/keyboard';
import type { QuoteAnswer, QuoteState } from '../quotes/quoteReducer';
import { getQuotesOf } from '../quotes/swapRequest';
import { getSwapRefusal } from './getSwapRefusal';
import { runSwap } from './runSwap';
import { resumeSwap, type SwapProgress } from './swapProgress';

/** In ms: the button can be seen to work. */
const START_DELAY = 300;

const acceptLowLiquidity = () =>
  new Promise<boolean>((resolve) =>
    showAlert(
      i18n.warningTitle.payAttention,
      'Low liquidity. Swap is available but not recommended as swap rate is unfavorable',
      [
        { text: i18n.buttonTitles.cancel, style: 'destructive', onPress: () => resolve(false) },
        { text: i18n.buttonTitles.continue, onPress: () => resolve(true) },
      ],
    ),
  );

export interface SwapSubmissionOptions {
  /** The form as it is at the moment of the call. */
  readRequest: () => SwapRequest | null;
  validate: () => Promise<boolean>;
  checkChainConnected: (chain: string) => boolean;
  quoteState: QuoteState;
  onRenewal: (answer: QuoteAnswer) => void;
  /** The quote may be the reason. */
  onFailure: () => void;
}

/** Carries out the swap that is on the screen. From the press to its end there is no other one. */
export function useSwapSubmission({
  readRequest,
  validate,
  checkChainConnected,
  quoteState,
  onRenewal,
  onFailure,
}: SwapSubmissionOptions) {
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const lastProgress = useRef<SwapProgress>(undefined);
  const [doneInfo, setDoneInfo] = useState<TransactionDoneInfo>();
  const { isSubmitting, runAlone } = useSubmission(({ message }) => showDanger(message));

  const submit = async () => {
    dismissKeyboard();
    if (!(await validate())) return;
    const { request, process, selected: quote } = getQuotesOf(readRequest(), quoteState) ?? {};
    if (!request || !process || !quote) return;

    const chain = _getOriginChainOfAsset(request.pair.from);
    if (!checkChainConnected(chain)) {
      showAlert(
        i18n.warningTitle.payAttention,
        'Your selected network might have lost connection. Try updating it by either re-enabling it or changing network provider',
        [{ text: i18n.buttonTitles.iUnderStand }],
      );
      return;
    }
    const refusal = getSwapRefusal(findAccountByAddress(accounts, request.address));
    if (refusal) {
      showDanger(refusal);
      return;
    }
    if (quote.isLowLiquidity && !(await acceptLowLiquidity())) return;

    await wait(START_DELAY);
    const outcome = await runSwap({
      progress: resumeSwap(lastProgress.current, request, process),
      process,
      quote,
      onProgress: (progress) => (lastProgress.current = progress),
      onRenewal: (renewed) => onRenewal({ request, process, quote: renewed, now: Date.now() }),
    });
    if (outcome.type === 'done') {
      toast.hideAll(); // they may say that an earlier try has failed
      setDoneInfo({ id: outcome.id, chain, address: request.address });
    }
    if (outcome.type === 'connectionLost') showDanger(LOST_CONNECTION_TEXT);
    if (outcome.type === 'failed') {
      showDanger(outcome.message);
      onFailure();
    }
  };
  return { isSubmitting, doneInfo, swap: () => void runAlone(submit) };
}
