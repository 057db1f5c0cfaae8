/*
 * Creates the one keychain of the page and hands its sensor mode, export and import to `device`,
 * so that a journey can steer it while the app runs.
 */
import { addLevers } from '../browserDevice';
import { BiometryError } from './BiometryError';
import { createMemoryKeychain } from './createMemoryKeychain';

export { BiometryError };

/**
 * `deviceAtStart` is read once, as the module loads; without it the sensor starts as 'none'.
 */
const { sensor, keychain, exportItems, importItems } = createMemoryKeychain(globalThis.deviceAtStart);

addLevers({
  setBiometry: (mode) => {
    sensor.mode = mode;
  },
  keychain: { export: exportItems, import: importItems },
});

export { keychain };

export const hasBiometry = async (): Promise<boolean> => sensor.mode !== 'none';
