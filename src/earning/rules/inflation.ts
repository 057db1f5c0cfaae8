import { ownValue } from '@/base/ownValue';
import {
  _KNOWN_CHAIN_INFLATION_PARAMS,
  _SUBSTRATE_DEFAULT_INFLATION_PARAMS,
  type InflationParams,
} from '@/chain-registry/constants';
import { isInStakingGroup } from './stakingChains';

/** Shares are fractions of the total issuance, results percent a year. A division by zero gives 0. */

export const getInflationParams = (chain: string): Readonly<InflationParams> =>
  ownValue(_KNOWN_CHAIN_INFLATION_PARAMS, chain) ?? _SUBSTRATE_DEFAULT_INFLATION_PARAMS;

const PRECISION = 1_000_000n;
const shareOf = (part: bigint, whole: bigint): number =>
  whole === 0n ? 0 : Number((part * PRECISION) / whole) / Number(PRECISION);

/** A fraction: rises to the ideal share, and falls steeply behind it. */
export const calcInflationRewardCurve = (
  minInflation: number,
  stakedFraction: number,
  idealStake: number,
  idealInterest: number,
  falloff: number,
): number =>
  stakedFraction <= idealStake
    ? minInflation + stakedFraction * (idealInterest - minInflation / idealStake)
    : minInflation + (idealInterest * idealStake - minInflation) * 2 ** ((idealStake - stakedFraction) / falloff);

const ALEPH_UNIT = 10n ** 12n;

/** A fraction, for chains that pay the same amount each year. */
export function calcInflationUniformEraPayout(totalIssuance: bigint, yearlyInflationInTokens: number): number {
  const tokens = Number(totalIssuance / ALEPH_UNIT);
  return tokens === 0 ? 0 : yearlyInflationInTokens / tokens;
}

export function calculateInflation(totalStake: bigint, totalIssuance: bigint, auctions: number, chain: string): number {
  const params = getInflationParams(chain);
  if (isInStakingGroup('aleph', chain) && params.yearlyInflationInTokens)
    return 100 * calcInflationUniformEraPayout(totalIssuance, params.yearlyInflationInTokens);
  const { minInflation, maxInflation, falloff, auctionMax, auctionAdjust, stakeTarget } = params;
  const idealStake = stakeTarget - Math.min(auctionMax, auctions) * auctionAdjust;
  const staked = shareOf(totalStake, totalIssuance);
  return 100 * calcInflationRewardCurve(minInflation, staked, idealStake, maxInflation / idealStake, falloff);
}

/** The tenth that aleph chains keep goes to their treasury. */
const ALEPH_SHARE = 0.9;

/** What the inflation (percent) brings to those who stake. */
export function calculateChainStakedReturn(
  inflation: number,
  totalStake: bigint,
  totalIssuance: bigint,
  chain: string,
): number {
  const staked = shareOf(totalStake, totalIssuance);
  if (staked === 0) return 0;
  return (inflation / staked) * (isInStakingGroup('aleph', chain) ? ALEPH_SHARE : 1);
}

interface ParachainInflation {
  expect: { min: string; max: string };
  annual: { min: string; ideal: string; max: string };
}

/** Of chains with collators; the configuration as the chain's codec writes it for people. */
export function getParaCurrentInflation(totalStake: number, { expect, annual }: ParachainInflation): number {
  const read = (text: string) => Number(text.replaceAll(',', ''));
  if (totalStake < read(expect.min)) return getCommission(annual.min);
  return getCommission(totalStake > read(expect.max) ? annual.max : annual.ideal);
}

/** Reads "12.50%". */
export const getCommission = (text: string): number => Number.parseFloat(text.split('%')[0]!);
