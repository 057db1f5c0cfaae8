import { _getChainNativeTokenBasicInfo, _getChainNativeTokenSlug } from '@/chain-registry/chains';
import { _AssetType, type AssetRegistry, type ChainInfo } from '@/chain-registry/types';

/** Bitcoin chains don't name their token: it is looked up among the assets. "" when there is none. */
export function getNativeTokenSlug(chain: ChainInfo, assetRegistry: AssetRegistry): string {
  if (_getChainNativeTokenBasicInfo(chain).symbol) return _getChainNativeTokenSlug(chain);
  const isNative = ({ assetType, originChain }: AssetRegistry[string]) =>
    assetType === _AssetType.NATIVE && originChain === chain.slug;
  return Object.values(assetRegistry).find(isNative)?.slug ?? '';
}
