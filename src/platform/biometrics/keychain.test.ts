import { setItemAsync } from 'expo-secure-store';
import { keychain } from '.';

const mockPhone = { trouble: '', hasSensor: true };

jest.mock('expo-secure-store', () => ({
  canUseBiometricAuthentication: () => mockPhone.hasSensor,
  getItemAsync: async () => Promise.reject(new Error(mockPhone.trouble)),
  setItemAsync: jest.fn(async () => undefined),
}));

const prompt = { title: 'Unlock' };

test('nothing is stored that would open without a finger', async () => {
  await keychain.write('user', 'secret', prompt);
  expect(setItemAsync).toHaveBeenCalledWith('user', 'secret', expect.objectContaining({ requireAuthentication: true }));
});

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
