import type { ConfirmationKind } from './confirmations';

/** Every kind of request with its place in `CONFIRMATIONS_FIELDS`. All other lists of kinds are made from this one. */
const places: Readonly<Record<ConfirmationKind, number>> = {
  authorizeRequest: 0,
  metadataRequest: 1,
  signingRequest: 2,
  connectWCRequest: 8,
  addNetworkRequest: 3,
  addTokenRequest: 4,
  switchNetworkRequest: 5,
  evmSignatureRequest: 6,
  evmSendTransactionRequest: 7,
  bitcoinSignatureRequest: 9,
  bitcoinSendTransactionRequest: 10,
  bitcoinWatchTransactionRequest: 11,
  bitcoinSendTransactionRequestAfterConfirmation: 12,
  bitcoinSignPsbtRequest: 13,
};

/** An empty queue for each kind, in the order in which screens list the requests. */
export const emptyConfirmations = Object.fromEntries(Object.keys(places).map((kind) => [kind, {}])) as Readonly<
  Record<ConfirmationKind, Record<string, never>>
>;

/** The kinds in the order in which the popup gathers them. */
export const CONFIRMATIONS_FIELDS = (Object.keys(places) as ConfirmationKind[]).sort((a, b) => places[a] - places[b]);
