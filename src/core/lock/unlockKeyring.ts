import { keyringUnlock } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';

/** Resolves with what went wrong, or with null once the keyring is unlocked. */
export async function unlockKeyring(password: string): Promise<string | null> {
  try {
    const { status } = await keyringUnlock({ password });
    return status ? null : i18n.errorMessage.invalidMasterPassword;
  } catch (error) {
    return (error as Error).message;
  }
}
