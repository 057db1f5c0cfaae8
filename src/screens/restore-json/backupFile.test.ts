/*
 * Covers the pure functions for backup files: removing the chain binding, telling a batch from a
 * single account, listing accounts and refusing foreign input. Small hand-made objects stand for
 * the files, and nothing is decrypted.
 */
import { formatJsonFile, getAccountsInfo, isKeyringPairs$Json, parseBackup } from './backupFile';

const account = (name: string) => ({ address: `0x${name}`, meta: { name, genesisHash: '0xb0', whenCreated: 1 } });
const single = { ...account('Ada'), encoded: 'x', encoding: { content: ['pkcs8', 'sr25519'] } };
const batch = { encoded: 'x', encoding: { content: ['batch-pkcs8'] }, accounts: [account('Ada'), account('Grace')] };

test('a restored account is bound to no chain', () => {
  // Only genesisHash changes; name and whenCreated must survive.
  expect(formatJsonFile(single)).toEqual({ ...single, meta: { name: 'Ada', genesisHash: '', whenCreated: 1 } });
  const file = formatJsonFile(batch);
  expect(isKeyringPairs$Json(file)).toBe(true);
  expect(getAccountsInfo(file)).toEqual([
    { address: '0xAda', genesisHash: '', name: 'Ada' },
    { address: '0xGrace', genesisHash: '', name: 'Grace' },
  ]);
});

// Being valid JSON is not enough: an object whose encoding has no content array is refused too.
test.each([
  '',
  'null',
  '[]',
  '{"accounts":[]}',
  '{"encoding":{}}',
  // The keystore of an Ethereum wallet.
  '{"version":3,"crypto":{"cipher":"aes-128-ctr"},"address":"f39f"}',
])('%s is no backup', (text) => {
  expect(() => parseBackup(text)).toThrow(Error);
});

// Each case breaks a different check: no list, an entry that is no record, a numeric address, a
// missing meta.
test.each([undefined, [null], [{ address: 1, meta: {} }], [{ address: '0x12' }]])(
  '%j is no list of accounts',
  (accounts) => {
    expect(() => getAccountsInfo({ ...batch, accounts })).toThrow(Error);
  },
);
