/*
 * Describes a transaction in three independent ways: what it does, how far it has got and which
 * side of it a history item shows. Each is a constant object of texts with a type of the same
 * name, so code can use the members while records hold the plain texts.
 */
import type { ValueOf } from '@/base/ValueOf';

/** The kind of a transaction or history item, as it travels and is stored. */
export const ExtrinsicType = {
  TRANSFER_BALANCE: 'transfer.balance',
  TRANSFER_TOKEN: 'transfer.token',
  TRANSFER_XCM: 'transfer.xcm',
  SEND_NFT: 'send_nft',
  CROWDLOAN: 'crowdloan',
  STAKING_JOIN_POOL: 'staking.join_pool',
  STAKING_LEAVE_POOL: 'staking.leave_pool',
  STAKING_POOL_WITHDRAW: 'staking.pool_withdraw',
  STAKING_BOND: 'staking.bond',
  STAKING_UNBOND: 'staking.unbond',
  STAKING_CLAIM_REWARD: 'staking.claim_reward',
  STAKING_WITHDRAW: 'staking.withdraw',
  STAKING_COMPOUNDING: 'staking.compounding',
  STAKING_CANCEL_COMPOUNDING: 'staking.cancel_compounding',
  STAKING_CANCEL_UNSTAKE: 'staking.cancel_unstake',
  JOIN_YIELD_POOL: 'earn.join_pool',
  MINT_VDOT: 'earn.mint_vdot',
  MINT_LDOT: 'earn.mint_ldot',
  MINT_SDOT: 'earn.mint_sdot',
  MINT_QDOT: 'earn.mint_qdot',
  MINT_STDOT: 'earn.mint_stdot',
  MINT_VMANTA: 'earn.mint_vmanta',
  REDEEM_QDOT: 'earn.redeem_qdot',
  REDEEM_VDOT: 'earn.redeem_vdot',
  REDEEM_LDOT: 'earn.redeem_ldot',
  REDEEM_SDOT: 'earn.redeem_sdot',
  REDEEM_STDOT: 'earn.redeem_stdot',
  REDEEM_VMANTA: 'earn.redeem_vmanta',
  UNSTAKE_QDOT: 'earn.unstake_qdot',
  UNSTAKE_VDOT: 'earn.unstake_vdot',
  UNSTAKE_LDOT: 'earn.unstake_ldot',
  UNSTAKE_SDOT: 'earn.unstake_sdot',
  UNSTAKE_STDOT: 'earn.unstake_stdot',
  UNSTAKE_VMANTA: 'earn.unstake_vmanta',
  TOKEN_APPROVE: 'evm.token_approve',
  SWAP: 'swap',
  EVM_EXECUTE: 'evm.execute',
  UNKNOWN: 'unknown',
  /** Tokens that arrived over the Halvern bridge; only the history knows this kind. */
  BRIDGE_RECEIVE: 'bridge.receive',
} as const;
/**
 * The texts can't be worked out from the member names: JOIN_YIELD_POOL is "earn.join_pool", and
 * SEND_NFT has no group before a dot. As they are stored, changing a text would leave older
 * records without a matching member.
 */
export type ExtrinsicType = ValueOf<typeof ExtrinsicType>;

/** The state of a submitted transaction. */
export const ExtrinsicStatus = {
  QUEUED: 'queued',
  SUBMITTING: 'submitting',
  PROCESSING: 'processing',
  SUCCESS: 'success',
  FAIL: 'fail',
  CANCELLED: 'cancelled',
  TIMEOUT: 'timeout',
  UNKNOWN: 'unknown',
} as const;
/**
 * The text "unknown" is also a member of `ExtrinsicType`, so the compiler accepts that literal for
 * either type.
 */
export type ExtrinsicStatus = ValueOf<typeof ExtrinsicStatus>;

/** The side of a history item. */
export const TransactionDirection = {
  SEND: 'send',
  RECEIVED: 'received',
} as const;
/**
 * The two texts differ in form, "send" but "received".
 */
export type TransactionDirection = ValueOf<typeof TransactionDirection>;
