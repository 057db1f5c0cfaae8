import { isSameAddress } from '@/base/addresses/isSameAddress';
import { EarningStatus, StakingType } from '@/base/enums/earning';
import { BasicTxErrorType, StakingTxErrorType } from '@/base/enums/errorTypes';
import type { JoinNativeStakingData, NominationInfo } from '@/core/messages/records/earning';
import {
  getExistUnstakeErrorMessage,
  getMaxValidatorErrorMessage,
  getMinStakeErrorMessage,
} from '@/earning/rules/stakingTexts';
import { TransactionError } from '@/earning/rules/TransactionError';
import { BaseNativeStakingPoolHandler } from './BaseNativeStakingPoolHandler';

const largest = (...amounts: (string | undefined)[]): bigint =>
  amounts.map((amount) => BigInt(amount || 0)).reduce((one, other) => (one > other ? one : other));

const noAmount = () => new TransactionError(BasicTxErrorType.INVALID_PARAMS, 'Amount must be greater than 0');

/** Where an account stakes on each of its targets separately: on collators, on dApps. */
export abstract class BaseParaNativeStakingPoolHandler extends BaseNativeStakingPoolHandler {
  protected override readonly stepName: string = 'Nominate collators';

  private tooLittle(minimum: bigint): TransactionError {
    return new TransactionError(
      StakingTxErrorType.NOT_ENOUGH_MIN_STAKE,
      getMinStakeErrorMessage(this.chainInfo, minimum),
    );
  }

  private unstaking(isStakeMore: boolean): TransactionError {
    return new TransactionError(
      StakingTxErrorType.EXIST_UNSTAKING_REQUEST,
      getExistUnstakeErrorMessage(this.chain, StakingType.NOMINATED, isStakeMore),
    );
  }

  async validateYieldJoin({ amount, address, selectedValidators }: JoinNativeStakingData): Promise<TransactionError[]> {
    const [target] = selectedValidators;
    const added = BigInt(amount);
    if (added <= 0n) return [noAmount()];
    const statistic = (await this.getPoolInfo())?.statistic;
    if (!statistic) return [new TransactionError(BasicTxErrorType.INTERNAL_ERROR)];
    if (!target) return [new TransactionError(BasicTxErrorType.INVALID_PARAMS)];

    const minimum = largest(target.minBond, statistic.earningThreshold.join);
    const position = await this.getPoolPosition(address);
    if (!position || position.status === EarningStatus.NOT_STAKING)
      return added < minimum ? [this.tooLittle(minimum)] : [];

    const known = position.nominations.find(({ validatorAddress }) => isSameAddress(validatorAddress, target.address));
    const problems: TransactionError[] = [];
    if (added + BigInt(known?.activeStake ?? 0) < minimum) problems.push(this.tooLittle(minimum));
    if (known?.hasUnstaking) problems.push(this.unstaking(true));
    const most = statistic.maxCandidatePerFarmer ?? Infinity;
    if (!known && position.nominations.length + 1 > most)
      problems.push(
        new TransactionError(
          StakingTxErrorType.EXCEED_MAX_NOMINATIONS,
          getMaxValidatorErrorMessage(this.chainInfo, most),
        ),
      );
    return problems;
  }

  async validateYieldLeave(
    amount: string,
    address: string,
    fastLeave: boolean,
    selectedTarget?: string,
  ): Promise<TransactionError[]> {
    const [pool, position] = await Promise.all([this.getPoolInfo(), this.getPoolPosition(address)]);
    if (!pool?.statistic || !position || fastLeave || !selectedTarget)
      return [new TransactionError(BasicTxErrorType.INTERNAL_ERROR)];
    const problems = BigInt(amount) <= 0n ? [noAmount()] : [];
    const target = position.nominations.find(({ validatorAddress }) => isSameAddress(validatorAddress, selectedTarget));
    if (!target) return [...problems, new TransactionError(BasicTxErrorType.INTERNAL_ERROR)];
    if (target.hasUnstaking) problems.push(this.unstaking(false));
    if (!this.isRestEnough(target, BigInt(amount), pool.statistic.earningThreshold.join))
      problems.push(new TransactionError(StakingTxErrorType.INVALID_ACTIVE_STAKE));
    return problems;
  }

  private isRestEnough({ activeStake, validatorMinStake }: NominationInfo, amount: bigint, join: string): boolean {
    const rest = BigInt(activeStake) - amount;
    return rest === 0n || rest >= largest(validatorMinStake, join);
  }
}
