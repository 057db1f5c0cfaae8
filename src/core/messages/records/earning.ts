/**
 * Amounts are integer texts in the smallest unit of the pool's input token unless a line says otherwise, periods are
 * hours, returns and commissions percent (12.5 is 12.5 %). Chains and tokens are named by slug.
 */
import type { EarningStatus, StakingType, UnstakingStatus, YieldPoolType, YieldStepType } from '@/base/enums/earning';

export interface YieldPoolMethods {
  join: boolean;
  defaultUnstake: boolean;
  fastUnstake: boolean;
  cancelUnstake: boolean;
  withdraw: boolean;
  claimReward: boolean;
}

export interface YieldPoolMetadata {
  name: string;
  shortName: string;
  description: string;
  /** Logo key; for native staking the chain slug. */
  logo: string;
  inputAsset: string;
  isAvailable: boolean;
  /** The token, and how much of it, that must stay in the account for fees. */
  maintainAsset: string;
  maintainBalance: string;
  availableMethod: YieldPoolMethods;
  /** Liquid staking and lending: what the stake is exchanged for, and the reward tokens. The first of each is used. */
  derivativeAssets?: string[];
  rewardAssets?: string[];
  /** One alternative input token, despite the plural. */
  altInputAssets?: string;
}

export interface YieldAssetEarning {
  slug: string;
  apy?: number;
  apr?: number;
  /** Input tokens for one derivative token. */
  exchangeRate?: number;
}

export interface YieldPoolStatistic {
  assetEarning: YieldAssetEarning[];
  /** Most targets of one account; none or 1 for nomination pools. */
  maxCandidatePerFarmer?: number;
  maxWithdrawalRequestPerFarmer: number;
  /** Least amounts. */
  earningThreshold: { join: string; defaultUnstake: string; fastUnstake: string };
  farmerCount: number;
  era: number;
  eraTime: number;
  tvl?: string;
  totalApy?: number;
  totalApr?: number;
  unstakingPeriod: number;
}

export interface YieldPoolInfo {
  slug: string;
  chain: string;
  /** The slug of a token group or of a token. */
  group: string;
  type: YieldPoolType;
  metadata: YieldPoolMetadata;
  /** Absent until the chain's data have arrived. */
  statistic?: YieldPoolStatistic;
}

/** One target of a position. */
export interface NominationInfo {
  chain: string;
  status: EarningStatus;
  /** In a nomination pool: the pool's id as text. */
  validatorAddress: string;
  validatorIdentity?: string;
  activeStake: string;
  validatorMinStake: string;
  hasUnstaking: boolean;
}

export interface UnstakingInfo {
  chain: string;
  status: UnstakingStatus;
  claimable: string;
  /** Below zero once claimable. */
  waitingTime?: number;
  /** Only where a request belongs to one target. */
  validatorAddress?: string;
}

/** One account's stake in one pool. */
export interface YieldPositionInfo {
  slug: string;
  chain: string;
  group: string;
  type: YieldPoolType;
  address: string;
  balanceToken: string;
  /** `activeStake` and `unstakeBalance` together. */
  totalStake: string;
  activeStake: string;
  unstakeBalance: string;
  status: EarningStatus;
  isBondedBefore: boolean;
  nominations: NominationInfo[];
  unstakings: UnstakingInfo[];
  /** Liquid staking and lending: the token held for the position. */
  derivativeToken?: string;
}

export interface EarningRewardItem {
  slug: string;
  chain: string;
  /** The account's address, letter for letter. */
  address: string;
  unclaimedReward: string;
}

export interface EarningRewardHistoryItem {
  slug: string;
  type: YieldPoolType;
  chain: string;
  address: string;
  group: string;
  /** Ms since 1970. */
  blockTimestamp: number;
  amount: string;
  eventIndex: string;
}

/** A validator, collator or dApp that can be chosen. */
export interface ValidatorInfo {
  address: string;
  chain: string;
  identity?: string;
  icon?: string;
  totalStake: string;
  ownStake: string;
  otherStake: string;
  minBond: string;
  nominatorCount: number;
  commission: number;
  expectedReturn?: number;
  /** Left out of the automatic choice. */
  blocked: boolean;
  isVerified: boolean;
  isCrowded: boolean;
  /** May be chosen automatically. */
  topQuartile?: boolean;
}

export interface NominationPoolInfo {
  id: number;
  name: string;
  address: string;
  bondedAmount: string;
  memberCounter: number;
  state: 'Open' | 'Locked' | 'Destroying';
  isProfitable: boolean;
}

export type YieldPoolTarget = ValidatorInfo | NominationPoolInfo;

export interface YieldPoolTargets {
  slug: string;
  /** Validators for native staking, else nomination pools. */
  targets: ValidatorInfo[] | NominationPoolInfo[];
}

export interface YieldStep {
  /** Equals the step's index. */
  id: number;
  name: string;
  type: YieldStepType;
}

export interface YieldTokenFee {
  /** "" for the first step. */
  slug: string;
  amount?: string;
}

export interface YieldPath {
  steps: YieldStep[];
  /** One fee for each step. */
  totalFee: YieldTokenFee[];
}

export interface OptimalYieldPath extends YieldPath {
  /** A chain that is not connected, so that a step cannot be prepared. */
  connectionError?: string;
}

export interface OptimalYieldPathRequest {
  /** Address and amount may be "". */
  address: string;
  amount: string;
  slug: string;
  targets?: YieldPoolTarget[];
}

export interface YieldEarlyValidation {
  passed: boolean;
  errorMessage?: string;
}

interface YieldJoinBase {
  slug: string;
  address: string;
  amount: string;
}

export interface JoinNominationPoolData extends YieldJoinBase {
  selectedPool?: NominationPoolInfo;
}

export interface JoinNativeStakingData extends YieldJoinBase {
  selectedValidators: ValidatorInfo[];
}

export interface JoinYieldPoolData extends YieldJoinBase {
  exchangeRate: number;
  inputTokenSlug: string;
  derivativeTokenSlug?: string;
  rewardTokenSlug: string;
  /** "" in the validation. */
  feeTokenSlug: string;
}

export type YieldJoinData = JoinNominationPoolData | JoinNativeStakingData | JoinYieldPoolData;

export interface YieldProcessRequest {
  path: YieldPath;
  data: YieldJoinData;
}

export interface YieldStepRequest extends YieldProcessRequest {
  /** 1 or more. */
  currentStep: number;
}

export interface YieldLeaveRequest {
  address: string;
  /** In the first derivative token for liquid staking, else in the input token. */
  amount: string;
  fastLeave: boolean;
  slug: string;
  poolInfo: YieldPoolInfo;
  /** Address of the target; "" when none was chosen. */
  selectedTarget?: string;
}

export interface YieldCancelWithdrawalRequest {
  address: string;
  slug: string;
  selectedUnstaking?: UnstakingInfo;
}

export interface YieldClaimRewardRequest {
  address: string;
  slug: string;
  /** Stake the reward again. */
  bondReward: boolean;
  unclaimedReward?: string;
}

export interface YieldWithdrawRequest {
  address: string;
  slug: string;
  unstakingInfo: UnstakingInfo;
}

/** One chain's figures, for the older staking screens. */
export interface ChainStakingMetadata {
  chain: string;
  type: StakingType;
  expectedReturn?: number;
  inflation?: number;
  era: number;
  minStake: string;
  minJoinNominationPool?: string;
  nominatorCount?: number;
  maxValidatorPerNominator: number;
  maxWithdrawalRequestPerValidator: number;
  allowCancelUnstaking: boolean;
  unstakingPeriod: number;
}

/** One account's staking on one chain, for the older staking screens. */
export interface NominatorMetadata {
  chain: string;
  type: StakingType;
  address: string;
  status: EarningStatus;
  activeStake: string;
  isBondedBefore: boolean;
  nominations: NominationInfo[];
  unstakings: UnstakingInfo[];
}

export interface BondingSubmitRequest {
  /** "0" when only the nominations of a bonded account change. */
  amount: string;
  chain: string;
  nominatorMetadata?: NominatorMetadata;
  selectedValidators: ValidatorInfo[];
  address: string;
  type: StakingType;
}

export interface PoolBondingSubmitRequest {
  amount: string;
  chain: string;
  nominatorMetadata?: NominatorMetadata;
  selectedPool?: NominationPoolInfo;
  address: string;
}
