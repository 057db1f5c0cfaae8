import { BasicTxErrorType, StakingTxErrorType } from '@/base/enums/errorTypes';
import type { ChainInfo } from '@/chain-registry/types';
import type { UnstakingInfo, YieldPoolStatistic } from '@/core/messages/records/earning';
import { TransactionError } from '@/earning/rules/TransactionError';
import { Problem } from '../../transactions/problems';
import type { Chunk } from './ledger';

const refuse = (type: BasicTxErrorType | StakingTxErrorType, message?: string) => new TransactionError(type, message);

export const noAmount = () => refuse(BasicTxErrorType.INVALID_PARAMS, 'Amount must be greater than 0');
/** The app leads from this text to the settings of the network between the quotes. */
export const noChainData = ({ name }: Pick<ChainInfo, 'name'>) =>
  refuse(StakingTxErrorType.CAN_NOT_GET_METADATA, `Unable to fetch staking data. Re-enable "${name}" and try again`);

/**
 * Why an amount can't be taken out of a stake. The chain itself would not mind: it takes everything when the
 * amount is too high.
 */
export function judgeUnstake(
  amount: bigint,
  { active, unlocking }: { active: bigint; unlocking: readonly Chunk[] },
  least: bigint,
  { maxWithdrawalRequestPerFarmer }: Pick<YieldPoolStatistic, 'maxWithdrawalRequestPerFarmer'>,
): TransactionError[] {
  if (amount <= 0n) return [noAmount()];
  if (amount > active)
    return [refuse(BasicTxErrorType.NOT_ENOUGH_BALANCE, 'You cannot unstake more than you have staked')];
  const rest = active - amount;
  if (rest > 0n && rest < least) return [refuse(StakingTxErrorType.INVALID_ACTIVE_STAKE)];
  return unlocking.length >= maxWithdrawalRequestPerFarmer ? [refuse(StakingTxErrorType.EXCEED_MAX_UNSTAKING)] : [];
}

/** The request that can be cancelled: the chain takes the amount from the newest one, whichever was meant. */
export function findNewest(unlocking: readonly Chunk[], selected: Pick<UnstakingInfo, 'claimable'>): Chunk {
  const newest = unlocking.at(-1);
  const isKnown = unlocking.some(({ amount }) => amount.toString() === selected.claimable);
  if (!newest || !isKnown) throw new Problem('This unstaking request no longer exists');
  if (newest.amount.toString() !== selected.claimable)
    throw new Problem('Only your newest unstaking request can be cancelled');
  return newest;
}
