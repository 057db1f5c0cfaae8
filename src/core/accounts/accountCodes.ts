import { isEthereumAddress, isSs58Address } from '@/base/addresses/codec';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import type { ValueOf } from '@/base/ValueOf';

const SUBSTRATE_PREFIX = 'substrate';
const ETHEREUM_PREFIX = 'ethereum';
const SECRET_PREFIX = 'secret';

/** The kind of code that a scanner expects. */
export const SCAN_TYPE = {
  SECRET: 'SECRET',
  QR_SIGNER: 'QR_SIGNER',
  READONLY: 'READONLY',
  TEXT: 'TEXT',
} as const;
export type ScanType = ValueOf<typeof SCAN_TYPE>;

/** An account as a code or a typed text names it. */
export interface QrScanResult {
  /** The address; of a code for import the secret key. */
  content: string;
  /** Of an EVM account the chain's id; of a code for import the public key. */
  genesisHash?: string;
  isAddress: boolean;
  isEthereum: boolean;
  isReadOnly: boolean;
  name?: string;
}

/** A name may hold colons itself. */
const readName = (fields: string[]): string | undefined => (fields.length > 0 ? fields.join(':') : undefined);

/** "substrate:ADDRESS:GENESIS_HASH:NAME" or "ethereum:ADDRESS@CHAIN_ID:NAME", as signing devices show their accounts. */
export function qrSignerScan(text: string): QrScanResult | null {
  const [prefix, account = '', ...rest] = text.split(':');
  const kind = { isAddress: true, isReadOnly: false };
  if (prefix === SUBSTRATE_PREFIX && account) {
    const [genesisHash, ...name] = rest;
    return { ...kind, content: account, genesisHash, isEthereum: false, name: readName(name) };
  }
  const [address = '', chainId = ''] = account.split('@');
  if (prefix === ETHEREUM_PREFIX && isEthereumAddress(address)) {
    return { ...kind, content: address, genesisHash: chainId, isEthereum: true, name: readName(rest) };
  }
  return null;
}

/** "secret:SECRET_KEY:PUBLIC_KEY:NAME", as the wallet exports an account. */
export function importQrScan(text: string): QrScanResult | null {
  const [prefix, secretKey, publicKey, ...name] = text.split(':');
  if (prefix !== SECRET_PREFIX || !secretKey || !publicKey) return null;
  return {
    content: secretKey,
    genesisHash: publicKey,
    isAddress: false,
    isEthereum: false,
    isReadOnly: false,
    name: readName(name),
  };
}

/** The text that `importQrScan` reads. */
export const writeSecretCode = (secretKey: string, publicKey: string, name?: string): string =>
  [SECRET_PREFIX, secretKey, publicKey, ...(name ? [name] : [])].join(':');

/** A bare address. A key in hexadecimal is none. */
export function readOnlyScan(text: string): QrScanResult | null {
  const isEthereum = isEthereumAddress(text);
  if (!isEthereum && !isSs58Address(text)) return null;
  // An address binds the account to no chain.
  return { content: reformatAddress(text), genesisHash: '', isAddress: true, isEthereum, isReadOnly: true };
}

export function getFunctionScan(type: ScanType): (text: string) => QrScanResult | null {
  if (type === SCAN_TYPE.READONLY) return readOnlyScan;
  return type === SCAN_TYPE.SECRET ? importQrScan : qrSignerScan;
}
