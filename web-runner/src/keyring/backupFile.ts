import { hexToU8a, stringToU8a, u8aConcat, u8aEq, u8aToHex, u8aToString } from '@polkadot/util';
import {
  jsonDecrypt,
  jsonEncryptFormat,
  naclEncrypt,
  randomAsU8a,
  scryptEncode,
  scryptToU8a,
  sr25519PairFromSeed,
} from '@polkadot/util-crypto';
import { isRecord } from '@/base/isRecord';
import type { KeyType } from '@/base/records/accounts';
import { readAddress } from './addresses';
import { addressFromPublicKey, type KeyPair, keyPairFromSecret, signsFor } from './keyPairs';

/** The backup file that Substrate wallets share, version 3. */
export interface BackupFile {
  address: string;
  encoded: string;
  encoding: { content: string[]; type: string[]; version: string };
  meta: { name?: string; genesisHash?: string | null; whenCreated?: number };
}

/** With the key type that it names, and the address as the wallet stores it. */
export interface CheckedBackupFile extends BackupFile {
  type: KeyType;
}

const FILE_KEY_TYPES: readonly KeyType[] = ['sr25519', 'ed25519', 'ecdsa', 'ethereum', 'bitcoin'];
/** Marks a file of several accounts: a list of single files, enciphered once more with the same password. */
const BATCH = 'batch-pkcs8';
export const WRONG_PASSWORD = 'Wrong password';
const NO_BACKUP = 'This is not an account backup file';

/** The setting that every wallet of this file format reads; newer, harder ones are refused by older wallets. */
const SCRYPT = { N: 2 ** 15, r: 8, p: 1 };

// The enciphered part: header, secret key, divider, public key.
const HEADER = new Uint8Array([48, 83, 2, 1, 1, 48, 5, 6, 3, 43, 101, 112, 4, 34, 4, 32]);
const DIVIDER = new Uint8Array([161, 35, 3, 33, 0]);

function packKeyPair({ secretKey, publicKey }: KeyPair): Uint8Array {
  return u8aConcat(HEADER, secretKey, DIVIDER, publicKey);
}

function unpackKeyPair(type: KeyType, bytes: Uint8Array): KeyPair {
  const body = bytes.subarray(HEADER.length);
  const length = [64, 32].find((size) => u8aEq(body.subarray(size, size + DIVIDER.length), DIVIDER));
  if (!length || !u8aEq(bytes.subarray(0, HEADER.length), HEADER)) throw new Error('The backup file is damaged');
  const secretKey = body.slice(0, length);
  if (type !== 'sr25519') return keyPairFromSecret(type, secretKey);
  // Old files hold the seed of the key.
  if (length === 32) return sr25519PairFromSeed(secretKey);
  const pair = { secretKey, publicKey: body.slice(length + DIVIDER.length) };
  // Whoever made the file may have put any public key beside the secret one: the account's true key could be replaced.
  if (!signsFor(pair)) throw new Error('The backup file is damaged');
  return pair;
}

/** Enciphers a file's content as the format demands. */
export function encipher(bytes: Uint8Array, content: string[], password: string) {
  const { params, password: key, salt } = scryptEncode(stringToU8a(password), randomAsU8a(32), SCRYPT);
  const { encrypted, nonce } = naclEncrypt(bytes, key.subarray(0, 32));
  return jsonEncryptFormat(u8aConcat(scryptToU8a(salt, params), nonce, encrypted), content, true);
}

function decipher({ encoded, encoding }: Pick<BackupFile, 'encoded' | 'encoding'>, password: string): Uint8Array {
  try {
    const isPlain = [encoding.type].flat().includes('none');
    return jsonDecrypt({ encoded, encoding } as Parameters<typeof jsonDecrypt>[0], isPlain ? null : password);
  } catch {
    throw new Error(WRONG_PASSWORD);
  }
}

export function writeBackupFile(
  type: KeyType,
  pair: KeyPair,
  password: string,
  rest: Pick<BackupFile, 'address' | 'meta'>,
) {
  return {
    ...encipher(packKeyPair(pair), ['pkcs8', type], password),
    // The address of these two does not reveal the public key, so the format has the key in its place.
    address: type === 'ecdsa' || type === 'ethereum' ? u8aToHex(pair.publicKey) : rest.address,
    meta: rest.meta,
  };
}

function isEnciphered(value: unknown): value is Record<string, unknown> & Pick<BackupFile, 'encoded' | 'encoding'> {
  return (
    isRecord(value) &&
    typeof value.encoded === 'string' &&
    isRecord(value.encoding) &&
    Array.isArray(value.encoding.content)
  );
}

/** Only what has the right form: a name that is no text would keep the app from drawing its list of accounts. */
function readMeta(value: unknown): BackupFile['meta'] {
  const { name, genesisHash, whenCreated } = isRecord(value) ? value : {};
  return {
    ...(typeof name === 'string' && { name }),
    ...(typeof genesisHash === 'string' && { genesisHash }),
    ...(typeof whenCreated === 'number' && { whenCreated }),
  };
}

const isKeyType = (text: unknown): text is KeyType => FILE_KEY_TYPES.includes(text as KeyType);

/** The type of the account in a file. */
function typeOf({ encoding }: Pick<BackupFile, 'encoding'>): KeyType {
  const [format, type] = encoding.content;
  if (format !== 'pkcs8' || !isKeyType(type)) throw new Error(NO_BACKUP);
  return type;
}

/** Checks the form of a file that somebody chose. Throws when it is not a backup of one account. */
export function readBackupFile(value: unknown): CheckedBackupFile {
  if (!isEnciphered(value) || typeof value.address !== 'string') throw new Error(NO_BACKUP);
  const { address, encoded, encoding } = value;
  const type = typeOf(value);
  const stored =
    type === 'ecdsa' || (type === 'ethereum' && address.length > 42)
      ? addressFromPublicKey(type, hexToU8a(address))
      : type === 'bitcoin'
        ? address
        : readAddress(address);
  if (!stored) throw new Error(NO_BACKUP);
  return { type, address: stored, encoded, encoding, meta: readMeta(value.meta) };
}

export function openBackupFile(
  file: Pick<CheckedBackupFile, 'type' | 'encoded' | 'encoding'>,
  password: string,
): KeyPair {
  return unpackKeyPair(file.type, decipher(file, password));
}

/** The files of a batch. Each is still enciphered with the same password. */
export function openBatchBackupFile(value: unknown, password: string): CheckedBackupFile[] {
  if (!isEnciphered(value) || !value.encoding.content.includes(BATCH)) throw new Error(NO_BACKUP);
  const files: unknown = JSON.parse(u8aToString(decipher(value, password)));
  if (!Array.isArray(files)) throw new Error(NO_BACKUP);
  return files.map(readBackupFile);
}
