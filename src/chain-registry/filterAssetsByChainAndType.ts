import type { AssetRegistry, ChainAsset } from './types';

/** One chain's tokens of these types, by slug. */
export const filterAssetsByChainAndType = (
  assets: AssetRegistry,
  chain: string,
  assetTypes: ChainAsset['assetType'][],
): AssetRegistry =>
  Object.fromEntries(
    Object.entries(assets).filter(([, asset]) => asset.originChain === chain && assetTypes.includes(asset.assetType)),
  );
