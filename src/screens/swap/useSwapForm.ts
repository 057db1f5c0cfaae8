import { useEffect, useEffectEvent, useState } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { ownValue } from '@/base/ownValue';
import { _getAssetOriginChain } from '@/chain-registry/assets';
import { _getOriginChainOfAsset } from '@/chain-registry/keys';
import { useChainChecker } from '@/core/chains/useChainChecker';
import { useAppSelector } from '@/core/store/store';
import { getSwapAlternativeAsset } from '@/core/swap/getSwapAlternativeAsset';
import { useTransaction } from '@/core/transactions/useTransaction';
import { needsRecipient } from './checkSwapRecipient';
import { makeSwapRequest } from './quotes/swapRequest';
import { DEFAULT_SLIPPAGE } from './slippage';
import { canSwitchPair, getSwapChoices } from './swapChoices';
import type { SwapForm, SwapValues } from './SwapForm';

/**
 * What can be swapped now. A hook of its own: the compiler remembers no result that is followed by other hooks, and
 * with new lists for each quote the whole form would be redrawn.
 */
function useSwapChoices(values: SwapValues, group: string | undefined) {
  const assetRegistry = useAppSelector((state) => state.assetRegistry.assetRegistry);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const swapPairs = useAppSelector(({ swap }) => swap.swapPairs);
  const tables = { swapPairs, assetRegistry, chainInfoMap };
  const choices = getSwapChoices(values, tables, group);
  return { tables, choices, canSwitch: canSwitchPair(choices, values.from, tables) };
}

/**
 * What the user has chosen and typed, and what follows from it.
 *
 * @param isCovered something else has to be answered before the question whether to switch on a network
 */
export function useSwapForm(group: string | undefined, isCovered: boolean) {
  const transaction = useTransaction('swap', {
    mode: 'onChange',
    reValidateMode: 'onChange',
    defaultValues: { fromAmount: '', fromTokenSlug: '', toTokenSlug: '', recipient: '' },
  });
  const form = transaction.form as unknown as SwapForm;
  const values = useWatch({ control: form.control }) as SwapValues;
  const { errors } = useFormState({ control: form.control });
  const [slippage, setSlippage] = useState(DEFAULT_SLIPPAGE);

  const { tables, choices, canSwitch } = useSwapChoices(values, group);
  const { assetRegistry, chainInfoMap } = tables;
  const fromAsset = ownValue(assetRegistry, choices.fromTokenSlug);
  const toAsset = ownValue(assetRegistry, choices.toTokenSlug);
  const sourceChain = ownValue(chainInfoMap, _getAssetOriginChain(fromAsset));
  const targetChain = ownValue(chainInfoMap, _getAssetOriginChain(toAsset));
  const recipientChain = needsRecipient(values.from, targetChain) ? targetChain : undefined;

  const sourceSlug = sourceChain?.slug ?? '';
  const changeChain = useEffectEvent(transaction.onChangeChainValue);
  useEffect(() => {
    if (!isCovered) changeChain(sourceSlug);
  }, [isCovered, sourceSlug]);

  const { turnOnChain, checkChainConnected } = useChainChecker(false);
  const alternativeAsset = getSwapAlternativeAsset(choices.pair);
  const alternativeChain = alternativeAsset && _getOriginChainOfAsset(alternativeAsset);
  const missingChain = alternativeChain && !checkChainConnected(alternativeChain) ? alternativeChain : undefined;
  const turnOn = useEffectEvent(turnOnChain);
  useEffect(() => {
    if (missingChain) turnOn(missingChain);
  }, [missingChain]);

  return {
    title: transaction.title,
    form,
    values,
    recipientError: recipientChain && errors.recipient,
    slippage,
    setSlippage,
    ...choices,
    fromAsset,
    toAsset,
    sourceChain,
    targetChain,
    recipientChain,
    alternativeAsset,
    /** The tokens can also come from another network: it is being switched on. */
    isWaitingForChain: missingChain !== undefined,
    checkChainConnected,
    canSwitch,

    request: makeSwapRequest(values, choices, slippage.slippage.toNumber()),
    /** For a press, which can come before the last edit is drawn. */
    readRequest: () => {
      const newest = form.getValues();
      return makeSwapRequest(newest, getSwapChoices(newest, tables, group), slippage.slippage.toNumber());
    },
    validate: () => (recipientChain ? form.trigger('recipient') : Promise.resolve(true)),
    switchPair: () => {
      form.setValue('fromTokenSlug', choices.toTokenSlug);
      form.setValue('toTokenSlug', choices.fromTokenSlug);
    },
  };
}
