import { keyringUnlock } from '@/core/messages/requests';
import { store } from '@/core/store/store';
import { i18n } from '@/i18n/i18n';
import { createKeychainPassword } from './biometricKeychain';

/** The keyring has refused the keychain's password: a change of the master password that broke off leaves a wrong one. */
let isKeychainWrong = false;

/** Resolves with what went wrong, or with null once the keyring is unlocked. */
export async function unlockKeyring(password: string, isFromKeychain = false): Promise<string | null> {
  try {
    const { status } = await keyringUnlock({ password });
    if (isFromKeychain) isKeychainWrong = !status;
    return status ? null : i18n.errorMessage.invalidMasterPassword;
  } catch (error) {
    return (error as Error).message;
  }
}

/** For a typed password that has opened the wallet: it takes the place of a wrong one in the keychain. */
export async function mendKeychain(password: string): Promise<void> {
  if (!isKeychainWrong || !store.getState().mobileSettings.isUseBiometric) return;
  isKeychainWrong = !(await createKeychainPassword(password));
}
