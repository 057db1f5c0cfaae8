/*
 * Keeps the latest prices together with the currency they are in, and takes a new answer either
 * whole or not at all.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isEmptyObject } from '@/base/isEmptyObject';
import type { PriceData } from '@/core/messages/records/prices';

export type PriceState = PriceData;

const initialState: PriceState = {
  currencyData: { label: 'United States Dollar', symbol: 'USD', isPrefix: false },
  currency: 'USD',
  priceMap: {},
  price24hMap: {},
  exchangeRateMap: {},
  ready: false,
};

/**
 * Nothing is merged: over prices in EUR, a payload with currency USD and an empty priceMap changes
 * neither currency nor ready.
 */
const price = createSlice({
  name: 'price',
  initialState,
  reducers: {
    /** An answer without prices leaves the old ones, in their currency. */
    updatePrice: (state, { payload }: PayloadAction<PriceData>) =>
      payload.priceMap && !isEmptyObject(payload.priceMap) ? payload : state,
  },
});

export const { updatePrice } = price.actions;
export default price.reducer;
