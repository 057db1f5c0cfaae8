import { showAlert } from '@/platform/alert';
import { BiometryError, keychain } from '@/platform/biometrics';
import { createKeychainPassword, getKeychainPassword, resetKeychainPassword } from './biometricKeychain';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/biometrics', () => ({
  ...jest.requireActual('@/platform/biometrics/BiometryError'),
  keychain: { write: jest.fn(), read: jest.fn(), remove: jest.fn() },
}));

const mocked = jest.mocked(keychain);

beforeEach(() => jest.clearAllMocks());

test.each([
  [new BiometryError('locked-out', ''), 1],
  [new Error('Quá nhiều lần thử. Hãy thử lại sau.'), 1],
  [new Error('Biometry is locked out.'), 1],
  [new BiometryError('cancelled', 'Cancelled by the user'), 0],
])('%s', async (error, alertCount) => {
  mocked.write.mockRejectedValueOnce(error);
  expect(await createKeychainPassword('secret1')).toBe(false);
  expect(showAlert).toHaveBeenCalledTimes(alertCount);

  mocked.read.mockRejectedValueOnce(error);
  await expect(getKeychainPassword()).rejects.toBe(error);
  expect(showAlert).toHaveBeenCalledTimes(2 * alertCount);
});

test('a write waits for the deletion before it, and a failed deletion is reported', async () => {
  let fail: (reason: Error) => void = () => undefined;
  mocked.remove.mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
  const steps: string[] = [];
  mocked.write.mockImplementationOnce(async () => void steps.push('written'));
  const isRemoved = resetKeychainPassword();
  const isWritten = createKeychainPassword('secret1');
  await new Promise((resolve) => setImmediate(resolve));
  expect(steps).toEqual([]);

  fail(new Error('The keychain is busy'));
  expect(await isRemoved).toBe(false);
  expect(await isWritten).toBe(true);
});
