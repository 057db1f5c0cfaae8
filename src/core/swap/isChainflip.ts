import { SwapProviderId } from '@/base/enums/swap';
import type { SwapQuote } from '@/core/messages/records/swap';

/** Chainflip pays the quoted price or pays back: there is no slippage. */
export const isChainflip = ({ provider: { id } }: Pick<SwapQuote, 'provider'>): boolean =>
  id === SwapProviderId.CHAIN_FLIP_MAINNET || id === SwapProviderId.CHAIN_FLIP_TESTNET;
