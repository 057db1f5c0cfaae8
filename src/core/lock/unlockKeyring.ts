import { explainError } from '@/core/messages/explainError';
import { outliveRestart } from '@/core/messages/outliveRestart';
import { keyringUnlock } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';
import { markKeychainPassword } from './biometricKeychain';

/** Resolves with what went wrong, or with null once the keyring is unlocked. */
export async function unlockKeyring(password: string, isFromKeychain = false): Promise<string | null> {
  try {
    const { status } = await outliveRestart(() => keyringUnlock({ password }));
    if (isFromKeychain) markKeychainPassword(status);
    return status ? null : i18n.errorMessage.invalidMasterPassword;
  } catch (error) {
    return explainError(error as Error);
  }
}
