import { ownValue } from '@/base/ownValue';
import { _getMultiChainAsset, _isAssetFungibleToken } from '@/chain-registry/assets';
import type { AssetRegistry, ChainInfoMap } from '@/chain-registry/types';
import { getChainKind, type AddressKind } from '@/core/chains/addressKind';

/** The kind of account that can hold the token, or the tokens of the group; "ALL" for several kinds or none. */
export function getAccountTypeByTokenGroup(
  tokenGroupSlug: string,
  assetRegistry: AssetRegistry,
  chainInfoMap: ChainInfoMap,
): AddressKind | 'ALL' {
  const singleAsset = ownValue(assetRegistry, tokenGroupSlug);
  const assets = singleAsset
    ? [singleAsset]
    : Object.values(assetRegistry).filter(
        (asset) => _isAssetFungibleToken(asset) && _getMultiChainAsset(asset) === tokenGroupSlug,
      );
  const chains = assets.flatMap(({ originChain }) => ownValue(chainInfoMap, originChain) ?? []);
  const [kind, ...otherKinds] = new Set(chains.map(getChainKind));
  return kind && otherKinds.length === 0 ? kind : 'ALL';
}
