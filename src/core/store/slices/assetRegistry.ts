/*
 * Mirrors four maps about assets. Each action replaces one map as a whole and marks the slice
 * ready, so an entry that is missing from the payload is gone afterwards.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { AssetRefMap, AssetRegistry, AssetSettingMap, MultiChainAssetMap } from '@/chain-registry/types';
import { StoreStatus } from '@/core/store/StoreStatus';
import { fieldReplacer } from './fieldReplacer';

export interface AssetRegistryState {
  /** By asset slug. */
  assetRegistry: AssetRegistry;
  multiChainAssetMap: MultiChainAssetMap;
  /** By asset slug. */
  assetSettingMap: AssetSettingMap;
  xcmRefMap: AssetRefMap;
  /**
   * READY says that at least one map has arrived, not all four: after `updateAssetRegistry` alone,
   * `assetSettingMap` may still be empty.
   */
  storeStatus: StoreStatus;
}

const initialState: AssetRegistryState = {
  assetRegistry: {},
  multiChainAssetMap: {},
  assetSettingMap: {},
  xcmRefMap: {},
  storeStatus: StoreStatus.INIT,
};

const replace = fieldReplacer<AssetRegistryState>();

const assetRegistry = createSlice({
  name: 'assetRegistry',
  initialState,
  reducers: {
    updateAssetRegistry: replace('assetRegistry'),
    updateMultiChainAssetMap: replace('multiChainAssetMap'),
    updateAssetSettingMap: replace('assetSettingMap'),
    updateXcmRefMap: replace('xcmRefMap'),
  },
});

export const { updateAssetRegistry, updateMultiChainAssetMap, updateAssetSettingMap, updateXcmRefMap } =
  assetRegistry.actions;
export default assetRegistry.reducer;
