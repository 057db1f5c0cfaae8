/*
 * Ties the form, the offered lists, the balance, the newest maximum and the submission together
 * for a screen with two steps: first the recipient, then the amount. Which step is shown follows
 * from comparing the recipient in the form with the last one that passed its check. Effects fill
 * in a given recipient and a default token, and check the recipient again when the route changes.
 * Going on and submitting share one runAlone, so the two can't overlap.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { isSs58Address } from '@/base/addresses/codec';
import { ownValue } from '@/base/ownValue';
import { _getAssetOriginChain, _isNativeToken } from '@/chain-registry/assets';
import { useGetAccountByAddress } from '@/core/accounts/useGetAccountByAddress';
import { useChainAssets } from '@/core/assets/useChainAssets';
import { useGetBalance } from '@/core/balances/useGetBalance';
import { saveRecentAccountId } from '@/core/messages/requests';
import { useAppSelector } from '@/core/store/store';
import type { TransactionKind } from '@/core/transactions/kinds';
import { useHandleSubmitTransaction } from '@/core/transactions/useHandleSubmitTransaction';
import { useMaxTransferable } from '@/core/transactions/useMaxTransferable';
import { usePreCheckAction } from '@/core/transactions/usePreCheckAction';
import { useTransaction } from '@/core/transactions/useTransaction';
import { getDefaultToken } from './getDefaultToken';
import type { SendForm, SendValues } from './SendForm';
import { useSendLists } from './useSendLists';
import { useSubmitTransfer } from './useSubmitTransfer';

const REFUSAL = 'The account you are using is {{accountTitle}}, you cannot send assets with it';

/** The state of the send screen, and what its controls do. `slug` and `recipient` come from where it was opened. */
export function useSendFund(slug: string | undefined, recipient: string | undefined) {
  const transaction = useTransaction('send-fund', {
    mode: 'onBlur',
    reValidateMode: 'onBlur',
    defaultValues: { destChain: '', to: '' },
  });
  const form = transaction.form as unknown as SendForm;
  const values = useWatch({ control: form.control }) as SendValues;
  const { errors } = useFormState({ control: form.control });
  const { from, chain, destChain, asset, to } = values;

  // Another recipient, however entered, has to be checked first.
  const [settledRecipient, setSettledRecipient] = useState('');
  // Both strings start out empty, so without the first test the screen would open in the amount
  // step. If A was settled and the field now holds B, this turns false without any reset.
  const isAmountStep = to !== '' && to === settledRecipient;

  const { chainAssetRegistry: assets } = useChainAssets();
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const connection = useAppSelector(({ chainStore }) => ownValue(chainStore.chainStatusMap, chain)?.connectionStatus);
  const sender = useGetAccountByAddress(from);
  const token = ownValue(assets, asset);
  const lists = useSendLists(values, slug, isAmountStep);
  const balance = useGetBalance(chain, from, asset);

  // The callback checks the amount again only if one was entered, so an empty field gets no error
  // from it.
  const getNewestMax = useMaxTransferable(
    {
      address: from,
      networkKey: _getAssetOriginChain(token),
      token: asset,
      isXcmTransfer: chain !== destChain,
      destChain,
    },
    connection,
    () => form.getValues('value') && form.trigger('value'),
  );

  const [isDone, setIsDone] = useState(false);
  const { onSuccess, onError } = useHandleSubmitTransaction(transaction.onTransactionDone, setIsDone);
  const { isSubmitting, runAlone, submit } = useSubmitTransfer({ balance, assets, onSuccess, onError });

  // The chain is read after onChangeAssetValue has run, so the destination becomes whatever chain
  // that call leaves in the form.
  const selectToken = (tokenSlug: string) => {
    transaction.onChangeAssetValue(tokenSlug);
    form.setValue('destChain', form.getValues('chain'));
  };

  // As an effect event this reads the current route without making it a dependency: a later change
  // of sender does not put the original recipient back. The check waits until the route is
  // complete, and a failure to save the recent address is ignored because the transfer does not
  // depend on it.
  const takeRecipient = useEffectEvent((address: string) => {
    form.setValue('to', address, { shouldDirty: true, shouldTouch: true });
    if (from && chain && destChain) void form.trigger('to');
    if (isSs58Address(address)) saveRecentAccountId(address).catch(() => undefined);
  });
  useEffect(() => {
    if (recipient) takeRecipient(recipient);
  }, [recipient]);

  // No default is worked out in the amount step, so the narrower token list there can't replace
  // the user's choice.
  const defaultToken = isAmountStep ? undefined : getDefaultToken(asset, lists.tokens, sender, chainInfoMap)?.slug;
  const selectDefault = useEffectEvent(selectToken);
  useEffect(() => {
    if (defaultToken) selectDefault(defaultToken);
  }, [defaultToken]);

  // `to` is read but is no dependency of the effect below, so typing an address does not start
  // this check; a new sender, chain or destination does, once all three are filled.
  const checkAgain = useEffectEvent((...route: string[]) => {
    if (to && route.every(Boolean)) void form.trigger('to');
  });
  useEffect(() => checkAgain(from, chain, destChain), [from, chain, destChain]);

  const isBalanceReady = !balance.isLoading && !balance.error;
  const canGoOn = isBalanceReady && !!from && !!asset && !!destChain && !!to && !errors.to && !isSubmitting;

  // The order matters: a native token that goes to another chain is 'transfer.xcm', not
  // 'transfer.balance'.
  const kind: TransactionKind = !token
    ? 'unknown'
    : chain !== destChain
      ? 'transfer.xcm'
      : _isNativeToken(token)
        ? 'transfer.balance'
        : 'transfer.token';
  const preCheck = usePreCheckAction(from, true, REFUSAL);

  return {
    title: transaction.title,
    transactionDoneInfo: transaction.transactionDoneInfo,
    form,
    values,
    lists,
    token,
    balance,
    getNewestMax,
    isAmountStep,
    isDone,
    isSubmitting,
    canGoOn,
    canSubmit: canGoOn && !!values.value && !errors.value,
    senderName: sender?.name ?? '',

    // The token is emptied because the new sender may be unable to hold it.
    selectSender: (address: string) => {
      transaction.onChangeFromValue(address);
      form.setValue('asset', '');
    },
    selectToken,
    selectDestination: (chainSlug: string) => form.setValue('destChain', chainSlug),

    goToAmount: () =>
      runAlone(async () => {
        // The address is read before the check is awaited. If the field changes meanwhile, the
        // settled address no longer equals `to`, and the amount step stays closed for the
        // unchecked one.
        const { to: checked } = form.getValues();
        if (!(await form.trigger('to'))) return;
        form.resetField('value');
        setSettledRecipient(checked);
      }),
    goToRecipient: () => setSettledRecipient(''),
    submit: preCheck(
      () =>
        void runAlone(async () => {
          // The maximum is passed as a function, not as a value, so that submit can ask for it
          // after this check.
          if (await form.trigger('value')) await submit(form.getValues(), getNewestMax);
        }),
      kind,
    ),
  };
}
