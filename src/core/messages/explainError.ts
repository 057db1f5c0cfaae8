import { i18n } from '@/i18n/i18n';
import { WebviewNotReadyError } from './errors';

/** What to tell the user when a request has failed. When the engine died under it, nobody knows what became of it. */
export const explainError = (error: { message: string }): string =>
  error instanceof WebviewNotReadyError ? i18n.errorMessage.walletRestarted : error.message;
