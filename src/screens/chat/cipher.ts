import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { CHAT_MESSAGE_PASSPHRASE } from '@/base/settings';
import { getRandomBytes } from '@/platform/random';

// The format of `openssl enc -aes-256-cbc -md md5 -a`: everybody who has the app can read it.

const MARK = 'Salted__';
const SALT_END = MARK.length + 8;

/** Key and initialisation vector, as OpenSSL derives them from a pass phrase. */
export function deriveKey(passphrase: string, salt: Uint8Array) {
  const secret = concatBytes(utf8ToBytes(passphrase), salt);
  const first = md5(secret);
  const second = md5(concatBytes(first, secret));
  const third = md5(concatBytes(second, secret));
  return { key: concatBytes(first, second), iv: third };
}

function createCipher(salt: Uint8Array) {
  const { key, iv } = deriveKey(CHAT_MESSAGE_PASSPHRASE, salt);
  return cbc(key, iv);
}

export function encrypt(text: string): string {
  const salt = getRandomBytes(8);
  return base64.encode(concatBytes(utf8ToBytes(MARK), salt, createCipher(salt).encrypt(utf8ToBytes(text))));
}

/** A text that was not encrypted, or with another pass phrase, stays as it is. */
export function decrypt(text: string): string {
  try {
    // OpenSSL breaks the lines of long texts.
    const bytes = base64.decode(text.replace(/\s/g, ''));
    if (String.fromCharCode(...bytes.subarray(0, MARK.length)) !== MARK) return text;
    const plain = createCipher(bytes.subarray(MARK.length, SALT_END)).decrypt(bytes.subarray(SALT_END));
    return new TextDecoder('utf-8', { fatal: true, ignoreBOM: true }).decode(plain);
  } catch {
    return text;
  }
}
