import type { YieldPoolInfo } from '@/core/messages/records/earning';

/** The first pool of a kind on a chain. */
export const getPoolInfoByChainAndType = (
  pools: Readonly<Record<string, YieldPoolInfo>>,
  chain: string,
  type: string,
): YieldPoolInfo | undefined => Object.values(pools).find((pool) => pool.chain === chain && pool.type === type);
