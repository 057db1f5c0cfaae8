import { explainError } from '@/core/messages/explainError';
import type { KeyringAnswer } from '@/core/messages/records/accounts';

/** The keyring's objections to a request; empty after a success. */
export const getRefusals = (answer: Promise<KeyringAnswer>): Promise<string[]> =>
  answer.then(
    ({ status, errors }) => (status ? [] : errors),
    (error: Error) => [explainError(error)],
  );
