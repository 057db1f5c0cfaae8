import {
  canUseBiometricAuthentication,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
} from 'expo-secure-store';
import { platformName } from '@/platform/platform-name';
import { askInFront } from './askInFront';
import { BiometryError, type BiometryFailure } from './BiometryError';
import type { BiometricPrompt, Keychain } from './types';

export { BiometryError };

/** iOS takes a sensor away after too many wrong fingers. The other library still reports that somebody has enrolled. */
async function isLockedOut(): Promise<boolean> {
  if (platformName !== 'ios' || canUseBiometricAuthentication()) return false;
  return (await import('expo-local-authentication')).isEnrolledAsync();
}

export const hasBiometry = async (): Promise<boolean> => canUseBiometricAuthentication() || isLockedOut();

/** Every use needs a new scan, of a finger or face that was enrolled when the item was written. */
const guarded = ({ title }: BiometricPrompt) => ({
  requireAuthentication: true,
  authenticationPrompt: title,
  // Once a face is recognised, no button has to be pressed.
  requireConfirmation: false,
  // Never on another device, by a backup or otherwise.
  keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY,
});

/** The library has no error codes for these, but its messages are in English on every phone. */
async function findReason(message: string): Promise<BiometryFailure> {
  if (message.includes('User canceled')) return 'cancelled';
  if (message.includes('Lockout') || (await isLockedOut())) return 'locked-out';
  return canUseBiometricAuthentication() ? 'failed' : 'unavailable';
}

async function withTypedErrors<Result>(call: Promise<Result>): Promise<Result> {
  try {
    return await call;
  } catch (error) {
    const { message } = error as Error;
    throw new BiometryError(await findReason(message), message);
  }
}

export const keychain: Keychain = {
  async write(item, secret, prompt) {
    // iOS refuses to change an item from before another finger was enrolled.
    if (platformName === 'ios') await withTypedErrors(deleteItemAsync(item));
    await withTypedErrors(askInFront(() => setItemAsync(item, secret, guarded(prompt))));
  },
  read: (item, prompt) =>
    withTypedErrors(
      askInFront(() => getItemAsync(item, guarded(prompt))).catch((error: Error) => {
        // Some Androids say it this way when the item's key is gone, as after another finger was enrolled.
        if (error.message.includes('Could not decrypt')) return null;
        throw error;
      }),
    ),
  remove: (item) => deleteItemAsync(item),
};
