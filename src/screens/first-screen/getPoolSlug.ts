import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { getPoolInfoByChainAndType } from '@/earning/getPoolInfoByChainAndType';

/** The first pool of a kind on a chain. */
export const getPoolSlug = (
  pools: Record<string, YieldPoolInfo>,
  chain: string,
  type: YieldPoolInfo['type'],
): string | undefined => getPoolInfoByChainAndType(pools, chain, type)?.slug;
