/*
 * Puts together the data for joining a pool, with the first derivative and reward token; a missing
 * rate becomes 0, while a missing derivative stays undefined.
 */
import type { JoinYieldPoolData, YieldPoolInfo, YieldTokenFee } from '@/core/messages/records/earning';

export const getJoinYieldParams = (
  { slug, metadata, statistic }: Pick<YieldPoolInfo, 'slug' | 'metadata' | 'statistic'>,
  address: string,
  amount: string,
  fee: Pick<YieldTokenFee, 'slug'>,
): JoinYieldPoolData => ({
  slug,
  exchangeRate: statistic?.assetEarning[0]?.exchangeRate || 0,
  address,
  amount,
  inputTokenSlug: metadata.inputAsset,
  derivativeTokenSlug: metadata.derivativeAssets?.[0],
  rewardTokenSlug: metadata.rewardAssets?.[0] ?? '',
  feeTokenSlug: fee.slug,
});
