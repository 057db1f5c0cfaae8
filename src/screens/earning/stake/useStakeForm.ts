/*
 * Holds the stake form and keeps account, token and staking type in step. Each render derives the
 * accounts and tokens that fit the current type and the route's chain. Two effects then write a
 * lone account or a fitting token back into the form, and the render that follows derives the rest
 * from it. Choices made by hand go through the select functions, which also note them in `picked`;
 * the automatic ones leave `picked` alone.
 */
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { isEthereumAddress } from '@/base/addresses/codec';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { ALL_KEY } from '@/base/constants';
import { StakingType } from '@/base/enums/earning';
import { DataContext } from '@/core/feeds/DataContext';
import { useAppSelector } from '@/core/store/store';
import { useTransaction, type TransactionValues } from '@/core/transactions/useTransaction';
import { accountFilterFunc } from './accountFilterFunc';
import { useGetSupportedStakingTokens } from './useGetSupportedStakingTokens';

export type StakeValues = TransactionValues & {
  stakingType: StakingType;
  /** The id of the chosen pool. */
  pool: string;
  /** The keys of the chosen validators, with commas between them. */
  validator: string;
};

/** The fields of the form, and how each follows from the others. */
export function useStakeForm(routeChain: string, routeType: string) {
  const currentAddress = useAppSelector(({ accountState }) => accountState.currentAccount?.address ?? '');
  const accounts = useAppSelector(({ accountState }) => accountState.accounts);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  // Decided once, on the first render: an Ethereum address or a route for nominating starts with
  // NOMINATED, everything else with POOLED. A later switch of the current account does not change
  // it.
  const [initialType] = useState<StakingType>(() =>
    isEthereumAddress(currentAddress) || routeType === StakingType.NOMINATED
      ? StakingType.NOMINATED
      : StakingType.POOLED,
  );
  const transaction = useTransaction('stake', {
    defaultValues: { stakingType: initialType, pool: '', validator: '' },
  });
  const { form } = transaction;
  const values = useWatch({ control: form.control }) as StakeValues;
  const { from, asset, stakingType } = values;

  // The figures are nobody's concern before somebody stakes.
  const { awaitStores } = useContext(DataContext);
  // The catch keeps a failed wait from surfacing as an unhandled rejection.
  useEffect(() => void awaitStores(['staking']).catch(() => undefined), [awaitStores]);

  const eligibleAccounts = accounts.filter(accountFilterFunc(chainInfoMap, stakingType, routeChain));
  // Set while the form has no account and exactly one is eligible; with two or more the user has
  // to choose. Once the account is taken, `from` is filled and this becomes undefined again.
  const onlyAccount = from === '' && eligibleAccounts.length === 1 ? eligibleAccounts[0]?.address : undefined;
  // An effect event sees the latest handler without being a dependency, so a handler with a new
  // identity does not run the effect again.
  const takeAccount = useEffectEvent(transaction.onChangeFromValue);
  useEffect(() => {
    if (onlyAccount) takeAccount(onlyAccount);
  }, [onlyAccount]);

  const tokens = useGetSupportedStakingTokens(stakingType, from, routeChain);
  // Keeps the token in the form while it is on offer. If the form holds C and the offer is A and
  // B, A is taken; without an offer the field is emptied. The effect below writes only when the
  // two differ, which stops it from repeating itself.
  const fittingAsset = tokens.some(({ slug }) => slug === asset) ? asset : (tokens[0]?.slug ?? '');
  const takeAsset = useEffectEvent(transaction.onChangeAssetValue);
  useEffect(() => {
    if (fittingAsset !== asset) takeAsset(fittingAsset);
  }, [fittingAsset, asset]);

  /** The user's own pick: it comes back when they change the kind of staking. */
  const [picked, setPicked] = useState({ from, asset });

  return {
    transaction,
    values,
    eligibleAccounts,
    tokens,
    hasTypeChoice: routeType === ALL_KEY,
    selectAccount: (address: string) => {
      transaction.onChangeFromValue(address);
      setPicked({ ...picked, from: address });
    },
    selectToken: (slug: string) => {
      transaction.onChangeAssetValue(slug);
      setPicked({ ...picked, asset: slug });
    },
    selectType: (type: StakingType) => {
      // No pool takes an Ethereum account.
      const isLost = isAccountAll(currentAddress) && isEthereumAddress(from) && stakingType === StakingType.NOMINATED;
      // `picked` is not touched here, so a switch to the other type and back finds the same
      // choice. A restored token that does not fit the new type is replaced by the effect above.
      form.setValue('stakingType', type);
      transaction.onChangeFromValue(isLost ? '' : picked.from);
      transaction.onChangeAssetValue(isLost ? '' : picked.asset);
    },
  };
}
