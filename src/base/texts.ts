const bytesOf = (hex: string): number[] =>
  (hex.replace(/^0x/, '').match(/..?/g) ?? []).map((pair) => Number.parseInt(pair, 16));

/** Each byte of a hexadecimal text as one character, up to the first zero byte. */
export function hexToStr(hex: string): string {
  const bytes = bytesOf(hex);
  const end = bytes.indexOf(0);
  return utf16ToString(end < 0 ? bytes : bytes.slice(0, end));
}

export const hexToUTF16 = (hex: string): Uint8Array => Uint8Array.from(bytesOf(hex));

export const utf16ToString = (codes: Iterable<number>): string =>
  Array.from(codes, (code) => String.fromCharCode(code)).join('');
