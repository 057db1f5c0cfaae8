import { CODE_EXPIRED, CODE_OUTDATED, NOTHING_SENT } from '@/base/errors/signingErrors';
import { i18n } from '@/i18n/i18n';
import { WebviewNotReadyError } from './errors';

/**
 * What to tell the user when a request has failed.
 *
 * @param whenLost what to say when the engine has restarted before it could answer. The user may try again, even with
 * transactions: what became of those, the next engine tells.
 */
export function explainError(error: { message: string }, whenLost = i18n.errorMessage.checkInterrupted): string {
  if (error instanceof WebviewNotReadyError) return whenLost;
  if (error.message === NOTHING_SENT) return i18n.errorMessage.nothingSent;
  if (error.message === CODE_OUTDATED) return i18n.errorMessage.codeOutdated;
  return error.message === CODE_EXPIRED ? i18n.errorMessage.codeExpired : error.message;
}
