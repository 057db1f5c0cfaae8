import type { ChainAsset } from '@/chain-registry/types';
import type { SwapPair } from '@/core/messages/records/swap';

/** The same token on another chain, from where a swap can first bring it in. */
export const getSwapAlternativeAsset = (pair: SwapPair | undefined): string | undefined =>
  pair?.metadata?.alternativeAsset;

/** The token that a swap takes in place of this one. */
export const getSwapAltToken = ({ metadata }: Pick<ChainAsset, 'metadata'>): string | undefined =>
  metadata?.alternativeSwapAsset;
