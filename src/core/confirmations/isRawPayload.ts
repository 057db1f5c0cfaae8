import type { SignerPayloadJSON, SignerPayloadRaw } from '@/core/messages/records/confirmations';

/** Whether a Substrate account is to sign a message, not a transaction. */
export const isRawPayload = (payload: SignerPayloadRaw | SignerPayloadJSON): payload is SignerPayloadRaw =>
  'data' in payload && !!payload.data;
