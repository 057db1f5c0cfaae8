/**
 * Requests that wait for the user. The queue runs in ascending order of the ids, compared as texts.
 * Amounts are integer texts in the smallest unit of their token.
 */
import type { AccountAuthType, WalletAccount } from '@/base/records/accounts';
import type { ChainEditInfo, ChainSpecInfo, ContractAssetType, MetadataDefinition } from './chains';
import type { ConnectWCRequest } from './walletConnect';

/** A request of the kinds that carry their content as `payload`. */
export interface ConfirmationRequest<Payload = unknown> {
  id: string;
  /** The page that asks; "" for the wallet's own requests. */
  url: string;
  /** Raised by the wallet itself. */
  isInternal: boolean;
  payload: Payload;
}

/** A site asks to connect. */
export interface AuthorizeRequest {
  id: string;
  url: string;
  request: {
    /** Absent: both. */
    accountAuthType?: AccountAuthType;
    /** Addresses that the site may use already. */
    allowedAccounts?: string[];
  };
}

/** A site offers metadata of a chain. */
export interface MetadataRequest {
  id: string;
  url: string;
  request: MetadataDefinition;
}

/** A message: unlike a transaction it has a non-empty `data`. */
export interface SignerPayloadRaw {
  address: string;
  data: string;
  type: 'bytes' | 'payload';
}

/** The common Substrate signer payload; numbers are "0x" hex texts. */
export interface SignerPayloadJSON {
  address: string;
  assetId?: number | object;
  blockHash: string;
  blockNumber: string;
  era: string;
  genesisHash: string;
  metadataHash?: string;
  method: string;
  mode?: number;
  nonce: string;
  signedExtensions: string[];
  specVersion: string;
  tip: string;
  transactionVersion: string;
  version: number;
  withSignedTransaction?: boolean;
}

export interface SigningRequest {
  id: string;
  url: string;
  isInternal: boolean;
  account: WalletAccount;
  /** What a QR signer signs. */
  hashPayload: string;
  request: { payload: SignerPayloadRaw | SignerPayloadJSON };
}

export interface AddNetworkRequest {
  /** Only a new network can be approved. */
  mode: 'insert' | 'update';
  chainEditInfo: ChainEditInfo;
  chainSpec?: ChainSpecInfo;
}

export interface AddTokenRequest {
  contractAddress: string;
  originChain: string;
  type: ContractAssetType;
  name: string;
  symbol: string;
  decimals: number;
  /** "" unless the wallet knows the token already; such a one can only be refused. */
  slug: string;
}

/** `hashPayload`: what a QR signer signs. Not a hash, but the whole unsigned transaction or message. */
interface Signable {
  account: WalletAccount;
  canSign: boolean;
  hashPayload: string;
}

/** By which sites ask to sign a message. */
export const evmSignatureMethods = [
  'eth_sign',
  'personal_sign',
  'eth_signTypedData',
  'eth_signTypedData_v1',
  'eth_signTypedData_v3',
  'eth_signTypedData_v4',
] as const;
export type EvmSignatureMethod = (typeof evmSignatureMethods)[number];

export interface EvmTypedValue {
  name: string;
  type: string;
  value: unknown;
}

export interface EvmSignatureRequest extends Signable {
  type: EvmSignatureMethod;
  /** A text; typed values for the first two typed forms; a typed-data object or its JSON text for v3 and v4. */
  payload: string | EvmTypedValue[] | Record<string, unknown>;
}

export interface DecodedArgument {
  name: string;
  value: string;
  children?: DecodedArgument[];
}

export interface DecodedCall {
  methodName: string;
  args: DecodedArgument[];
}

export interface EvmSendTransactionRequest extends Signable {
  chainId: number;
  to?: string;
  /** Absent: 0. */
  value?: string;
  /** "0x": none. */
  data?: string;
  /** The estimated fee, not gas units; "" when unknown. */
  estimateGas: string;
  isToContract: boolean;
  /** A text, possibly empty, when the call could not be decoded. */
  parseData: string | DecodedCall;
}

export interface BitcoinConfirmationRequest extends ConfirmationRequest<Pick<Signable, 'canSign' | 'hashPayload'>> {
  account: WalletAccount;
}

/** Every kind of request that can wait for the user, with its record. */
export interface RequestByConfirmationKind {
  authorizeRequest: AuthorizeRequest;
  metadataRequest: MetadataRequest;
  signingRequest: SigningRequest;
  connectWCRequest: ConnectWCRequest;
  addNetworkRequest: ConfirmationRequest<AddNetworkRequest>;
  addTokenRequest: ConfirmationRequest<AddTokenRequest>;
  switchNetworkRequest: ConfirmationRequest;
  evmSignatureRequest: ConfirmationRequest<EvmSignatureRequest>;
  evmSendTransactionRequest: ConfirmationRequest<EvmSendTransactionRequest>;
  bitcoinSignatureRequest: BitcoinConfirmationRequest;
  bitcoinSendTransactionRequest: BitcoinConfirmationRequest;
  bitcoinWatchTransactionRequest: BitcoinConfirmationRequest;
  bitcoinSendTransactionRequestAfterConfirmation: BitcoinConfirmationRequest;
  bitcoinSignPsbtRequest: BitcoinConfirmationRequest;
}

export type ConfirmationKind = keyof RequestByConfirmationKind;

export interface ConfirmationAnswer {
  id: string;
  isApproved: boolean;
  /** A QR signer's "0x" signature; anything else leaves the signing to the open keyring. */
  payload?: string | boolean;
  password?: string;
  /** Of the two external kinds. */
  signature?: string;
}

export interface CompleteBitcoinConfirmationRequest {
  bitcoinSendTransactionRequest: ConfirmationAnswer;
}

/** `savePass`: keep the keyring open after signing. */
export interface SignWithPasswordRequest {
  id: string;
  password: string;
  savePass: boolean;
}
