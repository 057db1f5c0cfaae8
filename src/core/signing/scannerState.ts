import { isJson } from '@/base/isJson';
import type { WalletAccount } from '@/base/records/accounts';
import type { ChainInfoMap } from '@/chain-registry/types';
import { findAccountByAddress } from '@/core/accounts/findAccountByAddress';
import type { ParsedEvmTransaction, ParsedSubstrateTransaction } from '@/core/messages/records/qrSigner';
import { i18n } from '@/i18n/i18n';
import { type FrameSlots, joinFrames, putFrame } from './codes/collectFrames';
import { rawDataToU8A, readFrame } from './codes/readCode';
import { constructDataFromBytes, type QrRequest } from './codes/readPayload';
import { SCANNER_QR_STEP } from './scannerStep';

export interface SignedRequest {
  /** Hex digits, for EVM accounts with "0x" in front. */
  signedData: string;
  /** The transaction as the engine has read it; null for messages. */
  parsedTx: ParsedEvmTransaction | ParsedSubstrateTransaction | null;
}

interface ScanState {
  step: typeof SCANNER_QR_STEP.SCAN_STEP;
  /** Of a payload that takes several codes. */
  multipartData: FrameSlots;
  /** Why the code in view can't be signed; "" when nothing is wrong. */
  message: string;
}

/** How far the signing for another wallet has come. */
export type ScannerState =
  | ScanState
  | { step: typeof SCANNER_QR_STEP.CONFIRM_STEP; request: QrRequest }
  | ({ step: typeof SCANNER_QR_STEP.FINAL_STEP; request: QrRequest } & SignedRequest);

/** What the camera has read: the text is empty when the code holds bytes, or garbled. */
export interface ScannedCode {
  data: string;
  rawData: string;
}

export type ScannerEvent =
  | { type: 'codeRead'; code: ScannedCode; chains: ChainInfoMap; accounts: WalletAccount[] }
  | ({ type: 'requestSigned'; request: QrRequest } & SignedRequest)
  /** The user starts over, or is done with the request. */
  | { type: 'left' };

export const initialScannerState: ScannerState = {
  step: SCANNER_QR_STEP.SCAN_STEP,
  multipartData: [],
  message: '',
};

/** Accounts have codes of their own. */
const isAddressString = (text: string): boolean => /^(0x|ethereum:|substrate:)/.test(text);

function readBytes({ data, rawData }: ScannedCode): Uint8Array {
  const bytes = isAddressString(data) || isJson(data) ? null : rawDataToU8A(rawData || data);
  if (!bytes) throw new Error(i18n.errorMessage.qrCodeNotSupport);
  return bytes;
}

function readRequest(payload: Uint8Array, chains: ChainInfoMap, accounts: WalletAccount[]): QrRequest {
  const request = constructDataFromBytes(payload, chains, accounts);
  if (findAccountByAddress(accounts, request.senderAddress)?.isExternal)
    throw new Error(i18n.errorMessage.externalAccount);
  return request;
}

/** The same state for the same code, which the camera reports with every picture. */
const stay = (state: ScanState, multipartData: FrameSlots, message: string): ScanState =>
  multipartData === state.multipartData && message === state.message ? state : { ...state, multipartData, message };

function read(state: ScanState, { code, chains, accounts }: Extract<ScannerEvent, { type: 'codeRead' }>): ScannerState {
  let { multipartData } = state;
  try {
    const frame = readFrame(readBytes(code));
    let payload: Uint8Array | null = frame.partData;
    if (frame.frameCount > 1) {
      multipartData = putFrame(multipartData, frame);
      payload = joinFrames(multipartData);
    }
    return payload
      ? { step: SCANNER_QR_STEP.CONFIRM_STEP, request: readRequest(payload, chains, accounts) }
      : stay(state, multipartData, '');
  } catch (error) {
    // A payload that was refused keeps its frames, and so its reason, until a frame of another one starts over.
    return stay(state, multipartData, (error as Error).message);
  }
}

export function reduceScanner(state: ScannerState, event: ScannerEvent): ScannerState {
  switch (event.type) {
    case 'codeRead':
      return state.step === SCANNER_QR_STEP.SCAN_STEP ? read(state, event) : state;
    case 'requestSigned': {
      const { request, signedData, parsedTx } = event;
      const isAwaited = state.step === SCANNER_QR_STEP.CONFIRM_STEP && state.request === request;
      return isAwaited ? { step: SCANNER_QR_STEP.FINAL_STEP, request, signedData, parsedTx } : state;
    }
    default:
      return initialScannerState;
  }
}
