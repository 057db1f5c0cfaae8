import { WebviewNotReadyError } from '@/core/messages/errors';
import { explainError } from '@/core/messages/explainError';
import { keyringUnlock } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';
import { markKeychainPassword } from './biometricKeychain';

/** Resolves with what went wrong, or with null once the keyring is unlocked. */
export async function unlockKeyring(password: string, isFromKeychain = false): Promise<string | null> {
  const ask = () => keyringUnlock({ password });
  try {
    const { status } = await ask().catch((error: unknown) => {
      // An engine that has died meanwhile says nothing about the password: the next one does.
      if (error instanceof WebviewNotReadyError) return ask();
      throw error;
    });
    if (isFromKeychain) markKeychainPassword(status);
    return status ? null : i18n.errorMessage.invalidMasterPassword;
  } catch (error) {
    return explainError(error as Error, i18n.errorMessage.checkInterrupted);
  }
}
