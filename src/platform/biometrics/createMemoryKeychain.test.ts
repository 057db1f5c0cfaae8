/*
 * Checks the in-memory keychain through its own handles: `sensor.mode` sets how the next read
 * ends, and `exportItems` with the start value stands for a reload.
 */
import { createMemoryKeychain } from './createMemoryKeychain';

const prompt = { title: 'Unlock' };

test('a secret opens only to an accepted finger', async () => {
  const { keychain, sensor } = createMemoryKeychain({ biometry: 'accepts' });
  await keychain.write('user', 'secret', prompt);
  expect(await keychain.read('user', prompt)).toBe('secret');

  for (const [mode, reason] of [
    ['refuses', 'locked-out'],
    ['cancels', 'cancelled'],
    ['none', 'unavailable'],
  ] as const) {
    sensor.mode = mode;
    await expect(keychain.read('user', prompt)).rejects.toMatchObject({ reason });
  }
  // The mode is still 'none' here, yet nothing is thrown: a missing item gives null before the
  // sensor is asked.
  expect(await keychain.read('nobody', prompt)).toBeNull();
});

test('the items go over a reload by export and start value, and in no other way', async () => {
  const before = createMemoryKeychain({ biometry: 'accepts' });
  await before.keychain.write('user', 'secret', prompt);

  const after = createMemoryKeychain({ biometry: 'accepts', keychain: before.exportItems() });
  expect(await after.keychain.read('user', prompt)).toBe('secret');
  // A keychain created without the export shares no items with the earlier ones.
  expect(await createMemoryKeychain({ biometry: 'accepts' }).keychain.read('user', prompt)).toBeNull();
});
