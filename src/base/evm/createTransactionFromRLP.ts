import { decode, type NestedUint8Array } from '@ethereumjs/rlp';
import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';

/** The transaction that a QR signer is asked to sign. Quantities are decimal texts. */
export interface Transaction {
  nonce: string;
  /** "0" when the transaction names a highest fee instead. */
  gasPrice: string;
  gas: string;
  /** Empty when the transaction creates a contract. */
  to: string;
  value: string;
  /** Empty when there is none. */
  data: string;
  ethereumChainId: string;
  isSafe: true;
}

type Field = NestedUint8Array[number];

interface Layout {
  /** How many fields the transaction has unsigned and signed. */
  lengths: number[];
  nonce: number;
  gasPrice?: number;
  gas: number;
  chainId: number;
}

/** Where each kind keeps its fields; recipient, value and data always follow the gas limit. */
const legacy: Layout = { lengths: [6, 9], nonce: 0, gasPrice: 1, gas: 2, chainId: 6 };
const typed: Record<number, Layout> = {
  1: { lengths: [8, 11], chainId: 0, nonce: 1, gasPrice: 2, gas: 3 },
  2: { lengths: [9, 12], chainId: 0, nonce: 1, gas: 4 },
  3: { lengths: [11, 14], chainId: 0, nonce: 1, gas: 4 },
  4: { lengths: [10, 13], chainId: 0, nonce: 1, gas: 4 },
};

function bytesAt(fields: Field[], index: number, lengths?: number[]): Uint8Array {
  const field = fields[index] ?? new Uint8Array();
  if (!(field instanceof Uint8Array) || (lengths && !lengths.includes(field.length))) {
    throw new Error('The transaction is malformed');
  }
  return field;
}

function quantityAt(fields: Field[], index: number): bigint {
  const bytes = bytesAt(fields, index);
  // No transaction writes leading zeros: chains refuse them, and a zero in the signature's place would look signed.
  if (bytes.length > 32 || bytes[0] === 0) throw new Error('The transaction is malformed');
  return bytes.length > 0 ? BigInt(`0x${bytesToHex(bytes)}`) : 0n;
}

/** A signed legacy transaction hides its chain in the signature's v; before that rule there was no chain id. */
function legacyChainId(fields: Field[]): bigint {
  const v = quantityAt(fields, legacy.chainId);
  const isSigned = quantityAt(fields, 7) > 0n;
  if (!isSigned) return v;
  return v >= 35n ? (v - 35n) / 2n : 0n;
}

function readTransaction(serialized: Uint8Array): Transaction {
  const kind = serialized[0] ?? 0;
  const isTyped = kind < 0x80;
  const layout = isTyped ? typed[kind] : legacy;
  const fields = decode(isTyped ? serialized.subarray(1) : serialized);
  if (!layout || !Array.isArray(fields) || !layout.lengths.includes(fields.length)) {
    throw new Error('The transaction is of no known kind');
  }

  const hexAt = (index: number, lengths?: number[]) => {
    const bytes = bytesAt(fields, index, lengths);
    return bytes.length > 0 ? `0x${bytesToHex(bytes)}` : '';
  };
  const textAt = (index: number) => quantityAt(fields, index).toString();
  return {
    nonce: textAt(layout.nonce),
    gasPrice: layout.gasPrice === undefined ? '0' : textAt(layout.gasPrice),
    gas: textAt(layout.gas),
    to: hexAt(layout.gas + 1, [0, 20]),
    value: textAt(layout.gas + 2),
    data: hexAt(layout.gas + 3),
    ethereumChainId: isTyped ? textAt(layout.chainId) : legacyChainId(fields).toString(),
    isSafe: true,
  };
}

/** Reads a serialized transaction of any kind from its hexadecimal text; null when it is none. */
export function createTransactionFromRLP(serialized: string): Transaction | null {
  try {
    return readTransaction(hexToBytes(serialized.replace(/^0x/, '')));
  } catch {
    return null;
  }
}
