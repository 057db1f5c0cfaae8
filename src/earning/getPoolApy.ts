import type { YieldPoolStatistic } from '@/core/messages/records/earning';
import { calculateReward } from './rules/calculateReward';

/** The yearly return in percent that a pool's own texts promise; the rows of token groups prefer `totalApr`. */
export const getPoolApy = (
  statistic: Pick<YieldPoolStatistic, 'totalApy' | 'totalApr'> | undefined,
): number | undefined => statistic?.totalApy || calculateReward(statistic?.totalApr).apy;
