import { WebviewNotReadyError } from '@/core/messages/errors';
import { explainError } from '@/core/messages/explainError';
import { keyringUnlock } from '@/core/messages/requests';
import { store } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { createKeychainPassword } from './biometricKeychain';

/** The keyring has refused the keychain's password: a change of the master password that broke off leaves a wrong one. */
let isKeychainWrong = false;

/** Resolves with what went wrong, or with null once the keyring is unlocked. */
export async function unlockKeyring(password: string, isFromKeychain = false): Promise<string | null> {
  const ask = () => keyringUnlock({ password });
  try {
    const { status } = await ask().catch((error: unknown) => {
      // An engine that has died meanwhile says nothing about the password: the next one does.
      if (error instanceof WebviewNotReadyError) return ask();
      throw error;
    });
    if (isFromKeychain) isKeychainWrong = !status;
    return status ? null : i18n.errorMessage.invalidMasterPassword;
  } catch (error) {
    return explainError(error as Error, i18n.errorMessage.checkInterrupted);
  }
}

/** For a typed password that has opened the wallet: it takes the place of a wrong one in the keychain. */
export async function mendKeychain(password: string): Promise<void> {
  if (!isKeychainWrong || !store.getState().mobileSettings.isUseBiometric) return;
  isKeychainWrong = !(await createKeychainPassword(password));
}
