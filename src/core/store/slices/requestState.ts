/*
 * Gathers the requests that wait for an answer, one map for each kind, and derives a count and two
 * flags from them. The reducers for these kinds hand their maps to one shared function, which
 * stores them, counts again over the whole state and notes which group has reported. The groups
 * may report in whatever order; the last one turns the status to READY. The wallet's own
 * transactions bypass that function, so they affect neither the count nor the status.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  CONFIRMATIONS_FIELDS,
  emptyConfirmations,
  type BitcoinConfirmationQueues,
  type ConfirmationQueues,
  type QueuesOf,
} from '@/core/messages/records/confirmationKinds';
import type { ConfirmationKind } from '@/core/messages/records/confirmations';
import type { InternalTransactionMap } from '@/core/messages/records/transactions';
import { StoreStatus } from '@/core/store/StoreStatus';

/** The requests that wait for the user, by kind and id. */
export type ConfirmationMaps = QueuesOf<ConfirmationKind>;

export interface RequestState extends ConfirmationMaps {
  /** The wallet's own transactions, by the id of their confirmation; no kind of confirmation. */
  transactionRequest: InternalTransactionMap;
  storeStatus: StoreStatus;
  hasConfirmations: boolean;
  /** One of them was raised by the wallet itself. */
  hasInternalConfirmations: boolean;
  numberOfConfirmations: number;
}

const initialState: RequestState = {
  ...emptyConfirmations,
  transactionRequest: {},
  storeStatus: StoreStatus.INIT,
  hasConfirmations: false,
  hasInternalConfirmations: false,
  numberOfConfirmations: 0,
};

/** The engine reports in four groups. The slice is ready once each has reported, for as long as the app runs. */
const silentGroups = new Set(['authorisations', 'metadata', 'signing', 'confirmations']);

/**
 * Changes the Immer draft in place and returns nothing, which tells Immer to keep the draft. The
 * reducers below pass that on.
 */
function update(state: RequestState, maps: Partial<ConfirmationMaps>, group: string): void {
  // Swaps whole maps: an empty map for a kind removes its requests, while kinds missing from the
  // payload keep theirs.
  Object.assign(state, maps);
  // Has to follow the assignment, as it counts the state and not the payload: two authorize
  // requests, then one EVM signature, make 3.
  const requests = CONFIRMATIONS_FIELDS.flatMap((kind): object[] => Object.values(state[kind]));
  state.numberOfConfirmations = requests.length;
  state.hasConfirmations = requests.length > 0;
  // Not each kind of request carries the flag, hence the check with "in" first.
  state.hasInternalConfirmations = requests.some((request) => 'isInternal' in request && request.isInternal);
  // An empty report counts too, and deleting a name a second time changes nothing.
  silentGroups.delete(group);
  if (silentGroups.size === 0) state.storeStatus = StoreStatus.READY;
}

const requestState = createSlice({
  name: 'requestState',
  initialState,
  reducers: {
    updateAuthorizeRequests: (state, { payload }: PayloadAction<ConfirmationMaps['authorizeRequest']>) =>
      update(state, { authorizeRequest: payload }, 'authorisations'),
    updateMetadataRequests: (state, { payload }: PayloadAction<ConfirmationMaps['metadataRequest']>) =>
      update(state, { metadataRequest: payload }, 'metadata'),
    updateSigningRequests: (state, { payload }: PayloadAction<ConfirmationMaps['signingRequest']>) =>
      update(state, { signingRequest: payload }, 'signing'),
    updateConfirmationRequests: (state, { payload }: PayloadAction<Partial<ConfirmationQueues>>) =>
      update(state, payload, 'confirmations'),
    // Shares its group with two other reducers, so the first of the three to run marks the group
    // as heard.
    updateConfirmationRequestsBitcoin: (state, { payload }: PayloadAction<Partial<BitcoinConfirmationQueues>>) =>
      update(state, payload, 'confirmations'),
    updateConnectWCRequests: (state, { payload }: PayloadAction<ConfirmationMaps['connectWCRequest']>) =>
      update(state, { connectWCRequest: payload }, 'confirmations'),
    updateTransactionRequests: (state, { payload }: PayloadAction<InternalTransactionMap>) => {
      state.transactionRequest = payload;
    },
  },
});

export const {
  updateAuthorizeRequests,
  updateMetadataRequests,
  updateSigningRequests,
  updateConfirmationRequests,
  updateConfirmationRequestsBitcoin,
  updateConnectWCRequests,
  updateTransactionRequests,
} = requestState.actions;
export default requestState.reducer;
