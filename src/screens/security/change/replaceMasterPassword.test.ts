import { createKeychainPassword, getSupportedBiometryType, resetKeychainPassword } from '@/core/lock/biometricKeychain';
import { unlockKeyring } from '@/core/lock/unlockKeyring';
import type { KeyringAnswer } from '@/core/messages/records/accounts';
import { keyringChangeMasterPassword } from '@/core/messages/requests';
import { updateUseBiometric } from '@/core/store/slices/mobileSettings';
import { dispatch } from '@/core/store/store';
import { replaceMasterPassword } from './replaceMasterPassword';

const done: string[] = [];
jest.mock('@/core/lock/biometricKeychain', () => ({
  createKeychainPassword: jest.fn(),
  getSupportedBiometryType: jest.fn(async () => true),
  resetKeychainPassword: jest.fn(async () => true),
}));
jest.mock('@/core/lock/unlockKeyring', () => ({ unlockKeyring: jest.fn() }));
jest.mock('@/core/messages/requests', () => ({ keyringChangeMasterPassword: jest.fn() }));

const accepted: KeyringAnswer = { status: true, errors: [] };
const refused: KeyringAnswer = { status: false, errors: ['Wrong password'] };

test.each<[string, boolean, boolean, Promise<KeyringAnswer>, string[] | null, string[]]>([
  ['the keychain comes first', true, true, Promise.resolve(accepted), [], ['keychain new', 'keyring']],
  ['without it the keyring keeps its password', true, false, Promise.resolve(accepted), null, ['keychain new']],
  [
    'a refused change is taken back',
    true,
    true,
    Promise.resolve(refused),
    ['Wrong password'],
    ['keychain new', 'keyring', 'keychain old'],
  ],
  ['biometrics are off', false, true, Promise.resolve(refused), ['Wrong password'], ['keyring']],
  [
    'the answer got lost, not the change',
    true,
    true,
    Promise.reject(new Error('Webview is not ready')),
    [],
    ['keychain new', 'keyring'],
  ],
])('%s', async (_, isUseBiometric, isStored, answer, errors, steps) => {
  dispatch(updateUseBiometric(isUseBiometric));
  done.length = 0;
  jest.mocked(createKeychainPassword).mockImplementation(async (password) => {
    done.push(`keychain ${password}`);
    return isStored;
  });
  jest.mocked(unlockKeyring).mockImplementation(() =>
    answer.then(
      ({ status }) => (status ? null : 'Invalid master password'),
      () => null,
    ),
  );
  jest.mocked(keyringChangeMasterPassword).mockImplementation(() => {
    done.push('keyring');
    return answer;
  });
  expect(await replaceMasterPassword('old', 'new')).toEqual(errors);
  expect(done).toEqual(steps);
});

test('a phone without a sensor changes the password, too, and keeps no copy of the old one', async () => {
  dispatch(updateUseBiometric(true));
  jest.mocked(createKeychainPassword).mockResolvedValue(false);
  jest.mocked(getSupportedBiometryType).mockResolvedValueOnce(false);
  jest.mocked(keyringChangeMasterPassword).mockResolvedValueOnce(accepted);
  expect(await replaceMasterPassword('old', 'new')).toEqual([]);
  expect(resetKeychainPassword).toHaveBeenCalledTimes(1);
});
