/*
 * Narrows the stored positions to those in view, then reduces them to one entry for each pool
 * slug. `selectPositions` does the narrowing, and `mergePositions` the summing when all accounts
 * are in view.
 */
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { getChainSlugs } from '@/core/chains/getChainSlugs';
import type { YieldPositionInfo } from '@/core/messages/records/earning';
import type { RootState } from '@/core/store/store';
import { mergePositions } from './mergePositions';
import { selectPositions } from './selectPositions';

type Wallet = Pick<RootState, 'accountState' | 'chainStore' | 'earning'>;

/** The current account's positions, one for each pool: with all accounts in view, what they hold together. */
export function getGroupYieldPosition({ accountState, chainStore, earning }: Wallet): YieldPositionInfo[] {
  const { accounts, currentAccount } = accountState;
  const address = currentAccount?.address ?? '';
  const chains = getChainSlugs(chainStore.chainInfoMap, accounts, currentAccount);
  const positions = selectPositions(earning.yieldPositions, { address, chains, poolInfoMap: earning.poolInfoMap });

  // The set keeps the order of first appearance, so the result follows the stored positions.
  return [...new Set(positions.map(({ slug }) => slug))].flatMap((slug) => {
    const group = positions.filter((position) => position.slug === slug);
    // `mergePositions` gives undefined for kinds it can't sum up; the empty array makes `flatMap`
    // drop that pool.
    return (isAccountAll(address) ? mergePositions(group) : group[0]) ?? [];
  });
}
