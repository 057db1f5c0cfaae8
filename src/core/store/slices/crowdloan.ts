/*
 * Mirrors the crowdloans as one map, which `update` replaces as a whole while marking the slice
 * ready. The values are `unknown`, so a reader must check their shape before use.
 */
import { createSlice } from '@reduxjs/toolkit';
import { StoreStatus } from '@/core/store/StoreStatus';
import { fieldReplacer } from './fieldReplacer';

export interface CrowdloanState {
  crowdloanMap: Record<string, unknown>;
  storeStatus: StoreStatus;
}

const initialState: CrowdloanState = {
  crowdloanMap: {},
  storeStatus: StoreStatus.INIT,
};

const replace = fieldReplacer<CrowdloanState>();

const crowdloan = createSlice({
  name: 'crowdloan',
  initialState,
  reducers: {
    update: replace('crowdloanMap'),
  },
});

export const { update } = crowdloan.actions;
export default crowdloan.reducer;
