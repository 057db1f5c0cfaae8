import type { YieldPoolInfo } from '@/core/messages/records/earning';

/** A token group's ways to earn, whatever the accounts. */
export const usePreviewYieldPoolInfoByGroup = (
  group: string,
  poolInfoMap: Readonly<Record<string, YieldPoolInfo>>,
): YieldPoolInfo[] => Object.values(poolInfoMap).filter((pool) => pool.group === group);
