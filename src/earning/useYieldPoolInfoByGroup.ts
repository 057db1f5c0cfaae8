import { useGetChainSlugs } from '@/core/chains/useGetChainSlugs';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { useAppSelector } from '@/core/store/store';
import { usePreviewYieldPoolInfoByGroup } from './usePreviewYieldPoolInfoByGroup';

/** A token group's ways to earn, on the chains that fit the current account. */
export function useYieldPoolInfoByGroup(group: string): YieldPoolInfo[] {
  const chains = useGetChainSlugs();
  const poolInfoMap = useAppSelector(({ earning }) => earning.poolInfoMap);
  return usePreviewYieldPoolInfoByGroup(group, poolInfoMap).filter(({ chain }) => chains.includes(chain));
}
