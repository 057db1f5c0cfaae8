/** Signing for another wallet, whose requests come as QR codes. Byte texts are "0x" hex. */
import type { DecodedCall } from './confirmations';

export interface QrSignSubstrateRequest {
  address: string;
  /** Signed as it is. */
  data: string;
  savePass: boolean;
  password: string;
  networkKey: string;
}

export interface QrSignEvmRequest {
  address: string;
  password: string;
  /** The unsigned transaction, or message bytes with or without "0x". */
  message: string;
  type: 'transaction' | 'message';
  chainId?: number;
}

export interface QrSignature {
  /** Substrate: begins with the type byte. */
  signature: string;
}

export interface ParsedEvmTransaction {
  /** Always there, also when empty: the form is known by it. */
  to: string;
  input: string;
  nonce: string | number;
  value: string | number;
  gas: string | number;
  gasPrice: string | number;
  data: string | DecodedCall;
}

export interface ParseSubstrateRequest {
  /** The payload with its length prefix. */
  data: string;
  networkKey: string;
}

export interface ParsedSubstrateCall {
  methodName: string;
  args: { argName: string; argValue: string | string[] }[];
}

export interface ParsedSubstrateTransaction {
  /** Always there: the form is known by it. */
  era: string | { phase: number; period: number };
  nonce: number;
  tip: number | string;
  method: string | ParsedSubstrateCall[];
}
