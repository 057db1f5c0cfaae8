import { createKeychainPassword, getSupportedBiometryType, resetKeychainPassword } from '@/core/lock/biometricKeychain';
import { unlockKeyring } from '@/core/lock/unlockKeyring';
import { keyringChangeMasterPassword } from '@/core/messages/requests';
import { store } from '@/core/store/store';
import { getRefusals } from '../getRefusals';

/** Lets a finger replace this password from now on. False when the user or the keychain refused. */
async function replaceCopy(password: string): Promise<boolean> {
  if (await createKeychainPassword(password)) return true;
  if (await getSupportedBiometryType()) return false;
  // Biometric unlock is on from the start, also where there is no sensor. A copy from before would be out of date.
  await resetKeychainPassword();
  return true;
}

/** Returns the error texts; null when the keychain refused the new password, which the system has already reported. */
export async function replaceMasterPassword(oldPassword: string, newPassword: string): Promise<string[] | null> {
  const { isUseBiometric } = store.getState().mobileSettings;
  // The keychain first: with an old password a finger would no longer open the wallet.
  if (isUseBiometric && !(await replaceCopy(newPassword))) return null;

  const errors = await getRefusals(keyringChangeMasterPassword({ createNew: false, newPassword, oldPassword }));
  // The engine's page may have gone after the change and before its answer: the keyring knows which password is valid.
  if (errors.length === 0 || (await unlockKeyring(newPassword)) === null) return [];
  if (isUseBiometric) await createKeychainPassword(oldPassword);
  return errors;
}
