/*
 * Turns the user's answer to a waiting request into the message for its kind. Site access,
 * metadata and Substrate signing have messages of their own, while the completable kinds share
 * completeConfirmation. Approving site access or a Substrate signature sends nothing when the data
 * or proof is missing; cancelling needs only kind and id.
 */
import type { CompletableKind } from '@/core/messages/records/confirmationKinds';
import type { ConfirmationKind } from '@/core/messages/records/confirmations';
import {
  approveAuthRequestV2,
  approveMetaRequest,
  approveSignPassword,
  approveSignSignature,
  cancelAuthRequestV2,
  cancelSignRequest,
  completeConfirmation,
  rejectAuthRequestV2,
  rejectMetaRequest,
} from '@/core/messages/requests';

/** The kinds that can be answered by their name and id alone. */
export type AnswerableKind = ConfirmationKind | CompletableKind;

export interface ApprovalOptions {
  /**
   * Goes along for signingRequest and for completable kinds whose name does not end in "External".
   */
  password?: string;
  /** "0x" hex, made outside of the wallet. */
  signature?: string;
  /** The addresses that a site may use. */
  data?: string[];
}

const NO_SIGNATURE = '0x';

/**
 * The Record type makes the compiler demand an entry for each completable kind; without one,
 * isCompletable would be false and the request would stay unanswered.
 */
const completableKinds: Readonly<Record<CompletableKind, true>> = {
  addNetworkRequest: true,
  addTokenRequest: true,
  switchNetworkRequest: true,
  evmSignatureRequest: true,
  evmSignatureRequestExternal: true,
  evmSendTransactionRequest: true,
  evmSendTransactionRequestExternal: true,
};
const isCompletable = (kind: AnswerableKind): kind is CompletableKind => kind in completableKinds;

/** Kinds that have messages of their own elsewhere are passed over. */
export async function approveRequest(kind: AnswerableKind, id: string, options: ApprovalOptions = {}): Promise<void> {
  const { password = '', signature = NO_SIGNATURE, data } = options;
  if (kind === 'authorizeRequest') {
    // An empty list is still sent and names no address; only missing data sends nothing.
    if (data) await approveAuthRequestV2(id, data);
  } else if (kind === 'metadataRequest') {
    await approveMetaRequest(id);
  } else if (kind === 'signingRequest') {
    if (password) await approveSignPassword(id, false, password);
    // The bare prefix has length 2 and counts as no signature; "0x01" has length 4 and is sent.
    if (signature.length > NO_SIGNATURE.length) await approveSignSignature(id, signature);
  } else if (isCompletable(kind)) {
    // Just one proof is passed on: the signature for the "External" kinds, the password for the
    // others.
    const proof = kind.endsWith('External') ? { password: '', signature } : { password, signature: NO_SIGNATURE };
    await completeConfirmation(kind, { id, isApproved: true, payload: true, ...proof });
  }
}

export async function cancelRequest(kind: AnswerableKind, id: string): Promise<void> {
  if (kind === 'authorizeRequest') await cancelAuthRequestV2(id);
  else if (kind === 'metadataRequest') await rejectMetaRequest(id);
  else if (kind === 'signingRequest') await cancelSignRequest(id);
  else if (isCompletable(kind)) await completeConfirmation(kind, { id, isApproved: false, payload: false });
}

/** Blocks the site that asks to connect. */
export async function rejectRequest(kind: AnswerableKind, id: string): Promise<void> {
  if (kind === 'authorizeRequest') await rejectAuthRequestV2(id);
}
