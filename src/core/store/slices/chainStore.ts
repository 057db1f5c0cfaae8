/*
 * Mirrors what the engine knows about chains in three maps that share their keys. Each action
 * replaces one map and leaves the other two untouched, so readers of those need not draw again
 * when, say, only the statuses change.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { ChainInfoMap, ChainStateMap, ChainStatusMap } from '@/chain-registry/types';
import { StoreStatus } from '@/core/store/StoreStatus';
import { fieldReplacer } from './fieldReplacer';

/** Chains by slug. */
export interface ChainStoreState {
  chainInfoMap: ChainInfoMap;
  chainStateMap: ChainStateMap;
  chainStatusMap: ChainStatusMap;
  /**
   * READY after the first map; a slug found in one map may still be missing from the others.
   */
  storeStatus: StoreStatus;
}

const initialState: ChainStoreState = {
  chainInfoMap: {},
  chainStateMap: {},
  chainStatusMap: {},
  storeStatus: StoreStatus.INIT,
};

const replace = fieldReplacer<ChainStoreState>();

const chainStore = createSlice({
  name: 'chainStore',
  initialState,
  reducers: {
    updateChainInfoMap: replace('chainInfoMap'),
    updateChainStateMap: replace('chainStateMap'),
    updateChainStatusMap: replace('chainStatusMap'),
  },
});

export const { updateChainInfoMap, updateChainStateMap, updateChainStatusMap } = chainStore.actions;
export default chainStore.reducer;
