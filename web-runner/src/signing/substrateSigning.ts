import { createPair } from '@polkadot/keyring/pair';
import { TypeRegistry } from '@polkadot/types';
import { hexToU8a, isHex, stringToU8a, u8aConcat, u8aIsWrapped, u8aToHex } from '@polkadot/util';
import {
  blake2AsU8a,
  decodeAddress,
  ed25519Verify,
  encodeAddress,
  secp256k1Verify,
  sr25519Verify,
} from '@polkadot/util-crypto';
import { isHexBytes } from '@/base/isHexBytes';
import { siteLimits } from '@/base/siteLimits';
import type { SignerPayloadJSON } from '@/core/messages/records/confirmations';
import type { KeyPair, SubstrateKeyType } from '../keyring/keyPairs';

/** A transaction or a message as it is signed. */
export interface SubstrateSignable {
  /** What a QR signer gets: of a transaction with the length in front of its call. */
  hashPayload: string;
  /** What the signature covers. */
  bytes: Uint8Array;
  isMessage: boolean;
}

export interface ReadPayload extends SubstrateSignable {
  /** The payload as it has been understood: what the user sees of it is what is signed. */
  payload: SignerPayloadJSON;
}

/** Beyond this length chains check the signature of the hash. */
const LONGEST_UNHASHED = 256;
interface SignatureKind {
  /** Comes before the signature. */
  type: number;
  verify: (message: Uint8Array, signature: Uint8Array, account: Uint8Array) => boolean;
}

const secp256k1 =
  (hash: 'blake2' | 'keccak'): SignatureKind['verify'] =>
  (message, signature, account) =>
    secp256k1Verify(message, signature, account, hash);

const kinds: SignatureKind[] = [
  { type: 0, verify: ed25519Verify },
  { type: 1, verify: sr25519Verify },
  { type: 2, verify: secp256k1('blake2') },
];
/** Chains with EVM accounts know one kind only, and name it nowhere. */
const evmKinds: SignatureKind[] = [{ type: 2, verify: secp256k1('keccak') }];
const EVM_ACCOUNT_LENGTH = 20;

/**
 * The signed bytes do not show where one part ends and the next begins. A site that could leave out the parts that name
 * the chain, or change their order, would get a signature for another chain than the one that the user sees, or with the
 * nonce as the tip.
 */
const USUAL_ORDER =
  /^(CheckSpecVersion|CheckVersion),(CheckTxVersion,)?CheckGenesis,(CheckMortality|CheckEra),CheckNonce(,Charge\w+)*$/;

function checkExtensions(extensions: unknown): asserts extensions is string[] {
  const isList = Array.isArray(extensions) && extensions.every((name) => typeof name === 'string');
  const binding = isList
    ? extensions.filter((name) => /^(Check((Spec|Tx)?Version|Genesis|Mortality|Era|Nonce)|Charge\w+)$/.test(name))
    : [];
  if (!USUAL_ORDER.test(binding.join())) throw new Error('The parts of the transaction are not in the usual order');
}

function understand(asked: SignerPayloadJSON): ReadPayload {
  const { signedExtensions, version, address, blockNumber, assetId, mode, metadataHash } = asked;
  const registry = new TypeRegistry();
  registry.setSignedExtensions(signedExtensions);
  const read = registry.createType('ExtrinsicPayload', asked, { version });
  const number = (type: 'u32' | 'u128', value: bigint | string) => registry.createType(type, value).toHex();
  return {
    hashPayload: read.toHex(),
    bytes: read.toU8a(true),
    isMessage: false,
    payload: {
      address,
      blockHash: read.blockHash.toHex(),
      blockNumber: number('u32', blockNumber),
      era: read.era.toHex(),
      genesisHash: read.genesisHash.toHex(),
      method: read.method.toHex(),
      nonce: number('u32', read.nonce.toBigInt()),
      signedExtensions,
      specVersion: read.specVersion.toHex(),
      tip: number('u128', read.tip.toBigInt()),
      transactionVersion: read.transactionVersion.toHex(),
      version,
      ...(assetId != null && { assetId }),
      ...(mode != null && { mode }),
      ...(metadataHash != null && { metadataHash }),
    },
  };
}

/** Reads a transaction that is to be signed. Needs neither the chain's metadata nor a connection. */
export function readSubstratePayload(asked: SignerPayloadJSON): ReadPayload {
  const { method, ...others } = asked;
  // To read an endless number would block the engine.
  if (JSON.stringify(others).length > siteLimits.short) throw new Error('The transaction is too long');
  checkExtensions(asked.signedExtensions);
  try {
    if (asked.version === 4 && isHex(method) && method.length > 2) return understand(asked);
  } catch {
    // falls through to the readable text
  }
  throw new Error('The wallet cannot read this transaction');
}

/** A message always in its wrapper: bare bytes could be a transaction. */
export function readSubstrateMessage(message: string): SubstrateSignable {
  const bytes = isHexBytes(message) ? hexToU8a(message) : stringToU8a(message);
  if (bytes.length === 0) throw new Error('The message is empty');
  // The shared function would also take Ethereum's prefix for a wrapper.
  const wrapped = u8aIsWrapped(bytes, false) ? bytes : u8aConcat('<Bytes>', bytes, '</Bytes>');
  return { hashPayload: u8aToHex(wrapped), bytes: wrapped, isMessage: true };
}

const signedBytes = ({ bytes, isMessage }: SubstrateSignable): Uint8Array =>
  !isMessage && bytes.length > LONGEST_UNHASHED ? blake2AsU8a(bytes) : bytes;

/** Signs bytes as they are. The signature begins with the byte that names its type. */
export const signBytes = (bytes: string, type: SubstrateKeyType | 'ethereum', pair: KeyPair): string =>
  u8aToHex(createPair({ toSS58: encodeAddress, type }, pair).sign(hexToU8a(bytes), { withType: true }));

/** The signature as "0x" hex: of a transaction with the byte that names its type, as nodes want it. */
export function signSubstrate(signable: SubstrateSignable, type: SubstrateKeyType | 'ethereum', pair: KeyPair): string {
  const signer = createPair({ toSS58: encodeAddress, type }, pair);
  // Chains with EVM accounts know one type only, and name it nowhere.
  const withType = !signable.isMessage && type !== 'ethereum';
  return u8aToHex(signer.sign(signedBytes(signable), { withType }));
}

/**
 * Checks a signature that another device has made, with or without the byte for its type, and returns it in the form
 * of `signSubstrate`. Throws when the account has not signed exactly this.
 */
export function checkSubstrateSignature(signable: SubstrateSignable, signature: string, address: string): string {
  const given = isHex(signature) ? hexToU8a(signature) : new Uint8Array();
  const account = decodeAddress(address);
  const message = signedBytes(signable);
  const isEvm = account.length === EVM_ACCOUNT_LENGTH;
  for (const { type, verify } of isEvm ? evmKinds : kinds) {
    const fits = (bare: Uint8Array): boolean => {
      try {
        return verify(message, bare, account);
      } catch {
        return false; // of another length
      }
    };
    const bare = [given, ...(given[0] === type ? [given.subarray(1)] : [])].find(fits);
    if (bare) return u8aToHex(signable.isMessage || isEvm ? bare : u8aConcat([type], bare));
  }
  throw new Error('The signature does not fit');
}
