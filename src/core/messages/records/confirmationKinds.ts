import type { ConfirmationAnswer, ConfirmationKind, RequestByConfirmationKind } from './confirmations';

// Every kind of request stands in the table of the feed that brings it to the app, with its place in
// `CONFIRMATIONS_FIELDS`. All other lists of kinds are made from these.

/** They came first, each with a feed of its own. A new kind joins one of the two feeds below. */
const ownFeeds: Record<'authorizeRequest' | 'metadataRequest' | 'signingRequest' | 'connectWCRequest', number> = {
  authorizeRequest: 0,
  metadataRequest: 1,
  signingRequest: 2,
  connectWCRequest: 8,
};

/** "pri(confirmations.subscribe)" */
const commonFeed = {
  addNetworkRequest: 3,
  addTokenRequest: 4,
  switchNetworkRequest: 5,
  evmSignatureRequest: 6,
  evmSendTransactionRequest: 7,
};

/** "pri(confirmationsBitcoin.subscribe)" */
const bitcoinFeed = {
  bitcoinSignatureRequest: 9,
  bitcoinSendTransactionRequest: 10,
  bitcoinWatchTransactionRequest: 11,
  bitcoinSendTransactionRequestAfterConfirmation: 12,
  bitcoinSignPsbtRequest: 13,
};

const places: Readonly<Record<ConfirmationKind, number>> = { ...ownFeeds, ...commonFeed, ...bitcoinFeed };

/** The requests of some kinds by kind and id; every kind is there, {} when nothing waits. */
export type QueuesOf<Kind extends ConfirmationKind> = {
  [Each in Kind]: Record<string, RequestByConfirmationKind[Each]>;
};
export type ConfirmationQueues = QueuesOf<keyof typeof commonFeed>;
export type BitcoinConfirmationQueues = QueuesOf<keyof typeof bitcoinFeed>;

export const commonFeedKinds = Object.keys(commonFeed) as (keyof ConfirmationQueues)[];
export const bitcoinFeedKinds = Object.keys(bitcoinFeed) as (keyof BitcoinConfirmationQueues)[];

/** An empty queue for each kind, in the order in which screens list the requests. */
export const emptyConfirmations = Object.fromEntries(Object.keys(places).map((kind) => [kind, {}])) as Readonly<
  Record<ConfirmationKind, Record<string, never>>
>;

/** The kinds in the order in which the popup gathers them. */
export const CONFIRMATIONS_FIELDS = (Object.keys(places) as ConfirmationKind[]).sort((a, b) => places[a] - places[b]);

/** The kinds that "pri(confirmations.complete)" answers; the last two are understood, but never queued. */
export type CompletableKind =
  | keyof ConfirmationQueues
  | 'evmSignatureRequestExternal'
  | 'evmSendTransactionRequestExternal';

/** One field, named by the kind. */
export type CompleteConfirmationRequest = {
  [Kind in CompletableKind]: Record<Kind, ConfirmationAnswer>;
}[CompletableKind];
