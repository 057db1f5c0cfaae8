/*
 * Mirrors which background services of the engine are running, with every flag false until the
 * first report comes in. It keeps no status of its own, so "not running" and "not reported yet"
 * look the same.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** Which of the engine's background services run. */
export interface ActiveServices {
  cron: Record<'price' | 'nft' | 'staking' | 'history' | 'recoverApi' | 'checkApiStatus', boolean>;
  subscription: Record<'chainRegistry' | 'balance' | 'crowdloan' | 'staking', boolean>;
}

export interface BackgroundServiceState {
  activeState: ActiveServices;
}

const initialState: BackgroundServiceState = {
  activeState: {
    cron: { price: false, nft: false, staking: false, history: false, recoverApi: false, checkApiStatus: false },
    subscription: { chainRegistry: false, balance: false, crowdloan: false, staking: false },
  },
};

const backgroundService = createSlice({
  name: 'backgroundService',
  initialState,
  reducers: {
    // Replaces both groups at once, so the payload must carry every flag and not just the changed
    // ones.
    updateActiveState: (state, { payload }: PayloadAction<ActiveServices>) => {
      state.activeState = payload;
    },
  },
});

export const { updateActiveState } = backgroundService.actions;
export default backgroundService.reducer;
