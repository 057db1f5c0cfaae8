/*
 * Keeps the WalletConnect sessions as a map, so that one can be looked up by its topic without a
 * search, along with a storeStatus.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { WalletConnectSessionRecord } from '@/core/messages/records/walletConnect';
import { StoreStatus } from '@/core/store/StoreStatus';
import { fieldReplacer } from './fieldReplacer';

export interface WalletConnectState {
  /** By topic. */
  sessions: Record<string, WalletConnectSessionRecord>;
  storeStatus: StoreStatus;
}

const initialState: WalletConnectState = {
  sessions: {},
  storeStatus: StoreStatus.INIT,
};

/**
 * Bound to this state's type; the call below names the field whose reducer it builds.
 */
const replace = fieldReplacer<WalletConnectState>();

const walletConnect = createSlice({
  name: 'walletConnect',
  initialState,
  reducers: {
    updateSessions: replace('sessions'),
  },
});

export const { updateSessions } = walletConnect.actions;
export default walletConnect.reducer;
