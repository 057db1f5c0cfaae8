import { blake2b } from '@noble/hashes/blake2.js';
import { keccak_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base58 } from '@scure/base';
import { GENERIC_PREFIX } from '@/base/constants';

/**
 * SS58 and Ethereum address encoding. The chain libraries have it too, but would bring 190 kB of cryptography
 * into the app's start.
 */

const CHECKSUM_PREFIX = utf8ToBytes('SS58PRE');
const CHECKSUM_LENGTH = 2;
const KEY_LENGTH = 32;
/** The time to decode base 58 grows with the square of the text's length. */
const LONGEST_SS58 = 50;
const RESERVED_PREFIXES = [46, 47];
const HEX = /^0x([\da-fA-F]{2})+$/;

const checksumOf = (body: Uint8Array) => blake2b(concatBytes(CHECKSUM_PREFIX, body)).subarray(0, CHECKSUM_LENGTH);

/** Keys by address: lists ask for the same few over and over. Only addresses are kept, no other typed text. */
const remembered = new Map<string, Uint8Array>();
const REMEMBERED_LIMIT = 2000;

function remember(address: string, key: Uint8Array): void {
  if (remembered.size >= REMEMBERED_LIMIT) remembered.clear();
  remembered.set(address, key);
}

function decodeSs58(text: string): Uint8Array | null {
  if (text.length > LONGEST_SS58) return null;
  let bytes: Uint8Array;
  try {
    bytes = base58.decode(text);
  } catch {
    return null;
  }
  const first = bytes[0] ?? 0;
  const prefixLength = first & 0x40 ? 2 : 1;
  const end = bytes.length - CHECKSUM_LENGTH;
  if (first & 0x80 || RESERVED_PREFIXES.includes(first) || end - prefixLength !== KEY_LENGTH) return null;
  const checksum = checksumOf(bytes.subarray(0, end));
  if (!checksum.every((byte, index) => byte === bytes[end + index])) return null;
  const key = bytes.slice(prefixLength, end);
  remember(text, key);
  return key;
}

function decodeHex(text: string): Uint8Array | null {
  const key = hexToBytes(text.slice(2));
  return key.length === KEY_LENGTH || isEthereumAddress(text) ? key : null;
}

/** The public key behind an SS58 address of any prefix, an EVM address or a key in hexadecimal; null for other texts. */
export function tryDecodeAddress(text: string): Uint8Array | null {
  return remembered.get(text) ?? (HEX.test(text) ? decodeHex(text) : decodeSs58(text));
}

export function decodeAddress(text: string): Uint8Array {
  const key = tryDecodeAddress(text);
  if (!key) {
    // Without the text: it may be a secret that was typed into the wrong field.
    throw new Error('This is no valid address');
  }
  return key;
}

/** Whether the text is an SS58 address (any prefix, valid checksum), an EVM address or a key in hexadecimal. */
export const isAddress = (text: string): boolean => tryDecodeAddress(text) !== null;

/** Whether the text is an SS58 address with a valid checksum; a hexadecimal text is not one. */
export const isSs58Address = (text: string): boolean => !HEX.test(text) && isAddress(text);

export function encodeAddress(key: Uint8Array, prefix: number = GENERIC_PREFIX): string {
  if (key.length !== KEY_LENGTH) throw new Error(`A key of ${key.length} bytes has no SS58 address`);
  if (!Number.isInteger(prefix) || prefix < 0 || prefix > 16383 || RESERVED_PREFIXES.includes(prefix)) {
    throw new Error(`${prefix} is no SS58 prefix`);
  }
  const prefixBytes =
    prefix < 64
      ? [prefix]
      : [((prefix & 0b1111_1100) >> 2) | 0b0100_0000, (prefix >> 8) | ((prefix & 0b0000_0011) << 6)];
  const body = concatBytes(Uint8Array.from(prefixBytes), key);
  return base58.encode(concatBytes(body, checksumOf(body)));
}

/** The checksummed EVM address made of the last 20 bytes. */
export function encodeEthereumAddress(bytes: Uint8Array): string {
  const digits = bytesToHex(bytes.subarray(-20));
  const hash = bytesToHex(keccak_256(utf8ToBytes(digits)));
  const letters = digits.replace(/[a-f]/g, (letter, index: number) =>
    Number(`0x${hash[index]}`) > 7 ? letter.toUpperCase() : letter,
  );
  return `0x${letters}`;
}

/** "0x" and 40 digits; in mixed case the checksum must match. */
export function isEthereumAddress(text: string | undefined | null): boolean {
  if (!text || !/^0x[\da-fA-F]{40}$/.test(text)) return false;
  const digits = text.slice(2);
  return (
    digits === digits.toLowerCase() ||
    digits === digits.toUpperCase() ||
    encodeEthereumAddress(hexToBytes(digits)) === text
  );
}
