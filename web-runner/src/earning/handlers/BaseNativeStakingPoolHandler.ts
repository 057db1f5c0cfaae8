import { YieldPoolType, YieldStepType } from '@/base/enums/earning';
import { ExtrinsicType } from '@/base/enums/transaction';
import type {
  EarningRewardHistoryItem,
  JoinNativeStakingData,
  OptimalYieldPathRequest,
  ValidatorInfo,
  YieldPoolMethods,
  YieldPositionInfo,
  YieldTokenFee,
} from '@/core/messages/records/earning';
import type { Extrinsic } from '../../transactions/family';
import { BasePoolHandler, type StepWithFee, type YieldStepTransaction } from './BasePoolHandler';
import type { PoolHandlerState } from './PoolHandlerState';

/** Staking the chain's own coin on targets of the user's choice. */
export abstract class BaseNativeStakingPoolHandler extends BasePoolHandler {
  readonly type = YieldPoolType.NATIVE_STAKING;
  readonly slug: string;
  readonly name: string;
  readonly shortName: string;
  readonly availableMethod: YieldPoolMethods = {
    join: true,
    defaultUnstake: true,
    fastUnstake: false,
    cancelUnstake: true,
    withdraw: true,
    claimReward: false,
  };

  constructor(state: PoolHandlerState, chain: string) {
    super(state, chain);
    const { name } = this.chainInfo;
    this.slug = `${this.nativeToken.symbol}___native_staking___${chain}`;
    this.name = `${name} Native Staking`;
    this.shortName = name.replaceAll(' Relay Chain', '');
  }

  getDescription(amount = '0'): string {
    return `Start staking with just ${amount} ${this.nativeToken.symbol}`;
  }

  protected readonly stepName: string = 'Nominate validators';

  get defaultSubmitStep(): StepWithFee {
    return [
      { name: this.stepName, type: YieldStepType.NOMINATE },
      { slug: this.nativeToken.slug, amount: '0' },
    ];
  }

  protected abstract createJoinExtrinsic(
    data: JoinNativeStakingData,
    position: YieldPositionInfo | undefined,
  ): Promise<[Extrinsic, YieldTokenFee]>;

  async getSubmitStep({ address, amount, slug, targets = [] }: OptimalYieldPathRequest): Promise<StepWithFee> {
    const data = { address, amount, slug, selectedValidators: targets as ValidatorInfo[] };
    const [, fee] = await this.createJoinExtrinsic(data, await this.getPoolPosition(address));
    return [this.defaultSubmitStep[0], fee];
  }

  async handleYieldJoin(data: JoinNativeStakingData): Promise<YieldStepTransaction> {
    const { slug, amount, address, selectedValidators } = data;
    const poolPosition = await this.getPoolPosition(address);
    const [extrinsic] = await this.createJoinExtrinsic(data, poolPosition);
    const txData = { poolPosition, slug, amount, address, selectedValidators, type: 'nominated' as const };
    return {
      txChain: this.chain,
      extrinsicType: ExtrinsicType.STAKING_BOND,
      extrinsic,
      data: txData,
      transferNativeAmount: amount,
      chainType: 'substrate',
    };
  }

  override async getPoolRewardHistory(
    addresses: readonly string[],
    callback: (reward: EarningRewardHistoryItem) => void,
  ): Promise<() => void> {
    const { subscanService } = this.state;
    if (subscanService.checkSupportedSubscanChain(this.chain)) {
      const isInMs = (time: number) => String(time).length >= String(Date.now()).length;
      for (const address of addresses) {
        const { list } = await subscanService
          .getRewardHistoryList(this.chain, address)
          .catch((): { list?: null } => ({}));
        for (const { block_timestamp: time, amount, event_index: eventIndex } of list ?? []) {
          const blockTimestamp = isInMs(time) ? time : time * 1000;
          callback({ ...this.baseInfo, type: this.type, address, blockTimestamp, amount, eventIndex });
        }
      }
    }
    return () => undefined;
  }
}
