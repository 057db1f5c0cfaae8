import { ownValue } from '@/base/ownValue';
import { _isAssetFungibleToken } from '@/chain-registry/assets';
import type { AssetSettingMap, ChainAsset, ChainStateMap } from '@/chain-registry/types';

/** Whether lists may show the token: the user wants to see it, and it is no NFT collection. */
export const isTokenAvailable = (
  asset: ChainAsset,
  assetSettingMap: AssetSettingMap,
  chainStateMap: ChainStateMap,
  needsActiveChain: boolean,
  chainSlug?: string,
): boolean =>
  ownValue(assetSettingMap, asset.slug)?.visible === true &&
  _isAssetFungibleToken(asset) &&
  (!chainSlug || asset.originChain === chainSlug) &&
  (!needsActiveChain || ownValue(chainStateMap, asset.originChain)?.active === true);
