import { createKeychainPassword } from '@/core/lock/biometricKeychain';
import { keyringChangeMasterPassword } from '@/core/messages/requests';
import { store } from '@/core/store/store';
import { getRefusals } from '../getRefusals';

/** Gives the error texts; null when the keychain refused the new password, which the system has told by itself. */
export async function replaceMasterPassword(oldPassword: string, newPassword: string): Promise<string[] | null> {
  const { isUseBiometric } = store.getState().mobileSettings;
  // The keychain first: with a password of yesterday a finger would no longer open the wallet.
  if (isUseBiometric && !(await createKeychainPassword(newPassword))) return null;

  const errors = await getRefusals(keyringChangeMasterPassword({ createNew: false, newPassword, oldPassword }));
  if (isUseBiometric && errors.length > 0) await createKeychainPassword(oldPassword);
  return errors;
}
