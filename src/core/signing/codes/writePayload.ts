import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { decodeAddress, isEthereumAddress } from '@/base/addresses/codec';
import {
  ADDRESS_PREFIX,
  CRYPTO_SR25519,
  encodeNumber,
  encodeString,
  ETHEREUM_ID,
  FRAME_HEADER_LENGTH,
  FRAME_SIZE,
  MOST_FRAMES,
  MULTIPART_MARKER,
  SUBSTRATE_ID,
} from './format';

const fromHex = (text: string): Uint8Array => hexToBytes(text.replace(/^0x/, ''));

/** For a Substrate account. The network's hash may carry more behind a "_". */
export const createSignPayload = (
  address: string,
  action: number,
  payload: Uint8Array,
  genesisHash: string,
): Uint8Array =>
  concatBytes(
    Uint8Array.of(SUBSTRATE_ID, CRYPTO_SR25519, action),
    decodeAddress(address),
    payload,
    fromHex(genesisHash.replace(/_.*/, '')),
  );

/** For an EVM account; no bytes for any other, since nobody could sign them. */
export const createEvmSignPayload = (address: string, action: number, payload: Uint8Array): Uint8Array =>
  isEthereumAddress(address)
    ? concatBytes(Uint8Array.of(ETHEREUM_ID, action), fromHex(address), payload)
    : new Uint8Array();

/** The code by which another wallet adds an account. */
export const createAddressPayload = (address: string, genesisHash: string): Uint8Array =>
  encodeString(`${ADDRESS_PREFIX}:${address}:${genesisHash}`);

/** Frames are larger than usual only where they would be too many. */
export function createFrames(bytes: Uint8Array): Uint8Array[] {
  const size = Math.max(FRAME_SIZE, Math.ceil(bytes.length / MOST_FRAMES));
  const count = Math.ceil(bytes.length / size);
  return Array.from({ length: count }, (_frame, index) => {
    const part = bytes.subarray(index * size, (index + 1) * size);
    const frame = new Uint8Array(FRAME_HEADER_LENGTH + part.length);
    frame.set([MULTIPART_MARKER, ...encodeNumber(count), ...encodeNumber(index)]);
    frame.set(part, FRAME_HEADER_LENGTH);
    return frame;
  });
}
