import { YieldStepType } from '@/base/enums/earning';
import { ExtrinsicType } from '@/base/enums/transaction';
import type { YieldStep } from '@/core/messages/records/earning';

/** In ms. */
export const YIELD_POOL_STAT_REFRESH_INTERVAL = 90_000;

/** The least share of the estimate that a fast redeem must return, by pool slug. */
export const YIELD_POOL_MIN_AMOUNT_PERCENT: Readonly<Record<string, number>> = {
  DOT___acala_liquid_staking: 0.98,
  DOT___bifrost_liquid_staking: 0.99,
  DOT___parallel_liquid_staking: 0.97,
  default: 0.98,
};

export const YIELD_EXTRINSIC_TYPES: readonly ExtrinsicType[] = [
  ExtrinsicType.MINT_VDOT,
  ExtrinsicType.MINT_LDOT,
  ExtrinsicType.MINT_SDOT,
  ExtrinsicType.MINT_QDOT,
  ExtrinsicType.MINT_STDOT,
  ExtrinsicType.REDEEM_QDOT,
  ExtrinsicType.REDEEM_SDOT,
  ExtrinsicType.REDEEM_VDOT,
  ExtrinsicType.REDEEM_LDOT,
  ExtrinsicType.REDEEM_STDOT,
  ExtrinsicType.STAKING_JOIN_POOL,
  ExtrinsicType.STAKING_CLAIM_REWARD,
  ExtrinsicType.STAKING_LEAVE_POOL,
  ExtrinsicType.STAKING_POOL_WITHDRAW,
];

/** Every earning process begins with the filling of its form. */
export const DEFAULT_YIELD_FIRST_STEP: YieldStep = { id: 0, name: 'Fill information', type: YieldStepType.DEFAULT };

/** A valid account address that belongs to nobody. */
export const fakeAddress = '15VdzSjescMH1UAP4R4r9YYm9BE9Ma8ay9455KT51mHEcVqA';
