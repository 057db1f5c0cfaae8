import type { YieldPoolInfo } from '@/core/messages/records/earning';

/** The first pool of a kind on a chain. */
export const getPoolSlug = (
  pools: Record<string, YieldPoolInfo>,
  chain: string,
  type: YieldPoolInfo['type'],
): string | undefined => Object.values(pools).find((pool) => pool.chain === chain && pool.type === type)?.slug;
