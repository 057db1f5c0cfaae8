/*
 * Adds up the unclaimed rewards of one pool on the given chains, for the viewed account or for the
 * whole account list. The sum is a string of whole smallest units, and undefined is kept apart
 * from '0', which is a real answer.
 */
import { findAccountByExactAddress } from '@/base/accounts/findAccountByExactAddress';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import { YieldPoolType } from '@/base/enums/earning';
import { Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import type { RootState } from '@/core/store/store';

type Wallet = Pick<RootState, 'accountState' | 'earning'>;

/** What the view can claim from a pool; nothing while that is not known. */
export function getYieldRewardTotal(slug: string, chains: string[], { accountState, earning }: Wallet) {
  const { accounts, currentAccount } = accountState;
  const pool = ownValue(earning.poolInfoMap, slug);
  if (!pool) return undefined;
  // This check stands before the one for an empty reward list, so another type of pool gives '0'
  // even while no rewards have arrived.
  if (pool.type !== YieldPoolType.NOMINATION_POOL) return '0';
  if (earning.earningRewards.length === 0) return undefined;

  const viewed = currentAccount?.address ?? '';
  const isViewed = (address: string) =>
    isAccountAll(viewed) ? findAccountByExactAddress(accounts, address) !== null : isSameAddress(address, viewed);
  return earning.earningRewards
    .filter((reward) => reward.slug === slug && chains.includes(reward.chain) && isViewed(reward.address))
    .reduce((total, { unclaimedReward }) => total.plus(unclaimedReward || 0), new Decimal(0))
    .toFixed(0);
}
