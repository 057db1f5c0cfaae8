/*
 * Stands in for a real handler where a pool can be listed but not used. It takes its identity and
 * texts from the pool record it was built with, reports that record once without its statistics,
 * and turns actions down. A refusal takes two forms: the validation methods return the error as a
 * value, while the calls that would build a step or a transaction reject with it.
 */
import type { YieldPoolType } from '@/base/enums/earning';
import { YieldStepType } from '@/base/enums/earning';
import { BasicTxErrorType } from '@/base/enums/errorTypes';
import type { YieldEarlyValidation, YieldPoolInfo, YieldPoolMethods } from '@/core/messages/records/earning';
import { TransactionError } from '@/earning/rules/TransactionError';
import { BasePoolHandler, type StepWithFee } from './BasePoolHandler';
import type { PoolHandlerState } from './PoolHandlerState';

const refusal = () => new TransactionError(BasicTxErrorType.UNSUPPORTED);
const refuse = async (): Promise<never> => {
  throw refusal();
};

/** Ways to earn that the maker lists and the wallet can't use: shown by name, without figures. */
export class UnservedPoolHandler extends BasePoolHandler {
  readonly type: YieldPoolType;
  readonly slug: string;
  readonly name: string;
  readonly shortName: string;
  readonly availableMethod: YieldPoolMethods;

  constructor(
    state: PoolHandlerState,
    private readonly record: YieldPoolInfo,
  ) {
    super(state, record.chain);
    this.type = record.type;
    this.slug = record.slug;
    this.name = record.metadata.name;
    this.shortName = record.metadata.shortName;
    this.availableMethod = record.metadata.availableMethod;
  }

  override makePoolInfo(): YieldPoolInfo {
    // Destructuring leaves the stored record unchanged; the result is a shallow copy that still
    // shares its metadata object.
    const { statistic: _, ...pool } = this.record;
    return pool;
  }
  getDescription(): string {
    return this.record.metadata.description;
  }
  get defaultSubmitStep(): StepWithFee {
    return [
      { name: this.name, type: YieldStepType.NOMINATE },
      { slug: this.record.metadata.inputAsset, amount: '0' },
    ];
  }
  override async earlyValidate(): Promise<YieldEarlyValidation> {
    return { passed: false, errorMessage: refusal().message };
  }
  async subscribePoolInfo(callback: (pool: YieldPoolInfo) => void): Promise<() => void> {
    callback(this.makePoolInfo());
    return () => undefined;
  }
  async subscribePoolPosition(): Promise<() => void> {
    // The callback is not called at all, so a subscriber hears of no position, not even an empty
    // one.
    return () => undefined;
  }
  async getPoolTargets() {
    return [];
  }
  async validateYieldJoin() {
    return [refusal()];
  }
  async validateYieldLeave() {
    return [refusal()];
  }
  /**
   * One function that ignores its arguments and promises `never` fits all of these signatures.
   */
  getSubmitStep = refuse;
  handleYieldJoin = refuse;
  handleYieldUnstake = refuse;
  findWithdrawable = refuse;
  handleYieldWithdraw = refuse;
}
