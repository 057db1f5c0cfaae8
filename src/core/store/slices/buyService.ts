/*
 * Mirrors the tokens that can be bought and the services that sell them. The two maps arrive by
 * separate actions, each replacing its map as a whole.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { BuyService, BuyableToken } from '@/core/messages/records/chains';
import { StoreStatus } from '@/core/store/StoreStatus';
import { fieldReplacer } from './fieldReplacer';

export interface BuyServiceState {
  /** By asset slug. */
  tokens: Record<string, BuyableToken>;
  /** By service key. */
  services: Record<string, BuyService>;
  /**
   * READY after the first of the two maps, so a reader of both must allow for the other being
   * empty.
   */
  storeStatus: StoreStatus;
}

const initialState: BuyServiceState = {
  tokens: {},
  services: {},
  storeStatus: StoreStatus.INIT,
};

const replace = fieldReplacer<BuyServiceState>();

const buyService = createSlice({
  name: 'buyService',
  initialState,
  reducers: {
    updateBuyTokens: replace('tokens'),
    updateBuyServices: replace('services'),
  },
});

export const { updateBuyTokens, updateBuyServices } = buyService.actions;
export default buyService.reducer;
