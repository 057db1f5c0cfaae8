import { stringToU8a, u8aToString } from '@polkadot/util';
import { base64Decode, base64Encode, naclDecrypt, naclEncrypt, randomAsU8a, scryptEncode } from '@polkadot/util-crypto';

/** Enciphered bytes and their nonce, both in Base64. */
export interface Sealed {
  nonce: string;
  data: string;
}

/** What is stored for the master password: the vault's key, enciphered with a key made from the password. */
export interface LockedVault {
  /** The work that each guess of the password costs. Stored, so that it can be raised. */
  scrypt: { N: number; r: number; p: number };
  salt: string;
  key: Sealed;
}

export type VaultKey = Uint8Array;

/** 32 MiB of memory three times over: as hard as the usual 128 MiB at once, which cheap phones do not have to spare. */
const SCRYPT = { N: 2 ** 15, r: 8, p: 3 };

function sealBytes(bytes: Uint8Array, key: Uint8Array): Sealed {
  const { encrypted, nonce } = naclEncrypt(bytes, key);
  return { nonce: base64Encode(nonce), data: base64Encode(encrypted) };
}

function openBytes({ nonce, data }: Sealed, key: Uint8Array): Uint8Array | null {
  return naclDecrypt(base64Decode(data), base64Decode(nonce), key);
}

/** The password counts exactly as it was typed. */
function keyFromPassword(password: string, { scrypt, salt }: Pick<LockedVault, 'scrypt' | 'salt'>): Uint8Array {
  return scryptEncode(stringToU8a(password), base64Decode(salt), scrypt).password.subarray(0, 32);
}

export function createVault(password: string, scrypt = SCRYPT): { vault: LockedVault; key: VaultKey } {
  const key = randomAsU8a(32);
  const lock = { scrypt, salt: base64Encode(randomAsU8a(32)) };
  return { vault: { ...lock, key: sealBytes(key, keyFromPassword(password, lock)) }, key };
}

/** null for a wrong password. */
export function openVault(vault: LockedVault, password: string): VaultKey | null {
  return openBytes(vault.key, keyFromPassword(password, vault));
}

export function seal(value: object, key: VaultKey): Sealed {
  return sealBytes(stringToU8a(JSON.stringify(value)), key);
}

/** Throws when the text was changed or belongs to another vault. */
export function unseal(sealed: Sealed, key: VaultKey): unknown {
  const bytes = openBytes(sealed, key);
  if (!bytes) throw new Error('The stored key is damaged');
  return JSON.parse(u8aToString(bytes));
}
