/*
 * Keeps the requests that wait for the user's decision in the requestState slice, one feed for
 * each kind. Authorize, metadata, signing and WalletConnect connection requests arrive as lists
 * and are stored by id; confirmations and transactions are handed on in the form in which they
 * arrive. Each push replaces what its action stored before, so the update functions do no merging.
 */
import type { AuthorizeRequest, MetadataRequest, SigningRequest } from '@/core/messages/records/confirmations';
import type { ConnectWCRequest } from '@/core/messages/records/walletConnect';
import * as requestState from '@/core/store/slices/requestState';
import { updater } from '@/core/store/updater';
import { makeFeed } from './makeFeed';

/**
 * Of two requests with the same id the later one stays. An empty list gives {}, which is how
 * answered requests leave the slice.
 */
const byId = <Request extends { id: string }>(requests: Request[]): Record<string, Request> =>
  Object.fromEntries(requests.map((request) => [request.id, request]));

// The first answer of three of these feeds says nothing: the push right after it counts.
const ignore = () => undefined;

export const updateAuthorizeRequests = updater((requests: AuthorizeRequest[]) =>
  requestState.updateAuthorizeRequests(byId(requests)),
);
/**
 * With ignore as onReply, a first answer of [request] leaves the slice at {}, and the same list as
 * a push gives { 1: request } for the id '1'.
 */
export const subscribeAuthorizeRequests = makeFeed(
  'subscribeAuthorizeRequests',
  'requestState',
  'pri(authorize.requestsV2)',
  updateAuthorizeRequests,
  ignore,
);

export const updateMetadataRequests = updater((requests: MetadataRequest[]) =>
  requestState.updateMetadataRequests(byId(requests)),
);
export const subscribeMetadataRequests = makeFeed(
  'subscribeMetadataRequests',
  'requestState',
  'pri(metadata.requests)',
  updateMetadataRequests,
  ignore,
);

export const updateSigningRequests = updater((requests: SigningRequest[]) =>
  requestState.updateSigningRequests(byId(requests)),
);
export const subscribeSigningRequests = makeFeed(
  'subscribeSigningRequests',
  'requestState',
  'pri(signing.requests)',
  updateSigningRequests,
  ignore,
);

/**
 * No byId and no ignore: the value goes to the action unchanged, and the first answer counts as
 * well.
 */
export const updateConfirmationRequests = updater(requestState.updateConfirmationRequests);
export const subscribeConfirmationRequests = makeFeed(
  'subscribeConfirmationRequests',
  'requestState',
  'pri(confirmations.subscribe)',
  updateConfirmationRequests,
);

export const updateConfirmationRequestsBitcoin = updater(requestState.updateConfirmationRequestsBitcoin);
export const subscribeConfirmationRequestsBitcoin = makeFeed(
  'subscribeConfirmationRequestsBitcoin',
  'requestState',
  'pri(confirmationsBitcoin.subscribe)',
  updateConfirmationRequestsBitcoin,
);

export const updateTransactionRequests = updater(requestState.updateTransactionRequests);
export const subscribeTransactionRequests = makeFeed(
  'subscribeTransactionRequests',
  'requestState',
  'pri(transactions.subscribe)',
  updateTransactionRequests,
);

/**
 * A list like the first three, but its first answer is stored too, so no ignore is passed below.
 */
export const updateConnectWCRequests = updater((requests: ConnectWCRequest[]) =>
  requestState.updateConnectWCRequests(byId(requests)),
);
export const subscribeConnectWCRequests = makeFeed(
  'subscribeConnectWCRequests',
  'requestState',
  'pri(walletConnect.requests.connect.subscribe)',
  updateConnectWCRequests,
);
