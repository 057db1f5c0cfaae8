import { _parseAssetRefKey } from '@/chain-registry/keys';
import { type AssetRefMap, _AssetRefPath } from '@/chain-registry/types';
import type { SwapPair } from '@/core/messages/records/swap';
import type { NetworkMaps } from '../chains/networkMaps';
import type { SwapProvider } from './provider';

/**
 * The same token on another chain, from where it can be brought in. The lists name some that are other tokens, and the
 * app would wait for their chains.
 */
function findAlternative({ assetRegistry }: NetworkMaps, from: string, alternative?: string): string | undefined {
  const group = assetRegistry[from]?.multiChainAsset;
  return alternative && group && assetRegistry[alternative]?.multiChainAsset === group ? alternative : undefined;
}

/** The listed pairs that somebody swaps, each direction one of its own. */
export const findPairs = (
  references: AssetRefMap,
  maps: NetworkMaps,
  providers: readonly Pick<SwapProvider, 'serves'>[],
): SwapPair[] =>
  Object.values(references).flatMap(({ srcAsset, destAsset, path, metadata }) => {
    const [from, to] = [maps.assetRegistry[srcAsset], maps.assetRegistry[destAsset]];
    if (path !== _AssetRefPath.SWAP || !from || !to || !providers.some(({ serves }) => serves(from, to))) return [];
    const alternativeAsset = findAlternative(maps, srcAsset, metadata?.alternativeAsset);
    return [
      {
        slug: _parseAssetRefKey(srcAsset, destAsset),
        from: srcAsset,
        to: destAsset,
        ...(alternativeAsset && { metadata: { alternativeAsset } }),
      },
    ];
  });
