/*
 * Groups error codes by where they arise: transactions in general, staking, transfers, balances,
 * providers, accounts and the MantaPay set-up. The groups are separate constant objects with
 * matching types, but they share some texts, such as "CHAIN_DISCONNECTED". A bare text therefore
 * doesn't always tell which group it came from.
 */
import type { ValueOf } from '@/base/ValueOf';

/**
 * None of these texts occurs in the staking or transfer group, so codes of the three can be told
 * apart when they are mixed.
 */
export const BasicTxErrorType = {
  NOT_ENOUGH_BALANCE: 'NOT_ENOUGH_BALANCE',
  CHAIN_DISCONNECTED: 'CHAIN_DISCONNECTED',
  INVALID_PARAMS: 'INVALID_PARAMS',
  DUPLICATE_TRANSACTION: 'DUPLICATE_TRANSACTION',
  UNABLE_TO_SIGN: 'UNABLE_TO_SIGN',
  USER_REJECT_REQUEST: 'USER_REJECT_REQUEST',
  UNABLE_TO_SEND: 'UNABLE_TO_SEND',
  SEND_TRANSACTION_FAILED: 'SEND_TRANSACTION_FAILED',
  INTERNAL_ERROR: 'INTERNAL_ERROR',
  UNSUPPORTED: 'UNSUPPORTED',
  TIMEOUT: 'TIMEOUT',
  NOT_ENOUGH_EXISTENTIAL_DEPOSIT: 'NOT_ENOUGH_EXISTENTIAL_DEPOSIT',
} as const;
export type BasicTxErrorType = ValueOf<typeof BasicTxErrorType>;

export const StakingTxErrorType = {
  NOT_ENOUGH_MIN_STAKE: 'NOT_ENOUGH_MIN_STAKE',
  EXCEED_MAX_NOMINATIONS: 'EXCEED_MAX_NOMINATIONS',
  EXIST_UNSTAKING_REQUEST: 'EXIST_UNSTAKING_REQUEST',
  INVALID_ACTIVE_STAKE: 'INVALID_ACTIVE_STAKE',
  EXCEED_MAX_UNSTAKING: 'EXCEED_MAX_UNSTAKING',
  INACTIVE_NOMINATION_POOL: 'INACTIVE_NOMINATION_POOL',
  CAN_NOT_GET_METADATA: 'CAN_NOT_GET_METADATA',
  NOT_ENOUGH_MIN_UNSTAKE: 'NOT_ENOUGH_MIN_UNSTAKE',
} as const;
export type StakingTxErrorType = ValueOf<typeof StakingTxErrorType>;

/**
 * NOT_ENOUGH_FEE has the same text as the member of that name in `YieldValidationStatus`.
 */
export const TransferTxErrorType = {
  NOT_ENOUGH_VALUE: 'NOT_ENOUGH_VALUE',
  NOT_ENOUGH_FEE: 'NOT_ENOUGH_FEE',
  INVALID_TOKEN: 'INVALID_TOKEN',
  TRANSFER_ERROR: 'TRANSFER_ERROR',
  RECEIVER_NOT_ENOUGH_EXISTENTIAL_DEPOSIT: 'RECEIVER_NOT_ENOUGH_EXISTENTIAL_DEPOSIT',
} as const;
export type TransferTxErrorType = ValueOf<typeof TransferTxErrorType>;

/**
 * The member is named like one in `BasicTxErrorType`, but its text is in camel case. Comparing a
 * warning with the error of the same name therefore never matches.
 */
export const BasicTxWarningCode = {
  NOT_ENOUGH_EXISTENTIAL_DEPOSIT: 'notEnoughExistentialDeposit',
} as const;
export type BasicTxWarningCode = ValueOf<typeof BasicTxWarningCode>;

/**
 * TIMEOUT has the same text as in `BasicTxErrorType`.
 */
export const BalanceErrorType = {
  NETWORK_ERROR: 'NETWORK_ERROR',
  TOKEN_ERROR: 'TOKEN_ERROR',
  TIMEOUT: 'TIMEOUT',
  GET_BALANCE_ERROR: 'GET_BALANCE_ERROR',
} as const;
export type BalanceErrorType = ValueOf<typeof BalanceErrorType>;

/**
 * A refusal by the user has a different text in each group: "USER_REJECT" here,
 * "USER_REJECT_REQUEST" in `BasicTxErrorType` and "USER_REJECTED_REQUEST" in
 * `EvmProviderErrorType`.
 */
export const ProviderErrorType = {
  CHAIN_DISCONNECTED: 'CHAIN_DISCONNECTED',
  INVALID_PARAMS: 'INVALID_PARAMS',
  INTERNAL_ERROR: 'INTERNAL_ERROR',
  USER_REJECT: 'USER_REJECT',
} as const;
export type ProviderErrorType = ValueOf<typeof ProviderErrorType>;

export const EvmProviderErrorType = {
  USER_REJECTED_REQUEST: 'USER_REJECTED_REQUEST',
  UNAUTHORIZED: 'UNAUTHORIZED',
  UNSUPPORTED_METHOD: 'UNSUPPORTED_METHOD',
  DISCONNECTED: 'DISCONNECTED',
  CHAIN_DISCONNECTED: 'CHAIN_DISCONNECTED',
  INVALID_PARAMS: 'INVALID_PARAMS',
  INTERNAL_ERROR: 'INTERNAL_ERROR',
} as const;
export type EvmProviderErrorType = ValueOf<typeof EvmProviderErrorType>;

/**
 * The texts don't follow from the names: INVALID_ADDRESS is "invalidToAccount".
 */
export const AccountExternalErrorCode = {
  INVALID_ADDRESS: 'invalidToAccount',
  KEYRING_ERROR: 'keyringError',
  UNKNOWN_ERROR: 'unknownError',
} as const;
export type AccountExternalErrorCode = ValueOf<typeof AccountExternalErrorCode>;

/**
 * Includes SUCCESS, so having one of these values does not by itself mean a failure.
 */
export const MantaPayEnableMessage = {
  WRONG_PASSWORD: 'WRONG_PASSWORD',
  CHAIN_DISCONNECTED: 'CHAIN_DISCONNECTED',
  UNKNOWN_ERROR: 'UNKNOWN_ERROR',
  SUCCESS: 'SUCCESS',
} as const;
export type MantaPayEnableMessage = ValueOf<typeof MantaPayEnableMessage>;
