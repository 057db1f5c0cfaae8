import { hexToU8a, isHex, u8aEq } from '@polkadot/util';
import {
  blake2AsU8a,
  ed25519PairFromSeed,
  encodeAddress,
  ethereumEncode,
  hdEthereum,
  keyExtractPath,
  keyFromPath,
  mnemonicToLegacySeed,
  mnemonicToMiniSecret,
  secp256k1Compress,
  secp256k1PairFromSeed,
  sr25519PairFromSeed,
  sr25519Sign,
  sr25519Verify,
} from '@polkadot/util-crypto';
import { GENERIC_PREFIX } from '@/base/constants';
import type { KeyType } from '@/base/records/accounts';
import type { SeedPhrase } from './seedPhrase';

export type SubstrateKeyType = Extract<KeyType, 'sr25519' | 'ed25519' | 'ecdsa'>;

/** A Bitcoin account has several keys: its pair is the phrase's whole seed and the public key of the first node. */
export interface KeyPair {
  publicKey: Uint8Array;
  secretKey: Uint8Array;
}

/** Of a phrase's first EVM account. */
export const EVM_PATH = "m/44'/60'/0'/0/0";

const pairFromSeed: Record<SubstrateKeyType, (seed: Uint8Array) => KeyPair> = {
  sr25519: sr25519PairFromSeed,
  ed25519: ed25519PairFromSeed,
  ecdsa: secp256k1PairFromSeed,
};

/** The 64 bytes that EVM and Bitcoin wallets make of a phrase. */
const bip39Seed = (phrase: string) => mnemonicToLegacySeed(phrase, '', false, 64);

/** `path`: one or more steps, such as "//0". */
export function deriveKeyPair(type: SubstrateKeyType, pair: KeyPair, path: string): KeyPair {
  return keyFromPath(pair, keyExtractPath(path).path, type);
}

export function keyPairFromPhrase(type: KeyType, { phrase, path }: SeedPhrase): KeyPair {
  switch (type) {
    case 'ethereum': {
      const { publicKey, secretKey } = hdEthereum(bip39Seed(phrase), path ? path.slice(1) : EVM_PATH);
      return { publicKey, secretKey };
    }
    case 'bitcoin':
      return keyPairFromSecret('bitcoin', bip39Seed(phrase));
    default:
      return deriveKeyPair(type, pairFromSeed[type](mnemonicToMiniSecret(phrase)), path);
  }
}

/** The pair of a secret from which the wallet can make the public key: it can't for sr25519. */
export function keyPairFromSecret(type: Exclude<KeyType, 'sr25519'>, secretKey: Uint8Array): KeyPair {
  switch (type) {
    case 'ed25519':
      return ed25519PairFromSeed(secretKey.slice(0, 32));
    case 'bitcoin':
      return { publicKey: hdEthereum(secretKey).publicKey, secretKey };
    default:
      // The script version: it refuses a number that is not a key, where the other one fails for good.
      return secp256k1PairFromSeed(secretKey, true);
  }
}

/** "0x" and 64 hexadecimal digits. Throws when no EVM key can have this number. */
export function keyPairFromEvmSecret(text: string): KeyPair {
  const digits = /^0x([0-9a-f]{64})$/i.exec(text.trim())?.[1];
  try {
    if (digits) return keyPairFromSecret('ethereum', hexToU8a(`0x${digits}`));
  } catch {
    // falls through to the readable text
  }
  throw new Error('This is not a valid private key');
}

export function addressFromPublicKey(type: Exclude<KeyType, 'bitcoin'>, publicKey: Uint8Array): string {
  if (type === 'ethereum') return ethereumEncode(publicKey);
  return encodeAddress(type === 'ecdsa' ? blake2AsU8a(publicKey) : publicKey, GENERIC_PREFIX);
}

/**
 * The public key as the wallet gives it out beside a private one. For "ecdsa" it is the hashed key, since the plain one
 * is the same for an EVM account.
 */
export function sharedPublicKey(type: KeyType, publicKey: Uint8Array): Uint8Array {
  return type === 'ecdsa' ? blake2AsU8a(publicKey) : publicKey;
}

/** Whether an sr25519 secret belongs to the public key beside it. */
export function signsFor({ publicKey, secretKey }: KeyPair): boolean {
  const message = new Uint8Array([1]);
  return sr25519Verify(message, sr25519Sign(message, { publicKey, secretKey }), publicKey);
}

interface Match {
  type: KeyType;
  pair: KeyPair;
}

function matchBytes(publicKey: Uint8Array, secretKey: Uint8Array): Match | null {
  const isPublicKey = (key: Uint8Array) => u8aEq(publicKey, key);
  if (secretKey.length === 32) {
    const pair = keyPairFromSecret('ethereum', secretKey);
    if (isPublicKey(sharedPublicKey('ecdsa', pair.publicKey))) return { type: 'ecdsa', pair };
    return u8aEq(secp256k1Compress(publicKey), pair.publicKey) ? { type: 'ethereum', pair } : null;
  }
  if (secretKey.length !== 64) return null;
  if (publicKey.length === 33) {
    const pair = keyPairFromSecret('bitcoin', secretKey);
    return isPublicKey(pair.publicKey) ? { type: 'bitcoin', pair } : null;
  }
  const pair = keyPairFromSecret('ed25519', secretKey);
  if (u8aEq(secretKey, pair.secretKey)) return isPublicKey(pair.publicKey) ? { type: 'ed25519', pair } : null;
  return signsFor({ publicKey, secretKey }) ? { type: 'sr25519', pair: { publicKey, secretKey } } : null;
}

/**
 * Finds out what kind of account two keys make, given as "0x" texts in the forms of `sharedPublicKey`; null when they do
 * not belong together.
 */
export function matchKeys(publicKey: string, secretKey: string): Match | null {
  if (!isHex(publicKey) || !isHex(secretKey)) return null;
  try {
    return matchBytes(hexToU8a(publicKey), hexToU8a(secretKey));
  } catch {
    return null;
  }
}
