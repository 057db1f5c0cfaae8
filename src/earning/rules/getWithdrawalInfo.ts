import { UnstakingStatus } from '@/base/enums/earning';
import type { UnstakingInfo, YieldPositionInfo } from '@/core/messages/records/earning';
import { getOldAstarWithdrawable } from './getAstarWithdrawable';
import { isInStakingGroup } from './stakingChains';

/** The unstaking that a withdrawal shows; nothing when none is ready. */
export const getWithdrawalInfo = (
  position: Pick<YieldPositionInfo, 'chain' | 'unstakings'>,
): UnstakingInfo | undefined =>
  isInStakingGroup('astar', position.chain)
    ? getOldAstarWithdrawable(position)
    : position.unstakings.find(({ status }) => status === UnstakingStatus.CLAIMABLE);
