/*
 * Gathers the store's tables and the balances, and lets getYieldGroups build the rows. The hooks
 * feed each other: the chains give the token groups, and these give the balances.
 */
import { ownValue } from '@/base/ownValue';
import { useAccountBalance } from '@/core/balances/useAccountBalance';
import { useTokenGroup } from '@/core/balances/useTokenGroup';
import { useGetChainSlugs } from '@/core/chains/useGetChainSlugs';
import { useAppSelector } from '@/core/store/store';
import { getYieldGroups, type YieldGroupInfo } from './getYieldGroups';

/** The current account's ways to earn, one row for each token. */
export function useYieldGroupInfo(): YieldGroupInfo[] {
  const poolInfoMap = useAppSelector(({ earning }) => earning.poolInfoMap);
  const { assetRegistry, multiChainAssetMap } = useAppSelector((state) => state.assetRegistry);
  const chainInfoMap = useAppSelector(({ chainStore }) => chainStore.chainInfoMap);
  const priceMap = useAppSelector(({ price }) => price.priceMap);
  const chains = useGetChainSlugs();
  const { tokenGroupMap } = useTokenGroup(chains);
  const { tokenGroupBalanceMap, tokenBalanceMap } = useAccountBalance(tokenGroupMap, true);

  // Pools of other chains are dropped before the grouping, because a group takes its chain and
  // minimum from its first pool. A group's slug may name a multi-chain asset or a token, so both
  // balance tables are tried.
  return getYieldGroups(
    Object.values(poolInfoMap).filter(({ chain }) => chains.includes(chain)),
    { assetRegistry, multiChainAssetMap, chainInfoMap, priceMap },
    (group) => (ownValue(tokenGroupBalanceMap, group) ?? ownValue(tokenBalanceMap, group))?.free,
  );
}
