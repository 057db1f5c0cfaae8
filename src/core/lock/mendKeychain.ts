import { updateFaceIdEnable, updateUseBiometric } from '@/core/store/slices/mobileSettings';
import { dispatch, store } from '@/core/store/store';
import { createKeychainPassword, isKeychainPasswordValid } from './biometricKeychain';

/**
 * For a password that has opened the wallet: it takes the place of one in the keychain that got lost or is wrong. When the
 * user or the keychain refuses it, biometric unlock is off.
 */
export async function mendKeychain(password: string): Promise<void> {
  const { faceIdEnabled, isUseBiometric } = store.getState().mobileSettings;
  // The biometric unlock of earlier builds kept none there.
  const isValid = isKeychainPasswordValid() ?? !faceIdEnabled;
  if (!isValid && (isUseBiometric || faceIdEnabled)) {
    dispatch(updateUseBiometric(await createKeychainPassword(password)));
  }
  if (faceIdEnabled) dispatch(updateFaceIdEnable(false));
}
