import { ALL_ACCOUNT_KEY } from '@/base/constants';
import type { YieldPoolType } from '@/base/enums/earning';
import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { formatNumber } from '@/base/numbers/formatNumber';
import { minimumFormatter } from '@/base/numbers/minimumFormatter';
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type {
  EarningRewardHistoryItem,
  EarningRewardItem,
  NominationPoolInfo,
  OptimalYieldPath,
  OptimalYieldPathRequest,
  UnstakingInfo,
  ValidatorInfo,
  YieldEarlyValidation,
  YieldJoinData,
  YieldPoolInfo,
  YieldPoolMetadata,
  YieldPoolMethods,
  YieldPoolStatistic,
  YieldPositionInfo,
  YieldStep,
  YieldTokenFee,
} from '@/core/messages/records/earning';
import type { TypedTxData } from '@/core/messages/records/transactions';
import { TransactionError } from '@/earning/rules/TransactionError';
import { DEFAULT_YIELD_FIRST_STEP } from '@/earning/rules/yieldConstants';
import type { Extrinsic } from '../../transactions/family';
import type { PoolHandlerState } from './PoolHandlerState';

/** A step on the way into a pool, and its fee. */
export type StepWithFee = [step: Omit<YieldStep, 'id'>, fee: YieldTokenFee];

/** What the user is asked to sign to join. */
export type YieldStepTransaction = TypedTxData & {
  txChain: string;
  extrinsic: Extrinsic;
  /** What leaves the free balance. */
  transferNativeAmount: string;
  chainType: 'substrate';
};

export type LeaveTransaction = [type: 'staking.unbond' | 'staking.leave_pool', extrinsic: Extrinsic];

export interface CancelTransaction {
  extrinsic: Extrinsic;
  /** The stake comes back without a target: it earns nothing until the user has chosen some. */
  needsTargets: boolean;
}

type Stop = () => void;
export type PoolWords = Pick<YieldPoolMetadata, 'name' | 'shortName' | 'description' | 'isAvailable'>;

const noData =
  'There is a problem fetching your data. Check your Internet connection or change the network endpoint and try again.';

const unsupported = async (): Promise<never> => {
  throw new TransactionError(BasicTxErrorType.UNSUPPORTED);
};

/**
 * One way to earn on one chain. What a subclass does not offer is refused. Handlers keep nothing: they always read
 * everything from the state.
 */
export abstract class BasePoolHandler {
  readonly transactionChainType = 'substrate';
  abstract readonly type: YieldPoolType;
  abstract readonly slug: string;
  abstract readonly name: string;
  abstract readonly shortName: string;
  abstract readonly availableMethod: YieldPoolMethods;
  abstract readonly defaultSubmitStep: StepWithFee;

  constructor(
    protected readonly state: PoolHandlerState,
    readonly chain: string,
  ) {}

  get logo(): string {
    return this.chain;
  }
  get group(): string {
    return this.nativeToken.multiChainAsset ?? this.nativeToken.slug;
  }
  get isActive(): boolean {
    return this.state.activeChainSlugs.includes(this.chain);
  }
  get substrateApi() {
    return this.state.getSubstrateApi(this.chain);
  }
  get evmApi() {
    return this.state.getEvmApi(this.chain);
  }
  get chainInfo(): ChainInfo {
    return this.state.getChainInfo(this.chain);
  }
  get nativeToken(): ChainAsset {
    return this.state.getNativeTokenInfo(this.chain);
  }
  get baseInfo() {
    return { group: this.group, chain: this.chain, slug: this.slug };
  }
  get isPoolSupportAlternativeFee(): boolean {
    return false;
  }
  get firstStepFee(): YieldTokenFee {
    return { slug: '' };
  }

  getAssetBySlug(slug: string): ChainAsset | undefined {
    return this.state.getAssetBySlug(slug);
  }

  /** What has to stay in the account for fees. */
  get maintainBalance(): string {
    const { decimals, minAmount } = this.nativeToken;
    const one = 10n ** BigInt(decimals ?? 0);
    const least = BigInt(minAmount ?? 0);
    return (least >= one ? (least * 15n) / 10n : one).toString();
  }

  get metadataInfo(): Omit<YieldPoolMetadata, 'description'> {
    const { slug } = this.nativeToken;
    return {
      name: this.name,
      shortName: this.shortName,
      logo: this.logo,
      inputAsset: slug,
      isAvailable: true,
      maintainAsset: slug,
      maintainBalance: this.maintainBalance,
      availableMethod: this.availableMethod,
    };
  }

  abstract getDescription(amount?: string): string;

  /** The pool's record; without a statistic while the chain has not reported its figures. */
  makePoolInfo(statistic?: YieldPoolStatistic): YieldPoolInfo {
    const least =
      statistic && formatNumber(statistic.earningThreshold.join, this.nativeToken.decimals ?? 0, minimumFormatter);
    const metadata = { ...this.metadataInfo, description: this.getDescription(least) };
    return { ...this.baseInfo, type: this.type, metadata, ...(statistic && { statistic }) };
  }

  getPoolInfo(): Promise<YieldPoolInfo | undefined> {
    return this.state.earningService.getYieldPool(this.slug);
  }

  getPoolPosition(address: string): Promise<YieldPositionInfo | undefined> {
    return this.state.earningService.getYieldPosition(address, this.slug);
  }

  async earlyValidate({ address }: { address: string }): Promise<YieldEarlyValidation> {
    const pool = await this.getPoolInfo();
    const join = pool?.statistic?.earningThreshold.join;
    if (!pool || !join) return { passed: false, errorMessage: noData };
    if (address === ALL_ACCOUNT_KEY) return { passed: true };
    const need = BigInt(join) + BigInt(pool.metadata.maintainBalance);
    const { value } = await this.state.balanceService.getTokenFreeBalance(address, this.chain);
    if (BigInt(value) > need) return { passed: true };
    const { decimals, symbol, originChain } = this.nativeToken;
    const amount = formatNumber(need.toString(), decimals ?? 0, minimumFormatter);
    const place = this.state.getChainInfo(originChain).name;
    return { passed: false, errorMessage: `You need at least ${amount} ${symbol} (${place}) to start earning` };
  }

  getTokenApproveStep(_params: OptimalYieldPathRequest): Promise<StepWithFee | undefined> {
    return Promise.resolve(undefined);
  }
  getXcmStep(_params: OptimalYieldPathRequest): Promise<StepWithFee | undefined> {
    return Promise.resolve(undefined);
  }
  abstract getSubmitStep(params: OptimalYieldPathRequest): Promise<StepWithFee>;

  /** The way into the pool. What can't be prepared gives the plain last step: the user may still be typing. */
  async generateOptimalPath(params: OptimalYieldPathRequest): Promise<OptimalYieldPath> {
    const prepared: StepWithFee[] = [];
    try {
      for (const prepare of ['getTokenApproveStep', 'getXcmStep', 'getSubmitStep'] as const) {
        const step = await this[prepare](params);
        if (step) prepared.push(step);
      }
      return this.makePath(prepared);
    } catch {
      return this.makePlainPath(prepared);
    }
  }

  /** Without a real fee. */
  makePlainPath(prepared: readonly StepWithFee[] = []): OptimalYieldPath {
    const path = this.makePath([...prepared, this.defaultSubmitStep]);
    return this.state.isConnected(this.chain) ? path : { ...path, connectionError: this.chain };
  }

  private makePath(prepared: readonly StepWithFee[]): OptimalYieldPath {
    return {
      steps: [DEFAULT_YIELD_FIRST_STEP, ...prepared.map(([step], index) => ({ id: index + 1, ...step }))],
      totalFee: [this.firstStepFee, ...prepared.map(([, fee]) => fee)],
    };
  }

  /** Reports the pool's record now and whenever its figures change. */
  abstract subscribePoolInfo(callback: (pool: YieldPoolInfo) => void): Promise<Stop>;
  abstract subscribePoolPosition(
    addresses: readonly string[],
    callback: (position: YieldPositionInfo) => void,
  ): Promise<Stop>;
  getPoolReward(_addresses: readonly string[], _callback: (reward: EarningRewardItem) => void): Promise<Stop> {
    return Promise.resolve(() => undefined);
  }
  getPoolRewardHistory(
    _addresses: readonly string[],
    _callback: (reward: EarningRewardHistoryItem) => void,
  ): Promise<Stop> {
    return Promise.resolve(() => undefined);
  }
  abstract getPoolTargets(): Promise<ValidatorInfo[] | NominationPoolInfo[]>;

  /** The reasons against joining, or staking more; none when it may go ahead. */
  abstract validateYieldJoin(data: YieldJoinData): Promise<TransactionError[]>;
  abstract handleYieldJoin(data: YieldJoinData): Promise<YieldStepTransaction>;

  /** The reasons against taking out this amount. */
  abstract validateYieldLeave(
    amount: string,
    address: string,
    fastLeave: boolean,
    selectedTarget?: string,
  ): Promise<TransactionError[]>;
  handleYieldLeave(
    fastLeave: boolean,
    amount: string,
    address: string,
    selectedTarget?: string,
  ): Promise<LeaveTransaction> {
    return fastLeave
      ? this.handleYieldRedeem(amount, address, selectedTarget)
      : this.handleYieldUnstake(amount, address, selectedTarget);
  }
  abstract handleYieldUnstake(amount: string, address: string, selectedTarget?: string): Promise<LeaveTransaction>;
  handleYieldRedeem(_amount: string, _address: string, _selectedTarget?: string): Promise<LeaveTransaction> {
    return unsupported();
  }

  /** The request behind a record that the app has sent, by what the chain knows; throws when it can't be cancelled. */
  findCancellable(_address: string, _selected: UnstakingInfo): Promise<UnstakingInfo> {
    return unsupported();
  }
  handleYieldCancelUnstake(_address: string, _unstaking: UnstakingInfo): Promise<CancelTransaction> {
    return unsupported();
  }

  /** All that the chain would pay out now. */
  abstract findWithdrawable(address: string): Promise<UnstakingInfo | undefined>;
  abstract handleYieldWithdraw(address: string, unstaking: UnstakingInfo): Promise<Extrinsic>;

  /** What can be claimed; nothing where the chain can't say it beforehand. */
  findReward(_address: string): Promise<string | undefined> {
    return Promise.resolve(undefined);
  }
  handleYieldClaimReward(_address: string, _bondReward: boolean): Promise<Extrinsic> {
    return unsupported();
  }
}
