/*
 * Collects validators and nomination pools chain by chain as they are loaded. An action replaces
 * the list of its own chain and leaves those of other chains alone, so the maps grow with the
 * chains asked for.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { NominationPoolInfo, ValidatorInfo } from '@/core/messages/records/earning';
import { StoreStatus } from '@/core/store/StoreStatus';

export interface BondingState {
  /** By chain slug, as is the next one. */
  validatorInfoMap: Record<string, ValidatorInfo[]>;
  nominationPoolInfoMap: Record<string, NominationPoolInfo[]>;
  /**
   * Absent until the first list arrives. READY doesn't speak for a given chain: look for its slug
   * in the map, where an empty list means loaded without results.
   */
  storeStatus?: StoreStatus;
}

const initialState: BondingState = { validatorInfoMap: {}, nominationPoolInfoMap: {} };

const bonding = createSlice({
  name: 'bonding',
  initialState,
  reducers: {
    updateChainValidators: (state, { payload }: PayloadAction<{ chain: string; validators: ValidatorInfo[] }>) => {
      state.validatorInfoMap[payload.chain] = payload.validators;
      state.storeStatus = StoreStatus.READY;
    },
    updateNominationPools: (state, { payload }: PayloadAction<{ chain: string; pools: NominationPoolInfo[] }>) => {
      state.nominationPoolInfoMap[payload.chain] = payload.pools;
      state.storeStatus = StoreStatus.READY;
    },
  },
});

export const { updateChainValidators, updateNominationPools } = bonding.actions;
export default bonding.reducer;
