/*
 * Keeps the lock, biometric and language settings of the device and changes them either all at
 * once or one field at a time. The reducers only store what they are given; acting on a value is
 * left to the readers of the state.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { LockTimeout } from '@/core/store/LockTimeout';

/** The settings of this device. */
export interface MobileSettingsState {
  /** Of earlier builds: one other than "en" moves to the engine's settings at the next start. */
  language: string;
  /**
   * Has no reducer of its own, so it changes only through update.
   */
  pinCodeEnabled: boolean;
  /** Biometric unlock of earlier builds. */
  faceIdEnabled: boolean;
  isUseBiometric: boolean;
  isPreventLock: boolean;
  timeAutoLock: LockTimeout;
}

const initialState: MobileSettingsState = {
  language: 'en',
  pinCodeEnabled: false,
  faceIdEnabled: false,
  isUseBiometric: true,
  isPreventLock: false,
  timeAutoLock: LockTimeout._15MINUTE,
};

const mobileSettings = createSlice({
  name: 'mobileSettings',
  initialState,
  reducers: {
    // Replaces and does not merge: a field left out of the payload would be gone from the state,
    // not back at its default.
    update: (_state, { payload }: PayloadAction<MobileSettingsState>) => ({ ...payload }),
    updateLanguage: (state, { payload }: PayloadAction<string>) => {
      state.language = payload;
    },
    updateFaceIdEnable: (state, { payload }: PayloadAction<boolean>) => {
      state.faceIdEnabled = payload;
    },
    updateUseBiometric: (state, { payload }: PayloadAction<boolean>) => {
      state.isUseBiometric = payload;
    },
    updateAutoLockTime: (state, { payload }: PayloadAction<LockTimeout>) => {
      state.timeAutoLock = payload;
    },
    updatePreventLock: (state, { payload }: PayloadAction<boolean>) => {
      state.isPreventLock = payload;
    },
  },
});

export const { update, updateLanguage, updateFaceIdEnable, updateUseBiometric, updateAutoLockTime, updatePreventLock } =
  mobileSettings.actions;
export default mobileSettings.reducer;
