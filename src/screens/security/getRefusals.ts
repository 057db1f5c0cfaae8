import type { KeyringAnswer } from '@/core/messages/records/accounts';

/** What the keyring has against a request; empty when it did as it was asked. */
export const getRefusals = (answer: Promise<KeyringAnswer>): Promise<string[]> =>
  answer.then(
    ({ status, errors }) => (status ? [] : errors),
    (error: Error) => [error.message],
  );
