import type { ConfirmationKind } from '@/core/messages/records/confirmations';

/** The kinds whose account is asked for a signature. */
export const NEED_SIGN_CONFIRMATION = [
  'evmSignatureRequest',
  'evmSendTransactionRequest',
  'signingRequest',
] as const satisfies readonly ConfirmationKind[];
