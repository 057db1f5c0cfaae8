/*
 * Holds two switches that begin anew at every start. `updateLockState` sets its switch to the
 * given value, while `toggleConfirmationDisplayState` flips the other, so dispatching it twice
 * brings back the first value.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export interface AppState {
  /** The screens are locked behind the unlock screen. */
  isLocked: boolean;
  isDisplayConfirmation: boolean;
}

const initialState: AppState = { isLocked: false, isDisplayConfirmation: true };

const appState = createSlice({
  name: 'appState',
  initialState,
  reducers: {
    updateLockState: (state, { payload }: PayloadAction<boolean>) => {
      state.isLocked = payload;
    },
    toggleConfirmationDisplayState: (state) => {
      state.isDisplayConfirmation = !state.isDisplayConfirmation;
    },
  },
});

export const { updateLockState, toggleConfirmationDisplayState } = appState.actions;
export default appState.reducer;
