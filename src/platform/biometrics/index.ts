import {
  ACCESS_CONTROL,
  ACCESSIBLE,
  BIOMETRY_TYPE,
  ERROR_CODE,
  getGenericPassword,
  getSupportedBiometryType,
  hasGenericPassword,
  resetGenericPassword,
  setGenericPassword,
  STORAGE_TYPE,
} from 'react-native-keychain';
import { platformName } from '@/platform/platform-name';
import { BiometryError, type BiometryFailure } from './BiometryError';
import type { BiometryKind, Keychain } from './types';

export { BiometryError };

const KINDS: Record<BIOMETRY_TYPE, BiometryKind> = {
  [BIOMETRY_TYPE.TOUCH_ID]: 'fingerprint',
  [BIOMETRY_TYPE.FINGERPRINT]: 'fingerprint',
  [BIOMETRY_TYPE.FACE_ID]: 'face',
  [BIOMETRY_TYPE.FACE]: 'face',
  [BIOMETRY_TYPE.OPTIC_ID]: 'iris',
  [BIOMETRY_TYPE.IRIS]: 'iris',
};

/** Null when the device has no sensor or nothing is enrolled. */
export async function getBiometryKind(): Promise<BiometryKind | null> {
  const type = await getSupportedBiometryType();
  return type && KINDS[type];
}

const FAILURES: Partial<Record<string, BiometryFailure>> = {
  [ERROR_CODE.AUTH_CANCELED]: 'cancelled',
  [ERROR_CODE.BIOMETRIC_LOCKOUT]: 'locked-out',
  [ERROR_CODE.BIOMETRIC_LOCKOUT_PERMANENT]: 'locked-out',
  [ERROR_CODE.BIOMETRIC_UNAVAILABLE]: 'unavailable',
  [ERROR_CODE.BIOMETRIC_NOT_ENROLLED]: 'unavailable',
};

async function withTypedErrors<Result>(call: Promise<Result>): Promise<Result> {
  try {
    return await call;
  } catch (error) {
    const { code = '', message = '' } = error as { code?: string; message?: string };
    throw new BiometryError(FAILURES[code] ?? 'failed', message);
  }
}

export const keychain: Keychain = {
  async write(item, secret, prompt) {
    // Left to itself, Android would then store the secret under a key that asks for nothing.
    if (platformName === 'android' && !(await getBiometryKind())) {
      throw new BiometryError('unavailable', 'No finger or face is enrolled');
    }
    await withTypedErrors(
      setGenericPassword(item, secret, {
        service: item,
        // On iOS void as soon as somebody enrols another finger or face.
        accessControl: ACCESS_CONTROL.BIOMETRY_CURRENT_SET,
        // On Android the key that has to be unlocked for writing and for reading.
        storage: STORAGE_TYPE.AES_GCM,
        // Never on another device, by a backup or otherwise.
        accessible: ACCESSIBLE.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
        authenticationPrompt: prompt,
      }),
    );
  },

  async read(item, prompt) {
    // Asked first, so that a missing item shows no prompt.
    if (!(await hasGenericPassword({ service: item }))) return null;
    const found = await withTypedErrors(
      getGenericPassword({
        service: item,
        accessControl: ACCESS_CONTROL.BIOMETRY_CURRENT_SET,
        authenticationPrompt: prompt,
      }),
    );
    return found ? found.password : null;
  },

  async remove(item) {
    await resetGenericPassword({ service: item });
  },
};
