import type { ExtrinsicType } from '@/base/enums/transaction';
import type { TransactionOf } from './details';
import * as bodies from './transactionBodies';

const componentByType: { [Type in ExtrinsicType]?: bodies.TransactionBody<TransactionOf<Type>> } = {
  'transfer.balance': bodies.TransferBlock,
  'transfer.token': bodies.TransferBlock,
  'transfer.xcm': bodies.TransferBlock,
  send_nft: bodies.SendNftTransactionConfirmation,
  'evm.token_approve': bodies.TokenApproveConfirmation,
  'staking.bond': bodies.BondTransactionConfirmation,
  'staking.join_pool': bodies.JoinPoolTransactionConfirmation,
  'staking.unbond': bodies.UnbondTransactionConfirmation,
  'staking.leave_pool': bodies.LeavePoolTransactionConfirmation,
  'staking.withdraw': bodies.WithdrawTransactionConfirmation,
  'staking.claim_reward': bodies.ClaimRewardTransactionConfirmation,
  'staking.cancel_unstake': bodies.CancelUnstakeTransactionConfirmation,
  'earn.mint_qdot': bodies.JoinYieldPoolConfirmation,
  'earn.mint_vdot': bodies.JoinYieldPoolConfirmation,
  'earn.mint_ldot': bodies.JoinYieldPoolConfirmation,
  'earn.mint_sdot': bodies.JoinYieldPoolConfirmation,
  'earn.mint_stdot': bodies.JoinYieldPoolConfirmation,
  'earn.mint_vmanta': bodies.JoinYieldPoolConfirmation,
  'earn.redeem_qdot': bodies.FastWithdrawTransactionConfirmation,
  'earn.redeem_vdot': bodies.FastWithdrawTransactionConfirmation,
  'earn.redeem_ldot': bodies.FastWithdrawTransactionConfirmation,
  'earn.redeem_sdot': bodies.FastWithdrawTransactionConfirmation,
  'earn.redeem_stdot': bodies.FastWithdrawTransactionConfirmation,
  'earn.redeem_vmanta': bodies.FastWithdrawTransactionConfirmation,
  'earn.unstake_qdot': bodies.DefaultWithdrawTransactionConfirmation,
  'earn.unstake_vdot': bodies.DefaultWithdrawTransactionConfirmation,
  'earn.unstake_ldot': bodies.DefaultWithdrawTransactionConfirmation,
  'earn.unstake_sdot': bodies.DefaultWithdrawTransactionConfirmation,
  'earn.unstake_stdot': bodies.DefaultWithdrawTransactionConfirmation,
  'earn.unstake_vmanta': bodies.DefaultWithdrawTransactionConfirmation,
  swap: bodies.SwapTransactionConfirmation,
};

/** The body for a kind of transaction. */
export const getTransactionComponent = (type: ExtrinsicType): bodies.TransactionBody =>
  // The table pairs each kind with a body for its data.
  (componentByType[type] as bodies.TransactionBody | undefined) ?? bodies.BaseTransactionConfirmation;
