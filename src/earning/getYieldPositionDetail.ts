import { isAccountAll } from '@/base/addresses/isAccountAll';
import { EarningStatus } from '@/base/enums/earning';
import type { YieldPositionInfo } from '@/core/messages/records/earning';
import { mergePositions } from '@/core/positions/mergePositions';
import { type PositionView, selectPositions } from '@/core/positions/selectPositions';

export interface YieldPositionDetail {
  /** What the shown accounts have in the pool, as one position. */
  compound?: YieldPositionInfo | undefined;
  list: YieldPositionInfo[];
}

const uniformStatuses: readonly EarningStatus[] = [
  EarningStatus.WAITING,
  EarningStatus.NOT_EARNING,
  EarningStatus.EARNING_REWARD,
];

function getCommonStatus(positions: YieldPositionInfo[]): EarningStatus {
  const [status = EarningStatus.PARTIALLY_EARNING, ...others] = new Set(positions.map((position) => position.status));
  return others.length === 0 && uniformStatuses.includes(status) ? status : EarningStatus.PARTIALLY_EARNING;
}

/** An account's stake in a pool, or what all accounts have there together. */
export function getYieldPositionDetail(
  positions: YieldPositionInfo[],
  slug: string,
  view: PositionView,
): YieldPositionDetail {
  const list = selectPositions(positions, view).filter((position) => position.slug === slug);
  if (!isAccountAll(view.address)) return { compound: list[0], list };
  const merged = mergePositions(list);
  const unstakings = list.flatMap((position) => position.unstakings);
  return { compound: merged && { ...merged, unstakings, status: getCommonStatus(list) }, list };
}
