/*
 * Holds a map of chains that is itself the whole state, without a status beside it.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ChainInfoMap } from '@/chain-registry/types';

/** Nothing fills this slice today: chains are read from `chainStore`. */
export type ChainInfoMapState = ChainInfoMap;

const initialState: ChainInfoMapState = {};

const chainInfoMap = createSlice({
  name: 'chainInfoMap',
  initialState,
  reducers: {
    // The payload is returned as the new state, so chains missing from it are dropped, not merged.
    updateChainInfoMap: (_state, { payload }: PayloadAction<ChainInfoMap>) => payload,
  },
});

export const { updateChainInfoMap } = chainInfoMap.actions;
export default chainInfoMap.reducer;
