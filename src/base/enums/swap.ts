/*
 * Names the errors, steps, providers and fees of token swaps. Each constant object has a type of
 * the same name made from its values, and a list at the end names the supported providers.
 */
import type { ValueOf } from '@/base/ValueOf';

export const SwapErrorType = {
  ERROR_FETCHING_QUOTE: 'ERROR_FETCHING_QUOTE',
  NOT_MEET_MIN_SWAP: 'NOT_MEET_MIN_SWAP',
  UNKNOWN: 'UNKNOWN',
  ASSET_NOT_SUPPORTED: 'ASSET_NOT_SUPPORTED',
  QUOTE_TIMEOUT: 'QUOTE_TIMEOUT',
  INVALID_RECIPIENT: 'INVALID_RECIPIENT',
  SWAP_EXCEED_ALLOWANCE: 'SWAP_EXCEED_ALLOWANCE',
  SWAP_NOT_ENOUGH_BALANCE: 'SWAP_NOT_ENOUGH_BALANCE',
  NOT_ENOUGH_LIQUIDITY: 'NOT_ENOUGH_LIQUIDITY',
  AMOUNT_CANNOT_BE_ZERO: 'AMOUNT_CANNOT_BE_ZERO',
} as const;
export type SwapErrorType = ValueOf<typeof SwapErrorType>;

/**
 * DEFAULT, TOKEN_APPROVAL and XCM have the same texts as in `YieldStepType`, so the text alone
 * doesn't tell a swap step from an earning step.
 */
export const SwapStepType = {
  DEFAULT: 'DEFAULT',
  TOKEN_APPROVAL: 'TOKEN_APPROVAL',
  SET_FEE_TOKEN: 'SET_FEE_TOKEN',
  SWAP: 'SWAP',
  XCM: 'XCM',
} as const;
export type SwapStepType = ValueOf<typeof SwapStepType>;

export const SwapProviderId = {
  CHAIN_FLIP_TESTNET: 'CHAIN_FLIP_TESTNET',
  CHAIN_FLIP_MAINNET: 'CHAIN_FLIP_MAINNET',
  HYDRADX_MAINNET: 'HYDRADX_MAINNET',
  HYDRADX_TESTNET: 'HYDRADX_TESTNET',
} as const;
export type SwapProviderId = ValueOf<typeof SwapProviderId>;

export const SwapFeeType = {
  PLATFORM_FEE: 'PLATFORM_FEE',
  NETWORK_FEE: 'NETWORK_FEE',
  WALLET_FEE: 'WALLET_FEE',
} as const;
export type SwapFeeType = ValueOf<typeof SwapFeeType>;

/**
 * Kept by hand: a provider added to `SwapProviderId` is not supported until it is listed here too.
 */
export const _SUPPORTED_SWAP_PROVIDERS: readonly SwapProviderId[] = [
  SwapProviderId.CHAIN_FLIP_TESTNET,
  SwapProviderId.CHAIN_FLIP_MAINNET,
  SwapProviderId.HYDRADX_MAINNET,
  SwapProviderId.HYDRADX_TESTNET,
];
