import { leastOf } from './leastOf';

test.each([
  [4_983_754n, 0.03, 4_834_242n],
  [2n ** 100n, 0, 2n ** 100n],
  [1n, 0.5, 1n],
  [1000n, 1, 0n],
])('of %s less %f at least %s must arrive', (received, slippage, least) => {
  expect(leastOf(received, slippage)).toBe(least);
});
