import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { decrypt, deriveKey, encrypt } from './cipher';

jest.mock('@/base/settings', () => ({ CHAT_MESSAGE_PASSPHRASE: 'password' }));

test('the key is the one that OpenSSL makes of the pass phrase', () => {
  const { key, iv } = deriveKey('password', utf8ToBytes('saltsalt'));
  expect(bytesToHex(key)).toBe('fdbdf3419fff98bdb0241390f62a9db35f4aba29d77566377997314ebfc709f2');
  expect(bytesToHex(iv)).toBe('0b5ca7b1081f94b1ac12e3c8ba87d05a');
});

test.each(['', 'Hi', 'Grüße 🚀', '\uFEFFwith a mark', 'long '.repeat(100)])(
  '%j comes back as it was written',
  (text) => {
    const sent = encrypt(text);
    expect(sent).toMatch(/^U2FsdGVkX1/);
    expect(encrypt(text)).not.toBe(sent);
    expect(decrypt(sent.replace(/.{64}/g, '$&\n'))).toBe(text);
  },
);

test('what OpenSSL has written is read', () => {
  expect(decrypt('U2FsdGVkX18LMyC5C5DbB9RYhqZ14bz+wKkV5LmmeYs=\n')).toBe('Grüße 🚀');
});

// The last one was encrypted with another pass phrase.
test.each(['', 'Hello', 'SGVsbG8gd29ybGQ=', 'U2FsdGVkX18=', 'U2FsdGVkX19kUY3/L23oy1E/bB5wYhTO10vyRLlJm9s='])(
  '%j stays as it is',
  (text) => {
    expect(decrypt(text)).toBe(text);
  },
);
