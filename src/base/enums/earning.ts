/*
 * Names the kinds of staking and earning pools, the states of stakes and crowdloans, and the steps
 * and checks on the way into a pool. Most are constant objects of texts with a matching type; the
 * compounding period is a numeric enum, since its values are lengths.
 */
import type { ValueOf } from '@/base/ValueOf';

/**
 * Not interchangeable with `YieldPoolType`: liquid staking is "liquid_staking" here and
 * "LIQUID_STAKING" there.
 */
export const StakingType = {
  NOMINATED: 'nominated',
  POOLED: 'pooled',
  LIQUID_STAKING: 'liquid_staking',
} as const;
export type StakingType = ValueOf<typeof StakingType>;

export const CrowdloanParaState = {
  ONGOING: 'ongoing',
  COMPLETED: 'completed',
  FAILED: 'failed',
} as const;
export type CrowdloanParaState = ValueOf<typeof CrowdloanParaState>;

/**
 * NOT_EARNING and NOT_STAKING are separate states, so a check for one doesn't cover the other.
 */
export const EarningStatus = {
  EARNING_REWARD: 'EARNING_REWARD',
  PARTIALLY_EARNING: 'PARTIALLY_EARNING',
  NOT_EARNING: 'NOT_EARNING',
  WAITING: 'WAITING',
  NOT_STAKING: 'NOT_STAKING',
} as const;
export type EarningStatus = ValueOf<typeof EarningStatus>;

export const UnstakingStatus = {
  CLAIMABLE: 'CLAIMABLE',
  UNLOCKING: 'UNLOCKING',
} as const;
export type UnstakingStatus = ValueOf<typeof UnstakingStatus>;

export const YieldPoolType = {
  LIQUID_STAKING: 'LIQUID_STAKING',
  LENDING: 'LENDING',
  SINGLE_FARMING: 'SINGLE_FARMING',
  NOMINATION_POOL: 'NOMINATION_POOL',
  NATIVE_STAKING: 'NATIVE_STAKING',
  PARACHAIN_STAKING: 'PARACHAIN_STAKING',
} as const;
export type YieldPoolType = ValueOf<typeof YieldPoolType>;

/** In days. A real enum: a number finds its member's name (`YieldCompoundingPeriod[7]`). */
export enum YieldCompoundingPeriod {
  /**
   * Each length is written out because automatic numbering would count on by one. Months and years
   * are round figures: twelve times MONTHLY is 360, not YEARLY.
   */
  DAILY = 1,
  WEEKLY = 7,
  MONTHLY = 30,
  YEARLY = 365,
}

export const PalletParachainStakingRequestType = {
  REVOKE: 'revoke',
  DECREASE: 'decrease',
  BOND_LESS: 'bondLess',
} as const;
export type PalletParachainStakingRequestType = ValueOf<typeof PalletParachainStakingRequestType>;

/** The kind of a step on the way into an earning pool. */
export const YieldStepType = {
  DEFAULT: 'DEFAULT',
  NOMINATE: 'NOMINATE',
  JOIN_POOL: 'JOIN_POOL',
  TOKEN_APPROVAL: 'TOKEN_APPROVAL',
  XCM: 'XCM',
} as const;
export type YieldStepType = ValueOf<typeof YieldStepType>;

/**
 * Lists failures only; there is no member for a check that passed.
 */
export const YieldValidationStatus = {
  NOT_ENOUGH_FEE: 'NOT_ENOUGH_FEE',
  NOT_ENOUGH_MIN_JOIN_POOL: 'NOT_ENOUGH_MIN_JOIN_POOL',
} as const;
export type YieldValidationStatus = ValueOf<typeof YieldValidationStatus>;
