import type { BigNumber } from 'bignumber.js';
import { BN_ZERO, Decimal } from '@/base/numbers/decimal';
import type { ChainInfo } from '@/chain-registry/types';

/** Returns are percent a year, and estimates. A division by zero gives 0. */

const YEAR = 365;

/** From what the chain has really paid for an era. */
export function calculateChainStakedReturnV2(
  chain: Pick<ChainInfo, 'substrateInfo'>,
  totalIssuance: BigNumber.Value,
  erasPerDay: number,
  totalStake: BigNumber.Value,
  eraReward: BigNumber,
  isCompound = false,
): number {
  const decimals = chain.substrateInfo?.decimals ?? 0;
  const issuance = new Decimal(totalIssuance).shiftedBy(-decimals);
  const staked = new Decimal(totalStake).shiftedBy(-decimals);
  if (issuance.isZero() || staked.isZero()) return 0;
  const dailyShare = eraReward.shiftedBy(-decimals).times(erasPerDay).div(issuance);
  const yearly = isCompound ? (1 + dailyShare.toNumber()) ** YEAR - 1 : dailyShare.times(YEAR);
  return new Decimal(yearly).times(100).times(issuance).div(staked).toNumber();
}

const afterCommission = (amount: number, commission: number): number => (amount * (100 - commission)) / 100;

/** A validator shares one reward among its stake, whatever that is: the smaller, the better for everybody on it. */
export function calculateValidatorStakedReturn(
  chainReturn: number,
  validatorStake: bigint,
  averageStake: bigint,
  commission: number,
): number {
  if (validatorStake === 0n) return 0;
  const adjusted = Number((averageStake * 100n) / validatorStake) * chainReturn;
  return afterCommission(Math.min(adjusted, Number.MAX_SAFE_INTEGER) / 100, commission);
}

export const calculateAlephZeroValidatorReturn = afterCommission;

/** From the validator's reward of one day. */
export function calculateTernoaValidatorReturn(reward: number, validatorStake: number, commission: number): number {
  return validatorStake === 0 ? 0 : (afterCommission(reward, commission) / validatorStake) * YEAR * 100;
}

/** Eras without a reward on record don't count. */
export function getAvgValidatorEraReward(eras: number, rewards: readonly { toString(): string }[]): BigNumber {
  const known = rewards.map(String).filter(Boolean);
  const counted = eras - (rewards.length - known.length);
  return counted > 0 ? known.reduce((sum, reward) => sum.plus(reward), BN_ZERO).div(counted) : BN_ZERO;
}

const MOST_DAYS = 30;

/** For how many days a chain still knows its rewards. */
export function getSupportedDaysByHistoryDepth(erasPerDay: number, historyDepth: number, days?: number): number {
  const known = erasPerDay === 0 ? 0 : historyDepth / erasPerDay;
  return Math.min(days && days <= MOST_DAYS ? days - 1 : MOST_DAYS, known);
}
