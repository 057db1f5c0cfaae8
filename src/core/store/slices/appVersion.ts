/*
 * Holds one build number, which `setBuildNumber` replaces without comparing it to the old one, so
 * a lower number is taken as well.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export interface AppVersionState {
  /** Kept by earlier builds, and 1 otherwise. */
  buildNumber: number;
}

const initialState: AppVersionState = { buildNumber: 1 };

const appVersion = createSlice({
  name: 'appVersion',
  initialState,
  reducers: {
    setBuildNumber: (state, { payload }: PayloadAction<number>) => {
      state.buildNumber = payload;
    },
  },
});

export const { setBuildNumber } = appVersion.actions;
export default appVersion.reducer;
