/** The built-in tables and the well-known keys. Inside the registry nothing imports this file. */
export { AssetRefMap, ChainAssetMap, ChainInfoMap, MultiChainAssetMap } from './tables';
export { AssetLogoMap, ChainLogoMap } from './logos';
export { _DEFAULT_CHAINS, COMMON_ASSETS, COMMON_CHAIN_SLUGS } from './wellKnown';
