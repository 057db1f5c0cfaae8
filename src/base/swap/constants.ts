import { SwapProviderId, SwapStepType } from '@/base/enums/swap';

/** For how long a quote holds, in ms. */
export const SWAP_QUOTE_TIMEOUT_MAP = {
  default: 30_000,
  [SwapProviderId.CHAIN_FLIP_TESTNET]: 30_000,
  [SwapProviderId.CHAIN_FLIP_MAINNET]: 30_000,
};

/** The filling of the form, which every process begins with. */
export const DEFAULT_SWAP_FIRST_STEP = { id: 0, name: 'Fill information', type: SwapStepType.DEFAULT };

/** That of a step that costs nothing. */
export const MOCK_SWAP_FEE = { feeComponent: [], defaultFeeToken: '', feeOptions: [] };
