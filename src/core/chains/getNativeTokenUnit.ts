import { ownValue } from '@/base/ownValue';
import { _getAssetDecimals, _getAssetSymbol } from '@/chain-registry/assets';
import { _getChainNativeTokenBasicInfo } from '@/chain-registry/chains';
import type { AssetRegistry, ChainAsset, ChainInfo } from '@/chain-registry/types';
import { getNativeTokenSlug } from './getNativeTokenSlug';

/** What a token's amounts are shown with. */
export interface TokenUnit {
  symbol: string;
  decimals: number;
}

/** "" and 0 for an unknown token. */
export const getTokenUnit = (asset: ChainAsset | undefined): TokenUnit => ({
  symbol: _getAssetSymbol(asset),
  decimals: Math.max(_getAssetDecimals(asset), 0),
});

/** A Bitcoin chain doesn't name its coin: it is looked up among the assets. */
export function getNativeTokenUnit(chain: ChainInfo | undefined, assetRegistry: AssetRegistry): TokenUnit {
  const { symbol, decimals } = _getChainNativeTokenBasicInfo(chain);
  if (symbol || !chain) return { symbol, decimals: Math.max(decimals, 0) };
  return getTokenUnit(ownValue(assetRegistry, getNativeTokenSlug(chain, assetRegistry)));
}
