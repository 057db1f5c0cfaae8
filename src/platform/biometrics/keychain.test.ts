/*
 * Runs the native keychain against a mocked phone, whose state `mockPhone` holds and the tests
 * change between calls. Reads always fail with the message in `trouble`, so the cases check how
 * message, sensor and enrolment together become a reason, or null for a lost key. The state is not
 * reset between tests: each sets what it depends on.
 */
import { setItemAsync } from 'expo-secure-store';
import { hasBiometry, keychain } from '.';

/**
 * Jest lifts the mocks above the imports and lets their factories refer to outer variables only if
 * the names begin with `mock`.
 */
const mockPhone = { system: 'android', trouble: '', hasSensor: true, isEnrolled: false };

jest.mock('expo-secure-store', () => ({
  canUseBiometricAuthentication: () => mockPhone.hasSensor,
  getItemAsync: async () => Promise.reject(new Error(mockPhone.trouble)),
  setItemAsync: jest.fn(async () => undefined),
}));

jest.mock('expo-local-authentication', () => ({ isEnrolledAsync: async () => mockPhone.isEnrolled }));
jest.mock('@/platform/platform-name', () => ({
  // A getter, because a plain value would be taken while the imports load and would miss the later
  // switch to 'ios'.
  get platformName() {
    return mockPhone.system;
  },
}));

const prompt = { title: 'Unlock' };

test('nothing is stored that would open without a finger', async () => {
  // The phone is still 'android', so `write` skips the deletion, which this mock does not provide.
  await keychain.write('user', 'secret', prompt);
  expect(setItemAsync).toHaveBeenCalledWith('user', 'secret', expect.objectContaining({ requireAuthentication: true }));
});

// The message decides first; one that names neither a cancel nor a lockout leaves it to the
// sensor: 'failed' with one, 'unavailable' without.
test.each([
  ['Could not authenticate the user: User canceled the authentication. Abbrechen', true, 'cancelled'],
  ['User canceled the operation.', true, 'cancelled'],
  ['Could not authenticate the user: Lockout permanent. Quá nhiều lần thử.', true, 'locked-out'],
  ['Could not authenticate the user: Timeout. Zeit abgelaufen', true, 'failed'],
  ['Could not encrypt the value', false, 'unavailable'],
])('%s', async (message, hasSensor, reason) => {
  Object.assign(mockPhone, { trouble: message, hasSensor });
  await expect(keychain.read('user', prompt)).rejects.toMatchObject({ reason });
});

test('an item whose key is gone counts as none', async () => {
  mockPhone.trouble = "Could not decrypt the value for key 'user'. Caused by: The key was invalidated";
  expect(await keychain.read('user', prompt)).toBeNull();
});

test.each([
  ['after too many wrong fingers', true, 'locked-out'],
  ['without any finger', false, 'unavailable'],
])('iOS hides its sensor %s', async (_, isEnrolled, reason) => {
  // With the sensor hidden and a neutral message, only `isEnrolled` tells the two cases apart.
  Object.assign(mockPhone, { system: 'ios', trouble: 'Authentication failed.', hasSensor: false, isEnrolled });
  expect(await hasBiometry()).toBe(isEnrolled);
  await expect(keychain.read('user', prompt)).rejects.toMatchObject({ reason });
});
