const hex = (value: number, digits: number) => value.toString(16).padStart(digits, '0');

/**
 * The data codewords of a QR symbol that holds these bytes in one segment, without padding: mode 4 (bytes), the length
 * in one or two bytes, the bytes, terminator 0. The readers of all platforms give the bytes only.
 */
export function toCodewords(bytes: Uint8Array): string {
  const length = hex(bytes.length, bytes.length < 0x100 ? 2 : 4);
  return `4${length}${Array.from(bytes, (byte) => hex(byte, 2)).join('')}0`;
}
