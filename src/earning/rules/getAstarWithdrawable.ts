import { UnstakingStatus } from '@/base/enums/earning';
import type { UnstakingInfo, YieldPositionInfo } from '@/core/messages/records/earning';

type Position = Pick<YieldPositionInfo, 'chain' | 'unstakings'>;

/** All that is ready in one sum: these chains pay everything at once. */
function sumClaimable({ chain, unstakings }: Position): UnstakingInfo {
  const ready = unstakings.filter(({ status }) => status === UnstakingStatus.CLAIMABLE);
  const claimable = ready.reduce((sum, { claimable: amount }) => sum + BigInt(amount), 0n);
  return { chain, status: UnstakingStatus.CLAIMABLE, claimable: claimable.toString() };
}

/** Nothing when there is nothing to withdraw. */
export function getAstarWithdrawable(position: Position): UnstakingInfo | undefined {
  const sum = sumClaimable(position);
  return sum.claimable === '0' ? undefined : sum;
}

/** The form of the older screens: a record also for nothing. */
export const getOldAstarWithdrawable = (position: Position): UnstakingInfo => ({
  ...sumClaimable(position),
  waitingTime: 0,
});
