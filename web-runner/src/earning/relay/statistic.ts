import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { YieldPoolStatistic } from '@/core/messages/records/earning';
import { getEraHours } from '@/earning/rules/getEraHours';
import { calculateChainStakedReturnV2 } from '@/earning/rules/stakedReturn';
import type { SocketLink } from '../../substrate/openSocket';
import { followStorage } from '../../substrate/readStorage';
import { OCCASIONS, readFigures, type StakingFigures } from './figures';

/** On the live chains; the runtime's own number is known once its metadata are there. */
const UNBONDING_ERAS = 28;
/** Likewise. */
export const MOST_UNSTAKINGS = 32;

/** What every way to stake on a chain has in common. */
export function makeStatistic(
  chain: ChainInfo,
  { slug }: ChainAsset,
  figures: StakingFigures,
  unbondingEras = UNBONDING_ERAS,
): Omit<YieldPoolStatistic, 'earningThreshold' | 'farmerCount' | 'maxCandidatePerFarmer'> {
  const eraTime = getEraHours(chain.slug);
  const { era, totalIssuance, totalStake, eraReward } = figures;
  const apr = calculateChainStakedReturnV2(
    chain,
    totalIssuance.toString(),
    24 / eraTime,
    totalStake.toString(),
    eraReward,
  );
  return {
    // A new chain has paid nothing yet: better no figure than "0 %".
    assetEarning: [{ slug, ...(apr > 0 && { apr }) }],
    ...(apr > 0 && { totalApr: apr }),
    maxWithdrawalRequestPerFarmer: MOST_UNSTAKINGS,
    era,
    eraTime,
    unstakingPeriod: unbondingEras * eraTime,
  };
}

/** Reports a chain's figures now, in each new era, and when it has moved its staking. */
export const followFigures = (link: SocketLink, report: (figures: StakingFigures | null) => void): (() => void) =>
  followStorage(link, OCCASIONS, () => readFigures(link), report);
