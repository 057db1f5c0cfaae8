/*
 * Checks the framing around the bytes; 256 of them need the four-digit length `0100`.
 */
import { toCodewords } from './toCodewords';

test.each([
  [[1, 2, 255], '4030102ff0'],
  [[], '4000'],
  [Array<number>(256).fill(0), `40100${'00'.repeat(256)}0`],
])('%j', (bytes, codewords) => {
  expect(toCodewords(Uint8Array.from(bytes))).toBe(codewords);
});
