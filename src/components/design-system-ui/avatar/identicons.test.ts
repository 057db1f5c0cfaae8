/*
 * Compares each identicon drawing with a fixed face for one address.
 */
import { decodeAddress } from '@/base/addresses/codec';
import { drawBlockIdenticon } from './blockIdenticon';
import { drawPolkadotIdenticon } from './polkadotIdenticon';

// Both faces as other wallets draw them.

test('a Substrate account has its well-known face', () => {
  const dots = drawPolkadotIdenticon(decodeAddress('5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY'));
  expect(dots).toHaveLength(19);
  expect(dots[0]).toEqual({ cx: 32, cy: 8, r: 5, fill: 'hsl(112, 56%, 75%)' });
  // Dots 1 and 2 complete the first arm, 3 and 4 belong to the second, and 18 is the middle.
  expect([1, 2, 3, 4, 18].map((index) => dots[index]?.fill)).toEqual([
    'hsl(33, 56%, 15%)',
    'hsl(292, 56%, 53%)',
    'hsl(331, 56%, 35%)',
    'hsl(270, 56%, 53%)',
    'hsl(253, 56%, 35%)',
  ]);
});

test('an Ethereum account has its well-known face, whatever the case of its address', () => {
  const address = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
  const { background, inks } = drawBlockIdenticon(address);
  // A full stop marks the background, 0 the first ink and 1 the second. Each M command starts one
  // cell and names its column before its row, so the outline can be read back into a grid.
  const cells = Array.from({ length: 8 }, () => Array.from({ length: 8 }, () => '.'));
  inks.forEach(({ outline }, ink) => {
    for (const [, x, y] of outline.matchAll(/M(\d) (\d)/g)) {
      cells[Number(y)]![Number(x)] = String(ink);
    }
  });
  expect(cells.map((row) => row.join(''))).toEqual([
    '.00..00.',
    '00000000',
    '.001100.',
    '000..000',
    '01000010',
    '.000000.',
    '0.0..0.0',
    '0.0000.0',
  ]);
  expect(background).toBe('hsl(145, 94.7%, 57.7%)');
  // The address above is in mixed case; the drawing lowers it before using it as a seed.
  expect(drawBlockIdenticon(address.toLowerCase())).toEqual({ background, inks });
});
