import { EarningStatus, YieldPoolType } from '@/base/enums/earning';
import type { YieldPositionInfo } from '@/core/messages/records/earning';
import { isInStakingGroup } from '@/earning/rules/stakingChains';

/** What somebody should know who already earns in the pool. */
export type PositionNotice = 'unstaking' | 'nominating' | 'member';

const isLeaving = ({ nominations }: Pick<YieldPositionInfo, 'nominations'>): boolean =>
  nominations.length === 0 ||
  nominations.some(({ activeStake, status }) => activeStake === '0' && status === EarningStatus.NOT_EARNING);

export function getPositionNotice(
  position: Pick<YieldPositionInfo, 'nominations' | 'type' | 'chain'>,
): PositionNotice | undefined {
  switch (position.type) {
    case YieldPoolType.NOMINATION_POOL:
      return isLeaving(position) ? 'unstaking' : 'member';
    case YieldPoolType.NATIVE_STAKING:
      if (!isLeaving(position)) return 'nominating';
      return isInStakingGroup('para', position.chain) ? 'unstaking' : undefined;
  }
  return undefined;
}
