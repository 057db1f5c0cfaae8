import type { AssetRegistry, ChainAsset } from '@/chain-registry/types';
import { useAppSelector } from '@/core/store/store';
import { type ChainAssetOptions, getAvailableChains, getChainAssets, getEvmChains } from './chainAssets';
import { useNetworkModes } from './useNetworkModes';

export interface ChainAssets {
  chainAssets: ChainAsset[];
  /** The same assets by slug. */
  chainAssetRegistry: AssetRegistry;
  /** Slugs of the chains in operation; the whitelist doesn't limit them. */
  availableChains: string[];
  evmChains: string[];
}

/** The assets of this build: every token list takes them from here, and none from the registry. */
export function useChainAssets(options: ChainAssetOptions = {}): ChainAssets {
  const { chainInfoMap, chainStateMap } = useAppSelector((state) => state.chainStore);
  const { assetRegistry, assetSettingMap } = useAppSelector((state) => state.assetRegistry);
  const modes = useNetworkModes();

  const chainAssets = getChainAssets({ chainInfoMap, chainStateMap, assetRegistry, assetSettingMap }, modes, options);
  return {
    chainAssets,
    chainAssetRegistry: Object.fromEntries(chainAssets.map((asset) => [asset.slug, asset])),
    availableChains: getAvailableChains(chainInfoMap),
    evmChains: getEvmChains(chainInfoMap),
  };
}
