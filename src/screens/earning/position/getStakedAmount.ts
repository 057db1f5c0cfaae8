import { YieldPoolType } from '@/base/enums/earning';
import { Decimal } from '@/base/numbers/decimal';
import type { YieldPoolInfo, YieldPositionInfo } from '@/core/messages/records/earning';

/** What can be taken out, in the smallest unit. A lending pool gives back more than it was lent. */
export function getStakedAmount(
  pool: Pick<YieldPoolInfo, 'type' | 'metadata' | 'statistic'> | undefined,
  position: Pick<YieldPositionInfo, 'activeStake'> | undefined,
): string {
  if (!pool || !position) return '0';
  if (pool.type !== YieldPoolType.LENDING) return position.activeStake;
  const earning = pool.statistic?.assetEarning.find(({ slug }) => slug === pool.metadata.inputAsset);
  return new Decimal(position.activeStake).times(earning?.exchangeRate || 1).toFixed(0);
}
