/*
 * Keeps the list of missions together with a status that tells whether the list has been filled
 * yet.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { MissionPoolInfo } from '@/core/store/records/missions';
import { StoreStatus } from '@/core/store/StoreStatus';

export interface MissionPoolState {
  missions: MissionPoolInfo[];
  storeStatus: StoreStatus;
}

const initialState: MissionPoolState = { missions: [], storeStatus: StoreStatus.INIT };

const missionPool = createSlice({
  name: 'missionPool',
  initialState,
  reducers: {
    // The old state is dropped whole. The payload is spread last, so a storeStatus sent along with
    // the missions wins over READY.
    update: (_state, { payload }: PayloadAction<Pick<MissionPoolState, 'missions'> & Partial<MissionPoolState>>) => ({
      storeStatus: StoreStatus.READY,
      ...payload,
    }),
  },
});

export const { update } = missionPool.actions;
export default missionPool.reducer;
