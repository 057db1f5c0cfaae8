import { _isAssetFungibleToken } from '@/chain-registry/assets';
import { _isChainEvmCompatible, _isSubstrateChain } from '@/chain-registry/chains';
import { _isCustomChain } from '@/chain-registry/keys';
import {
  _ChainStatus,
  type AssetRegistry,
  type AssetSettingMap,
  type ChainAsset,
  type ChainInfo,
  type ChainInfoMap,
  type ChainStateMap,
} from '@/chain-registry/types';
import { isHalvernChain } from '@/core/chains/isHalvernChain';
import type { NetworkModes } from './useNetworkModes';

export interface ChainAssetOptions {
  /** Assets whose chain has such a part; with both, the chain must have both. */
  chainTypes?: readonly ('evm' | 'substrate')[];
  /** Assets that the user wants to see. */
  isActive?: boolean;
  /** Assets of chains that the user has switched on. */
  isActiveChain?: boolean;
  /** Assets of chains that are in operation. */
  isAvailableChain?: boolean;
  /** No NFT collections. */
  isFungible?: boolean;
}

export interface RegistryRecords {
  chainInfoMap: ChainInfoMap;
  chainStateMap: ChainStateMap;
  assetRegistry: AssetRegistry;
  assetSettingMap: AssetSettingMap;
}

const ETHEREUM_SYMBOLS = ['ETH', 'USDC', 'USDT', 'ORVAerc20'];

const isAvailable = (chain: ChainInfo | undefined) => chain?.chainStatus === _ChainStatus.ACTIVE;

const hasPart = (chain: ChainInfo | undefined, type: 'evm' | 'substrate') =>
  chain !== undefined && isAvailable(chain) && (type === 'evm' ? _isChainEvmCompatible : _isSubstrateChain)(chain);

/** The few assets that this build shows, of the many that the engine knows. */
function isWhitelisted({ originChain, slug, symbol }: ChainAsset, modes: NetworkModes): boolean {
  const [bitcoinChain, bitcoinSlug] =
    modes.btc === 'mainnet' ? ['bitcoin', 'bitcoin-NATIVE-BTC'] : ['btc_test', 'btc_test-NATIVE-tBTC'];
  const ethereumChain = modes.eth === 'mainnet' ? 'ethereum' : 'sepolia_ethereum';
  return (
    isHalvernChain(originChain) ||
    // Whoever offers a network chooses its name.
    (slug.includes('halvern') && !_isCustomChain(originChain)) ||
    (originChain === bitcoinChain && slug === bitcoinSlug) ||
    (originChain === ethereumChain && ETHEREUM_SYMBOLS.includes(symbol))
  );
}

/** The whitelisted assets that the options leave, in the registry's order. */
export function getChainAssets(
  { chainInfoMap, chainStateMap, assetRegistry, assetSettingMap }: RegistryRecords,
  modes: NetworkModes,
  {
    chainTypes = [],
    isActive = false,
    isActiveChain = false,
    isAvailableChain = true,
    isFungible = true,
  }: ChainAssetOptions,
): ChainAsset[] {
  return Object.values(assetRegistry).filter((asset) => {
    const { originChain, slug } = asset;
    const chain = chainInfoMap[originChain];
    const isHalvern = isHalvernChain(originChain);
    return (
      isWhitelisted(asset, modes) &&
      (!isFungible || _isAssetFungibleToken(asset)) &&
      (!isAvailableChain || isHalvern || isAvailable(chain)) &&
      (!isActiveChain || isHalvern || chainStateMap[originChain]?.active === true) &&
      (!isActive || assetSettingMap[slug]?.visible === true) &&
      chainTypes.every((type) => hasPart(chain, type))
    );
  });
}

export const getAvailableChains = (chainInfoMap: ChainInfoMap): string[] =>
  Object.keys(chainInfoMap).filter((slug) => isAvailable(chainInfoMap[slug]));

export const getEvmChains = (chainInfoMap: ChainInfoMap): string[] =>
  Object.keys(chainInfoMap).filter((slug) => hasPart(chainInfoMap[slug], 'evm'));
