/*
 * Sums up the state of a stake from its nominations; a status other than NOT_EARNING counts as
 * earning.
 */
import { EarningStatus } from '@/base/enums/earning';
import type { NominationInfo } from '@/core/messages/records/earning';

export function getEarningStatusByNominations(
  activeStake: bigint,
  nominations: readonly Pick<NominationInfo, 'status'>[],
): EarningStatus {
  const idle = nominations.filter(({ status }) => status === EarningStatus.NOT_EARNING).length;
  // An empty list ends here too, as 0 equals 0.
  if (activeStake === 0n || idle === nominations.length) return EarningStatus.NOT_EARNING;
  return idle ? EarningStatus.PARTIALLY_EARNING : EarningStatus.EARNING_REWARD;
}
