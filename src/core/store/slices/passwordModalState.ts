/*
 * Keeps whether the password modal is shown and, independently of that, the action that was
 * selected.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export interface PasswordModalState {
  isShowModal: boolean;
  selectedAction?: unknown;
}

const initialState: PasswordModalState = { isShowModal: false };

const passwordModalState = createSlice({
  name: 'passwordModalState',
  initialState,
  reducers: {
    // Hiding the modal with false leaves selectedAction as it was; sending updateSelectedAction
    // with undefined clears it.
    updatePasswordModalState: (state, { payload }: PayloadAction<boolean>) => {
      state.isShowModal = payload;
    },
    updateSelectedAction: (state, { payload }: PayloadAction<unknown>) => {
      state.selectedAction = payload;
    },
  },
});

export const { updatePasswordModalState, updateSelectedAction } = passwordModalState.actions;
export default passwordModalState.reducer;
