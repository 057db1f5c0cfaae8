import { CODE_OUTDATED } from '@/base/errors/signingErrors';
import { i18n } from '@/i18n/i18n';
import { WebviewNotReadyError } from './errors';

/** What to tell the user when a request has failed. When the engine died under it, nobody knows what became of it. */
export function explainError(error: { message: string }): string {
  if (error instanceof WebviewNotReadyError) return i18n.errorMessage.walletRestarted;
  return error.message === CODE_OUTDATED ? i18n.errorMessage.codeOutdated : error.message;
}
