/*
 * Brings the engine's chain and asset data into the chainStore, assetRegistry and logoMaps slices.
 * Each feed joins an engine message to an update function, and makeFeed passes both the first
 * answer and later pushes to it. Most updates dispatch directly through updater; the state and
 * status maps are checked first, and the logos go through addLazy.
 */
import { addLazy } from '@/base/addLazy';
import { isEmptyObject } from '@/base/isEmptyObject';
import type { ChainStateMap, ChainStatusMap } from '@/chain-registry/types';
import type { LogoMap } from '@/core/messages/records/chains';
import * as assetRegistry from '@/core/store/slices/assetRegistry';
import * as chainStore from '@/core/store/slices/chainStore';
import * as logoMaps from '@/core/store/slices/logoMaps';
import { dispatch } from '@/core/store/store';
import { updater } from '@/core/store/updater';
import { makeFeed } from './makeFeed';

// An empty state or status map says that the engine doesn't know yet: the old one stays.
export function updateChainStateMap(map: ChainStateMap | undefined): void {
  // Written out instead of using updater, because undefined and {} must not reach the slice.
  if (map && !isEmptyObject(map)) dispatch(chainStore.updateChainStateMap(map));
}
export const subscribeChainStateMap = makeFeed(
  'subscribeChainStateMap',
  'chainStore',
  'pri(chainService.subscribeChainStateMap)',
  updateChainStateMap,
);

export function updateChainStatusMap(map: ChainStatusMap | undefined): void {
  if (map && !isEmptyObject(map)) dispatch(chainStore.updateChainStatusMap(map));
}
/**
 * Three feeds fill chainStore, so awaitStores(['chainStore']) resolves after state, status and
 * info have all answered. An empty answer counts as an answer too, though it leaves the slice
 * unchanged.
 */
export const subscribeChainStatusMap = makeFeed(
  'subscribeChainStatusMap',
  'chainStore',
  'pri(chainService.subscribeChainStatusMap)',
  updateChainStatusMap,
);

export const updateChainInfoMap = updater(chainStore.updateChainInfoMap);
export const subscribeChainInfoMap = makeFeed(
  'subscribeChainInfoMap',
  'chainStore',
  'pri(chainService.subscribeChainInfoMap)',
  updateChainInfoMap,
);

export const updateAssetRegistry = updater(assetRegistry.updateAssetRegistry);
export const subscribeAssetRegistry = makeFeed(
  'subscribeAssetRegistry',
  'assetRegistry',
  'pri(chainService.subscribeAssetRegistry)',
  updateAssetRegistry,
);

/**
 * Shares the assetRegistry slice with the registry, the asset settings and the XCM references; a
 * screen that waits for this slice waits for all four feeds.
 */
export const updateMultiChainAssetRegistry = updater(assetRegistry.updateMultiChainAssetMap);
export const subscribeMultiChainAssetMap = makeFeed(
  'subscribeMultiChainAssetMap',
  'assetRegistry',
  'pri(chainService.subscribeMultiChainAssetMap)',
  updateMultiChainAssetRegistry,
);

export const updateAssetSettingMap = updater(assetRegistry.updateAssetSettingMap);
export const subscribeAssetSettings = makeFeed(
  'subscribeAssetSettings',
  'assetRegistry',
  'pri(assetSetting.getSubscription)',
  updateAssetSettingMap,
);

export const updateXcmRefMap = updater(assetRegistry.updateXcmRefMap);
export const subscribeXcmRefMap = makeFeed(
  'subscribeXcmRefMap',
  'assetRegistry',
  'pri(chainService.subscribeXcmRefMap)',
  updateXcmRefMap,
);

/**
 * Has a key of its own in addLazy, apart from the asset logos, so that a waiting update of one map
 * isn't replaced by the other.
 */
export const updateChainLogoMaps = (logos: LogoMap): void =>
  addLazy('updateChainLogoMaps', () => dispatch(logoMaps.updateChainLogoMaps(logos)), 100, 300, false);
export const getChainLogoMaps = makeFeed(
  'getChainLogoMaps',
  'logoMaps',
  'pri(settings.logo.chains.subscribe)',
  updateChainLogoMaps,
);

export const updateAssetLogoMaps = (logos: LogoMap): void =>
  addLazy('updateAssetLogoMaps', () => dispatch(logoMaps.updateAssetLogoMaps(logos)), 100, 300, false);
/**
 * A subscription like the others in spite of its name: makeFeed hands over the first answer and
 * each later push.
 */
export const getAssetsLogoMaps = makeFeed(
  'getAssetsLogoMaps',
  'logoMaps',
  'pri(settings.logo.assets.subscribe)',
  updateAssetLogoMaps,
);
