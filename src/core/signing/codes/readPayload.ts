import { blake2b } from '@noble/hashes/blake2.js';
import { bytesToHex, concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { isEthereumAddress } from '@/base/addresses/codec';
import { createTransactionFromRLP } from '@/base/evm/createTransactionFromRLP';
import type { WalletAccount } from '@/base/records/accounts';
import { toShort } from '@/base/toShort';
import { _isChainEvmCompatible, findNetworkJsonByGenesisHash } from '@/chain-registry/chains';
import type { ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import { findAccountByAddress } from '@/core/accounts/findAccountByAddress';
import { i18n } from '@/i18n/i18n';
import { CRYPTO_SR25519, ETHEREUM_ACTION, ETHEREUM_ID, SUBSTRATE_ACTION, SUBSTRATE_ID } from './format';

/** What another wallet wants signed. Bytes are "0x" hex. */
export type QrRequest = {
  /** As the wallet stores it. */
  senderAddress: string;
  /** What the signature covers. */
  dataToSign: string;
} & (
  | { type: 'transaction'; isEthereumStructure: true; recipientAddress: string; evmChainId: number }
  /** `rawPayload`: with the length in front of its call. */
  | { type: 'transaction'; isEthereumStructure: false; genesisHash: string; rawPayload: string }
  /** `isHash`: of unknown content; it may be a transaction. */
  | { type: 'message'; isEthereumStructure: false; genesisHash: string; isHash: boolean }
  | { type: 'message'; isEthereumStructure: true }
);

const HASH_LENGTH = 32;
/** Chains check the signature of the hash beyond this length. */
const LONGEST_UNHASHED = 256;
const [OPENING, CLOSING] = [utf8ToBytes('<Bytes>'), utf8ToBytes('</Bytes>')];

const toHex = (bytes: Uint8Array): string => `0x${bytesToHex(bytes)}`;

const startsWith = (bytes: Uint8Array, start: Uint8Array) => start.every((byte, index) => byte === bytes[index]);

/** Without its wrapper a message could be a transaction. */
function wrap(message: Uint8Array): Uint8Array {
  const isWrapped =
    message.length >= OPENING.length + CLOSING.length &&
    startsWith(message, OPENING) &&
    startsWith(message.subarray(-CLOSING.length), CLOSING);
  return isWrapped ? message : concatBytes(OPENING, message, CLOSING);
}

/** Removes the length in front of the call; what follows the call stays. */
function withoutLength(payload: Uint8Array): Uint8Array {
  // The two lowest bits say how many bytes the number itself takes.
  const bytesOfLength = [1, 2, 4][(payload[0] ?? 3) & 0b11];
  if (bytesOfLength === undefined) throw new Error('Scanned QR contains no valid extrinsic');
  const length = payload.slice(0, bytesOfLength).reduceRight((sum, byte) => sum * 0x100 + byte, 0) >>> 2;
  if (length === 0 || bytesOfLength + length >= payload.length)
    throw new Error('Scanned QR contains no valid extrinsic');
  return payload.subarray(bytesOfLength);
}

/** How far from the end a signed transaction names its network: some chains have the hash of their metadata behind it. */
const NETWORK_OFFSETS = [64, 65, 97];

/** The code names the network a second time, and that one is what the user reads. */
function checkNetwork(signed: Uint8Array, genesis: Uint8Array): void {
  if (!NETWORK_OFFSETS.some((offset) => signed.length > offset && startsWith(signed.subarray(-offset), genesis)))
    throw new Error('This transaction is for another network than its code says');
}

/** The account follows the first three bytes; it is shorter on networks with EVM accounts. */
function findSigner(payload: Uint8Array, genesisHash: string, chains: ChainInfoMap, accounts: WalletAccount[]) {
  let chain: ChainInfo | null = null;
  for (const isEvm of [false, true]) {
    chain = findNetworkJsonByGenesisHash(chains, genesisHash, isEvm);
    if (!chain) continue;
    const end = 3 + (_isChainEvmCompatible(chain) ? 20 : 32);
    const account = findAccountByAddress(accounts, toHex(payload.subarray(3, end)));
    if (account) return { account, content: payload.slice(end, -HASH_LENGTH) };
  }
  throw new Error(chain ? i18n.errorMessage.noSenderFound : i18n.errorMessage.noNetwork);
}

function readSubstrate(payload: Uint8Array, chains: ChainInfoMap, accounts: WalletAccount[]): QrRequest {
  const [, crypto, action] = payload;
  const genesisHash = toHex(payload.slice(-HASH_LENGTH));
  const { account, content } = findSigner(payload, genesisHash, chains, accounts);
  const signer = { senderAddress: account.address, isEthereumStructure: false, genesisHash } as const;
  switch (action) {
    case SUBSTRATE_ACTION.SIGN_MORTAL:
    case SUBSTRATE_ACTION.SIGN_IMMORTAL: {
      const signed = withoutLength(content);
      checkNetwork(signed, payload.subarray(-HASH_LENGTH));
      const dataToSign = toHex(signed.length > LONGEST_UNHASHED ? blake2b(signed, { dkLen: HASH_LENGTH }) : signed);
      return { ...signer, type: 'transaction', dataToSign, rawPayload: toHex(content) };
    }
    case SUBSTRATE_ACTION.SIGN_HASH:
    case SUBSTRATE_ACTION.SIGN_MSG: {
      if (crypto !== CRYPTO_SR25519) throw new Error('Only sr25519 accounts are supported for signing messages');
      const isHash = action === SUBSTRATE_ACTION.SIGN_HASH;
      // Anything longer that is signed as it is could be a whole transaction.
      if (isHash && content.length !== HASH_LENGTH) throw new Error('Scanned QR contains no valid hash');
      return { ...signer, type: 'message', isHash, dataToSign: toHex(isHash ? content : wrap(content)) };
    }
    default:
      throw new Error('Scanned QR should contain either extrinsic or a message to sign');
  }
}

function readEthereum(payload: Uint8Array, accounts: WalletAccount[]): QrRequest {
  const action = payload[1];
  const address = toHex(payload.slice(2, 22));
  const dataToSign = toHex(payload.slice(22));
  const isTransaction = action === ETHEREUM_ACTION.SIGN_TRANSACTION;
  if (!isTransaction && action !== ETHEREUM_ACTION.SIGN_HASH && action !== ETHEREUM_ACTION.SIGN_MESSAGE)
    throw new Error('Could not determine action type.');
  if (!isEthereumAddress(address) || dataToSign === '0x')
    throw new Error(`Scanned QR contains no valid ${isTransaction ? 'extrinsic' : 'message'}`);
  const transaction = isTransaction && createTransactionFromRLP(dataToSign);
  if (transaction === null) throw new Error('Cannot parse rlp transaction');
  if (transaction && transaction.ethereumChainId === '0')
    throw new Error('This transaction names no network: it would count on all of them');
  const account = findAccountByAddress(accounts, address);
  if (!account)
    throw new Error(
      isTransaction
        ? `No private key found for account ${address}.`
        : `No account was found in the app for the address ${address}.`,
    );
  const signer = { senderAddress: account.address, dataToSign, isEthereumStructure: true } as const;
  return transaction
    ? {
        ...signer,
        type: 'transaction',
        recipientAddress: transaction.to,
        evmChainId: Number(transaction.ethereumChainId),
      }
    : { ...signer, type: 'message' };
}

/** Reads a whole payload. Throws, with a text for the user, when the wallet can't sign it. */
export function constructDataFromBytes(
  payload: Uint8Array,
  chains: ChainInfoMap,
  accounts: WalletAccount[],
): QrRequest {
  if (payload[0] === ETHEREUM_ID) return readEthereum(payload, accounts);
  if (payload[0] === SUBSTRATE_ID) return readSubstrate(payload, chains, accounts);
  throw new Error(`Payload is not formated correctly: ${toShort(payload.join(','), 100, 0)}`);
}
