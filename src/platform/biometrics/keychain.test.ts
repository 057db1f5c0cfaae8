import { keychain } from '.';

const mockPhone = { sensor: null as string | null, locks: [] as string[] };

// As on Android: without an enrolled finger it takes a key that anybody can use, unless it is told which one.
jest.mock('react-native-keychain', () => ({
  ACCESS_CONTROL: {},
  ACCESSIBLE: {},
  BIOMETRY_TYPE: { FINGERPRINT: 'Fingerprint' },
  ERROR_CODE: {},
  STORAGE_TYPE: { AES_GCM: 'asks for a finger' },
  getSupportedBiometryType: async () => mockPhone.sensor,
  setGenericPassword: async (_item: string, _secret: string, { storage }: { storage?: string }) => {
    mockPhone.locks.push(storage ?? 'opens for anybody');
  },
}));

test('nothing is stored that would open without a finger', async () => {
  await expect(keychain.write('ql-user', 'secret1')).rejects.toMatchObject({ reason: 'unavailable' });
  expect(mockPhone.locks).toEqual([]);

  mockPhone.sensor = 'Fingerprint';
  await keychain.write('ql-user', 'secret1');
  expect(mockPhone.locks).toEqual(['asks for a finger']);
});
