/*
 * Keeps the transaction history as one list, replaced whole by each update.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { TransactionHistoryItem } from '@/core/messages/records/history';

export interface TransactionHistoryState {
  historyList: TransactionHistoryItem[];
}

const initialState: TransactionHistoryState = { historyList: [] };

const transactionHistory = createSlice({
  name: 'transactionHistory',
  initialState,
  reducers: {
    // Nothing is appended: the payload must be the complete list, and an empty one clears the
    // history.
    update: (_state, { payload }: PayloadAction<TransactionHistoryItem[]>) => ({ historyList: payload }),
  },
});

export const { update } = transactionHistory.actions;
export default transactionHistory.reducer;
