import {
  type Address,
  bytesToHex,
  hashMessage,
  type Hex,
  isAddressEqual,
  isHex,
  keccak256,
  recoverAddress,
  serializeSignature,
  serializeTransaction,
  type Signature,
  stringToHex,
  type TransactionSerializable,
  type TransactionSerializableLegacy,
} from 'viem';
import { sign } from 'viem/accounts';
import { isHexBytes } from '@/base/isHexBytes';
import type { EvmSignatureMethod, EvmSignatureRequest } from '@/core/messages/records/confirmations';
import { readTypedData, readTypedValues } from './typedData';

export interface EvmMessage {
  /** As the user sees it: exactly what is signed. */
  payload: EvmSignatureRequest['payload'];
  /** What is signed. */
  digest: Hex;
  /** The bytes for a QR signer; "" when such signers do not know this form. */
  hashPayload: Hex | '';
}

/** Reads a message that is to be signed. Throws when it cannot be signed as its method says. */
export function readEvmMessage(method: EvmSignatureMethod, data: unknown): EvmMessage {
  switch (method) {
    case 'eth_signTypedData':
    case 'eth_signTypedData_v1': {
      const { content, digest } = readTypedValues(data);
      return { payload: content, digest, hashPayload: '' };
    }
    case 'eth_signTypedData_v3':
    case 'eth_signTypedData_v4': {
      const { content, digest } = readTypedData(data);
      return { payload: { ...content }, digest, hashPayload: '' };
    }
    default: {
      if (typeof data !== 'string' || data === '' || data === '0x') throw new Error('The message is empty');
      const bytes = isHexBytes(data) ? (data as Hex) : stringToHex(data);
      // "eth_sign" too: the bare hash that it once meant could be a transaction.
      return {
        payload: data,
        digest: hashMessage({ raw: bytes }),
        hashPayload: method === 'personal_sign' ? bytes : '',
      };
    }
  }
}

const signDigest = (hash: Hex, secretKey: Uint8Array): Promise<Signature> =>
  sign({ hash, privateKey: bytesToHex(secretKey) });

/** "0x" and 65 bytes: r, s and v, which is 27 or 28. */
export const signEvmMessage = async ({ digest }: EvmMessage, secretKey: Uint8Array): Promise<Hex> =>
  serializeSignature(await signDigest(digest, secretKey));

/** For another wallet that shows a transaction or a message as bytes: "0x" and 65 bytes, with v as 27 or 28. */
export async function signForOther(
  type: 'transaction' | 'message',
  bytes: string,
  secretKey: Uint8Array,
): Promise<Hex> {
  const raw: Hex = `0x${bytes.replace(/^0x/, '')}`;
  return serializeSignature(
    await signDigest(type === 'transaction' ? keccak256(raw) : hashMessage({ raw }), secretKey),
  );
}

/**
 * The signature of another device. Such devices write v as 27 or 28, as 0 or 1, or with the chain id in several bytes:
 * what counts is the parity that gives back the account. Throws when the account has not signed this.
 */
async function readSignature(digest: Hex, signature: string, address: string): Promise<Signature> {
  if (isHex(signature) && signature.length > 130) {
    const [r, s]: [Hex, Hex] = [`0x${signature.slice(2, 66)}`, `0x${signature.slice(66, 130)}`];
    for (const yParity of [0, 1]) {
      const signer = await recoverAddress({ hash: digest, signature: { r, s, yParity } }).catch(() => null);
      if (signer && isAddressEqual(signer, address.toLowerCase() as Address))
        return { r, s, yParity, v: yParity ? 28n : 27n };
    }
  }
  throw new Error('The signature does not fit');
}

export const checkEvmSignature = async ({ digest }: EvmMessage, signature: string, address: string): Promise<Hex> =>
  serializeSignature(await readSignature(digest, signature, address));

/** A transaction on its way: the same bytes may be sent any number of times, and count once. */
export interface SignedEvmTransaction {
  bytes: Hex;
  /** Known before any node has seen it. */
  hash: Hex;
}

function withSignature(transaction: TransactionSerializable, signature: Signature): SignedEvmTransaction {
  const bytes = serializeTransaction(transaction, signature);
  return { bytes, hash: keccak256(bytes) };
}

export async function signEvmTransaction(
  transaction: TransactionSerializable,
  secretKey: Uint8Array,
): Promise<SignedEvmTransaction> {
  return withSignature(transaction, await signDigest(keccak256(serializeTransaction(transaction)), secretKey));
}

/** QR signers know the oldest form only. */
export type QrEvmTransaction = TransactionSerializableLegacy & { chainId: number; type: 'legacy' };

/** What a QR signer signs. */
export const qrEvmPayload = (transaction: QrEvmTransaction): Hex => serializeTransaction(transaction);

/** Adds the signature of a QR signer to its transaction. */
export async function joinEvmSignature(
  transaction: QrEvmTransaction,
  signature: string,
  address: string,
): Promise<SignedEvmTransaction> {
  return withSignature(transaction, await readSignature(keccak256(qrEvmPayload(transaction)), signature, address));
}
