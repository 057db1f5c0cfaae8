import { createQrSymbol, fitLogoArea } from './qrSymbol';

test.each([
  ['L', 0.03],
  ['M', 0.06],
  ['Q', 0.1],
  ['H', 0.14],
] as const)('the logo leaves a code of level %s readable', (level, share) => {
  for (let side = 21; side <= 177; side += 4) {
    const { x, y, width, height } = fitLogoArea(side, level, { width: 40, height: 60 });
    expect(width * height).toBeLessThanOrEqual(Math.max(1, share * side * side));
    expect([x * 2 + width, y * 2 + height]).toEqual([side, side]);
    expect(Number.isInteger(x) && Number.isInteger(y)).toBe(true);
  }
});

test('a small logo keeps its size', () => {
  expect(fitLogoArea(37, 'Q', { width: 5, height: 3 })).toEqual({ x: 16, y: 17, width: 5, height: 3 });
});

test('a text that no code can hold gives none', () => {
  expect(createQrSymbol('', 'Q')).toBeUndefined();
  expect(createQrSymbol('x'.repeat(3000), 'Q')).toBeUndefined();
  expect(createQrSymbol('x', 'Q')?.side).toBe(21);
});
