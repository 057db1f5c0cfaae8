import { calculateSwapRate } from './calculateSwapRate';

test.each([
  ['other decimals', ['10000000000', 10], ['5000000', 6], 5],
  ['more places than a quotient keeps', ['7300000', 6], ['2190000000000000000000', 18], 300],
  ['next to nothing for very much', ['1000000000000000000000000', 18], ['7', 8], 7e-14],
] as const)('%s', (_, [given, from], [received, to], rate) => {
  expect(calculateSwapRate(given, received, { decimals: from }, { decimals: to })).toBe(rate);
});
