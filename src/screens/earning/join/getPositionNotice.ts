/*
 * Derives the notice from a position's total stake or from its single nominations, depending on
 * the pool's type and chain.
 */
import { EarningStatus, YieldPoolType } from '@/base/enums/earning';
import type { NominationInfo, YieldPositionInfo } from '@/core/messages/records/earning';
import { isInStakingGroup } from '@/earning/rules/stakingChains';

/** What a user who already earns in the pool should know. */
export type PositionNotice = 'unstaking' | 'nominating' | 'member';

/** Where each target has a stake of its own. */
const isLeavingOne = (nominations: readonly NominationInfo[]): boolean =>
  nominations.length === 0 ||
  nominations.some(({ activeStake, status }) => activeStake === '0' && status === EarningStatus.NOT_EARNING);

export function getPositionNotice({
  type,
  chain,
  nominations,
  activeStake,
}: Pick<YieldPositionInfo, 'nominations' | 'type' | 'chain' | 'activeStake'>): PositionNotice | undefined {
  switch (type) {
    case YieldPoolType.NOMINATION_POOL:
      // A member whose active stake is "0" is on the way out.
      return activeStake === '0' ? 'unstaking' : 'member';
    case YieldPoolType.NATIVE_STAKING:
      // Here one left target is enough for "unstaking", and so is an empty list.
      if (isInStakingGroup('para', chain)) return isLeavingOne(nominations) ? 'unstaking' : 'nominating';
      // One nomination without stake changes nothing here.
      return activeStake === '0' || nominations.length === 0 ? undefined : 'nominating';
  }
  return undefined;
}
