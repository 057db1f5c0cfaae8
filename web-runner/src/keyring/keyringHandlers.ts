/*
 * Connects the keyring's requests to one Keyring. Unlocking, changing the password and migrating
 * go through toAnswer, which turns a thrown error into a status and a message; locking, erasing
 * and exporting the phrase let errors through to the caller. Changes of state reach the app by the
 * feed.
 */
import type { KeyringAnswer } from '@/core/messages/records/accounts';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import type { Keyring } from './keyring';

/** Answers of the keyring name a failure in their own field: the screens show it beside the password. */
async function toAnswer(work: () => void | Promise<void>): Promise<KeyringAnswer> {
  try {
    // Calling the work inside the try catches both a direct throw, as from unlock, and a rejected
    // promise.
    await work();
    return { status: true, errors: [] };
  } catch (error) {
    return { status: false, errors: [error instanceof Error ? error.message : 'The request failed'] };
  }
}

export function createKeyringHandlers(keyring: Keyring) {
  return {
    'pri(keyring.subscribe)': feed(keyring.state),
    'pri(keyring.unlock)': ({ password }) => toAnswer(() => keyring.unlock(password)),
    'pri(keyring.lock)': () => {
      keyring.lock();
      return true;
    },
    'pri(keyring.change)': (request) =>
      toAnswer(() =>
        request.createNew
          ? keyring.createPassword(request.newPassword)
          : keyring.changePassword(request.oldPassword, request.newPassword),
      ),
    'pri(keyring.migrate)': ({ address, password }) => toAnswer(() => keyring.migrate(address, password)),
    'pri(keyring.reset)': async () => {
      await keyring.reset();
      return true;
    },
    'pri(keyring.export.mnemonic)': ({ address, password }) => {
      // Works while the keyring is locked, too, because the password itself opens the secret.
      const { phrase } = keyring.secretWithPassword(address, password);
      if (!phrase) throw new Error('The wallet does not have the seed phrase of this account');
      return { result: phrase };
    },
  } satisfies Partial<AreaHandlers>;
}
