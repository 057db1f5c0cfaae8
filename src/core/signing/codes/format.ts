/**
 * How wallets and cold devices write what is to be signed into QR codes. A code holds one frame: a zero, the count of
 * frames and the frame's index in two bytes each, and a part of the payload.
 */

export const MULTIPART_MARKER = 0x00;
export const FRAME_HEADER_LENGTH = 5;
/** Of the payload in one code: more squares than such a code has are hard to read from a phone's screen. */
export const FRAME_SIZE = 512;
/** Readers refuse longer codes. */
export const MOST_FRAMES = 50;

/** Begins the payloads for EVM accounts: the letter E. */
export const ETHEREUM_ID = 0x45;
/** Begins the payloads for Substrate accounts: the letter S. */
export const SUBSTRATE_ID = 0x53;
export const CRYPTO_ED25519 = 0x00;
export const CRYPTO_SR25519 = 0x01;

/** Begins the code of an account. */
export const ADDRESS_PREFIX = 'substrate';

/** What an EVM account is asked for. */
export const ETHEREUM_ACTION = { SIGN_HASH: 0, SIGN_TRANSACTION: 1, SIGN_MESSAGE: 2 } as const;
/** What a Substrate account is asked for. Mortal or not, the payload itself says how long a transaction lives. */
export const SUBSTRATE_ACTION = { SIGN_MORTAL: 0, SIGN_HASH: 1, SIGN_IMMORTAL: 2, SIGN_MSG: 3 } as const;

/** Two bytes, the high one first. */
export const encodeNumber = (value: number): Uint8Array => Uint8Array.of(value >> 8, value & 0xff);

/** A byte for each character. */
export const encodeString = (text: string): Uint8Array => Uint8Array.from(text, (character) => character.charCodeAt(0));

export const decodeString = (bytes: Uint8Array): string =>
  Array.from(bytes, (byte) => String.fromCharCode(byte)).join('');
