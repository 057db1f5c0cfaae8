import { addLevers } from '../browserDevice';
import { BiometryError } from './BiometryError';
import { createMemoryKeychain } from './createMemoryKeychain';
import type { BiometryKind } from './types';

export { BiometryError };

const { sensor, keychain, exportItems, importItems } = createMemoryKeychain(globalThis.deviceAtStart);

addLevers({
  setBiometry: (mode) => {
    sensor.mode = mode;
  },
  keychain: { export: exportItems, import: importItems },
});

export { keychain };

export const getBiometryKind = async (): Promise<BiometryKind | null> =>
  sensor.mode === 'none' ? null : 'fingerprint';
