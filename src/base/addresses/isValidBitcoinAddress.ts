import { sha256 } from '@noble/hashes/sha2.js';
import { bech32, bech32m, createBase58check } from '@scure/base';
import { isBitcoinAddress } from './isBitcoinAddress';

const base58check = createBase58check(sha256);

/** First bytes of addresses that pay to a key's or a script's hash, on the main and the test network. */
const HASH_KINDS: readonly (number | undefined)[] = [0x00, 0x05, 0x6f, 0xc4];

function isHashAddress(address: string): boolean {
  const bytes = base58check.decode(address);
  return bytes.length === 21 && HASH_KINDS.includes(bytes[0]);
}

function isSegwitAddress(address: `${string}1${string}`): boolean {
  const first = bech32.decodeUnsafe(address);
  const { words } = first ?? bech32m.decode(address);
  const { length } = bech32.fromWords(words.slice(1));
  return first ? words[0] === 0 && (length === 20 || length === 32) : words[0] === 1 && length === 32;
}

/** Whether the text is a Bitcoin address with a valid checksum: a mistyped one would lose the money sent to it. */
export function isValidBitcoinAddress(text: string): boolean {
  if (!isBitcoinAddress(text)) return false;
  try {
    return /^(bc|tb)1/.test(text) ? isSegwitAddress(text as `${string}1${string}`) : isHashAddress(text);
  } catch {
    return false;
  }
}
