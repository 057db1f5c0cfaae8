import { trySet } from '@/core/kvStore';
import type { YieldPoolInfo, YieldPoolTarget } from '@/core/messages/records/earning';
import { readYieldPools } from '@/earning/rules/readYieldPools';
import { fetchStaticCache } from './fetchStaticCache';

const POOLS_KEY = 'poolInfoMap';

/** The ways to earn that the maker lists, by slug; none after a failure. */
export const fetchYieldPools = async (): Promise<Record<string, YieldPoolInfo>> =>
  readYieldPools(await fetchStaticCache('earning/yield-pools.json', { data: {} }));

/** Keeps the list for links that come before there is an account. */
async function getPoolInfoMap(): Promise<void> {
  trySet(POOLS_KEY, JSON.stringify(await fetchYieldPools()));
}

async function getPoolTargets(slug: string): Promise<YieldPoolTarget[]> {
  const targets = await fetchStaticCache(`earning/targets/${encodeURIComponent(slug)}.json`, []);
  return Array.isArray(targets) ? targets : [];
}

export const useGetEarningPoolData = () => ({ getPoolInfoMap, getPoolTargets });
