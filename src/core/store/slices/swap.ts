/*
 * Keeps the list of swap pairs with a storeStatus, which starts at INIT beside an empty list.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { SwapPair } from '@/core/messages/records/swap';
import { StoreStatus } from '@/core/store/StoreStatus';
import { fieldReplacer } from './fieldReplacer';

export interface SwapState {
  swapPairs: SwapPair[];
  storeStatus: StoreStatus;
}

const initialState: SwapState = {
  swapPairs: [],
  storeStatus: StoreStatus.INIT,
};

/**
 * Gives the reducer for a named field, here used for the pairs alone.
 */
const replace = fieldReplacer<SwapState>();

const swap = createSlice({
  name: 'swap',
  initialState,
  reducers: {
    updateSwapPairs: replace('swapPairs'),
  },
});

export const { updateSwapPairs } = swap.actions;
export default swap.reducer;
