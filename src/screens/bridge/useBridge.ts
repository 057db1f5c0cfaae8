import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useReducer } from 'react';
import { useWatch } from 'react-hook-form';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { ChainAsset } from '@/chain-registry/types';
import { useNetworkModes } from '@/core/assets/useNetworkModes';
import { useGetBalance } from '@/core/balances/useGetBalance';
import { explainError } from '@/core/messages/explainError';
import { getFreeBalance, makeTransfer } from '@/core/messages/requests';
import { useAppSelector } from '@/core/store/store';
import { ERROR_DURATION, showDanger } from '@/core/toast/showDanger';
import { toast } from '@/core/toast/toast';
import { useMaxTransferable } from '@/core/transactions/useMaxTransferable';
import { usePreCheckAction } from '@/core/transactions/usePreCheckAction';
import { useSubmission } from '@/core/transactions/useSubmission';
import { type TransactionValues, useTransaction } from '@/core/transactions/useTransaction';
import { useTransactionStatus } from '@/core/transactions/useTransactionStatus';
import { i18n } from '@/i18n/i18n';
import { UNKNOWN_USER } from '@/services/user/userReports';
import { changeSteps, firstSteps, getNextStep, readStatus } from './bridgeSteps';
import { findBridgeToken, getBridgeTokens, isHalvernToken } from './bridgeTokens';
import { claimBothEnds } from './claimBothEnds';
import { getBridgeButton } from './getBridgeButton';
import { getDestination } from './getDestination';
import { getErrorText, isAllowanceMissing, TOO_FEW_TOKENS } from './getErrorText';
import { isTooLittle, makeBridgeRequest, needsReset } from './makeBridgeRequest';

const MINIMUM_DURATION = 5000;

const isPositive = (amount: string): boolean => /^\d+$/.test(amount) && BigInt(amount) > 0n;

/** The state of the bridge screen, and what its controls do. `slug` names a token or a group, from where it was opened. */
export function useBridge(slug = '') {
  const assets = useAppSelector(({ assetRegistry }) => assetRegistry.assetRegistry);
  const currentAddress = useAppSelector(({ accountState }) => accountState.currentAccount?.address) ?? '';
  const email = useAppSelector(({ accountState }) => accountState.userEmail);
  const navigation = useNavigation();
  const modes = useNetworkModes();

  const { form, ...transaction } = useTransaction('send-fund');
  const values = useWatch({ control: form.control }) as TransactionValues;
  const from = values.from || (isAccountAll(currentAddress) ? '' : currentAddress);
  // The slug counts until the user picks something. What belongs to the other network is dropped with the modes' answer.
  const token = findBridgeToken(assets, values.asset || slug, modes);
  const chain = token?.originChain ?? '';
  const isErc20 = token?.assetType === 'ERC20';
  const isResetDue = token !== undefined && needsReset(token, modes);

  const balance = useGetBalance(chain, from, token?.slug);
  const request = {
    address: from,
    networkKey: chain,
    token: token?.slug ?? '',
    isXcmTransfer: false,
    destChain: chain,
  };
  const getNewestMax = useMaxTransferable(request);

  const [steps, dispatch] = useReducer(changeSteps, firstSteps);
  const tracked = useTransactionStatus(steps.lastId, chain, from);
  const news = readStatus(steps, tracked);
  const newsKey = news?.key;
  const tell = useEffectEvent((key: string | undefined) => {
    if (!news || news.key !== key) return;
    const { type, text } = news.notice;
    toast.show(text, { type, duration: type === 'danger' ? ERROR_DURATION : undefined });
    dispatch({ type: 'statusSeen', news });
  });
  useEffect(() => tell(newsKey), [newsKey]);

  const openSignIn = () => {
    showDanger(i18n.bridge.signInFirst, ERROR_DURATION);
    navigation.navigate('UserLogin', { isBack: true });
  };

  const { isSubmitting: isBusy, runAlone } = useSubmission((error) => {
    dispatch({ type: 'failed', isAllowanceMissing: isAllowanceMissing(error.message) });
    if (error.message === UNKNOWN_USER) openSignIn();
    else showDanger(getErrorText(explainError(error), true), ERROR_DURATION);
  });

  /** From now on the slug and the current account decide nothing any more. */
  const hold = () => {
    form.setValue('from', from);
    form.setValue('asset', token?.slug ?? '');
    form.setValue('chain', chain);
  };

  const send = async (sent: ChainAsset) => {
    hold();
    const amount = values.value;
    // The answer belongs to this step, whatever comes in between.
    const step = isErc20 ? getNextStep(steps.approval, isResetDue) : 'idle';
    if (isErc20) {
      dispatch({ type: 'pressed', needsReset: isResetDue });
      // Its contract approves any amount, and the approval costs a fee.
      const { value: owned } = await getFreeBalance({ address: from, networkKey: chain, token: sent.slug });
      if (BigInt(amount) > BigInt(owned)) throw new Error(TOO_FEW_TOKENS);
    }
    await claimBothEnds(email, sent, from);
    const max = isHalvernToken(sent) ? (await getNewestMax()).value : '';
    const { id, errors, warnings } = await makeTransfer(makeBridgeRequest({ from, token: sent, amount }, step, max));
    const refusal = errors[0] ?? warnings[0];
    if (refusal) {
      dispatch({ type: 'failed', isAllowanceMissing: isAllowanceMissing(refusal.message) });
      if (refusal.message !== 'Rejected by user') showDanger(getErrorText(refusal.message), ERROR_DURATION);
    } else if (id) {
      // Another phone may have claimed them while the user was reading. The bridge asks only once the block is there.
      void claimBothEnds(email, sent, from).catch(() => undefined);
      transaction.onTransactionDone(id);
      dispatch({ type: 'answered', step, id, amount });
    }
  };

  const button = getBridgeButton({
    ...steps,
    isErc20,
    needsReset: isResetDue,
    isBusy,
    status: tracked.status,
    buttonText: getDestination(token, assets, modes).buttonText,
  });
  // Also keeps addresses that are only watched from being claimed.
  const preCheck = usePreCheckAction(from);
  const hasBalance = [balance.tokenBalance, balance.nativeTokenBalance].some(({ value }) => value !== '0');

  return {
    from,
    token,
    amount: values.value,
    tokens: getBridgeTokens(assets, from, modes),
    destination: getDestination(token, assets, modes),
    balance,
    button,
    canSubmit: button.canPress && !!token && !!from && isPositive(values.value) && !balance.isLoading && hasBalance,
    isBusy,
    isDone: steps.isDone,
    transactionDoneInfo: transaction.transactionDoneInfo,

    selectSender: (address: string) => {
      hold();
      transaction.onChangeFromValue(address);
      dispatch({ type: 'routeChanged' });
    },
    selectToken: (tokenSlug: string) => {
      hold();
      transaction.onChangeAssetValue(tokenSlug);
      dispatch({ type: 'routeChanged' });
    },
    changeAmount: (amount: string) => {
      transaction.onChangeAmountValue(amount);
      dispatch({ type: 'amountChanged', amount });
    },
    submit: preCheck(() => {
      if (!token) return;
      if (!email) {
        openSignIn();
      } else if (isTooLittle({ token, amount: values.value })) {
        showDanger('You should bridge at least 0.0001 hBTC', MINIMUM_DURATION);
      } else {
        void runAlone(() => send(token));
      }
    }, 'transfer.token'),
  };
}
