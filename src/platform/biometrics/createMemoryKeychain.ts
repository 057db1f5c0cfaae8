/*
 * Keeps secrets in a map that belongs to one call of the factory, behind a sensor that is only a
 * mode. Writing and reading an existing item pass through `askSensor`, which throws the matching
 * `BiometryError` or lets the call go on; removing asks nothing.
 */
import { BiometryError } from './BiometryError';
import type { BiometryMode, Keychain } from './types';

/** The keychain of the browser build. Nothing of it is ever stored. */
export function createMemoryKeychain({
  biometry = 'none',
  keychain: exported,
}: { biometry?: BiometryMode; keychain?: string } = {}) {
  const items = new Map<string, string>();
  // An object, not a plain variable: the caller gets this same one, so a mode set from outside
  // counts at the next call.
  const sensor = { mode: biometry };

  const importItems = (data: string): void => {
    // An import replaces the items and does not merge them.
    items.clear();
    for (const [item, secret] of Object.entries(JSON.parse(data) as Record<string, string>)) items.set(item, secret);
  };
  if (exported) importItems(exported);

  const askSensor = (): void => {
    if (sensor.mode === 'none') throw new BiometryError('unavailable', 'The device has no biometric sensor');
    if (sensor.mode === 'refuses') throw new BiometryError('locked-out', 'Too many attempts');
    if (sensor.mode === 'cancels') throw new BiometryError('cancelled', 'Cancelled by the user');
  };

  const keychain: Keychain = {
    async write(item, secret) {
      askSensor();
      items.set(item, secret);
    },
    async read(item) {
      const secret = items.get(item);
      if (secret === undefined) return null;
      // Asked only once the item is known to exist, so a missing one needs no scan.
      askSensor();
      return secret;
    },
    async remove(item) {
      items.delete(item);
    },
  };

  return { sensor, keychain, importItems, exportItems: () => JSON.stringify(Object.fromEntries(items)) };
}
