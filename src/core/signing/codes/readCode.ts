import { hexToBytes } from '@noble/hashes/utils.js';
import { i18n } from '@/i18n/i18n';
import { FRAME_HEADER_LENGTH, MOST_FRAMES } from './format';

/**
 * The bytes in the data codewords of a QR symbol: mode 4, their length in one or two bytes, the bytes, terminator 0, and
 * "ec" and "11" in turn, which fill the symbol. Null for symbols that hold something else.
 */
export function rawDataToU8A(codewords: string): Uint8Array | null {
  let end = codewords.endsWith('ec') ? codewords.length - 2 : codewords.length;
  while (codewords.startsWith('ec11', end - 4)) end -= 4;
  if (!/^4[\da-f]*0$/i.test(codewords.slice(0, end))) return null;
  const content = codewords.slice(1, end - 1);
  const lengthDigits = [2, 4].find((digits) => {
    const length = parseInt(content.slice(0, digits), 16);
    return content.length === digits + 2 * length;
  });
  return lengthDigits === undefined ? null : hexToBytes(content.slice(lengthDigits));
}

/** One of the codes that hold a payload together. */
export interface ScannedFrame {
  frameCount: number;
  currentFrame: number;
  partData: Uint8Array;
}

/** Legacy forms of a payload begin with one of these; nobody writes them into several codes. */
const UNKNOWN_STARTS: unknown[] = [0x00, 0x7b];

export function readFrame(bytes: Uint8Array): ScannedFrame {
  const [, countHigh = 0, countLow = 0, indexHigh = 0, indexLow = 0] = bytes;
  const frameCount = countHigh * 0x100 + countLow;
  const currentFrame = indexHigh * 0x100 + indexLow;
  if (frameCount > MOST_FRAMES) throw new Error(i18n.errorMessage.framesToBig);
  const partData = bytes.slice(FRAME_HEADER_LENGTH);
  if (partData.length === 0 || (frameCount > 1 && currentFrame >= frameCount))
    throw new Error(i18n.errorMessage.qrCodeNotSupport);
  if (frameCount > 1 && currentFrame === 0 && UNKNOWN_STARTS.includes(partData[0]))
    throw new Error('Error decoding invalid part data.');
  return { frameCount, currentFrame, partData };
}
