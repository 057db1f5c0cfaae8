import { SwapProviderId, SwapStepType } from '@/base/enums/swap';

/** How long a quote is valid, in ms. */
export const SWAP_QUOTE_TIMEOUT_MAP = {
  default: 30_000,
  [SwapProviderId.CHAIN_FLIP_TESTNET]: 30_000,
  [SwapProviderId.CHAIN_FLIP_MAINNET]: 30_000,
};

/** Filling in the form, the first step of every process. */
export const DEFAULT_SWAP_FIRST_STEP = { id: 0, name: 'Fill information', type: SwapStepType.DEFAULT };

/** The fee of a step that costs nothing. */
export const MOCK_SWAP_FEE = { feeComponent: [], defaultFeeToken: '', feeOptions: [] };
