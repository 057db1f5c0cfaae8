/*
 * Checks the conversion by rate and by decimals, its rounding, and that long amounts keep their
 * digits.
 */
import type { ChainAsset } from '@/chain-registry/types';
import type { YieldPoolStatistic } from '@/core/messages/records/earning';
import { convertDerivativeToOriginToken } from './convertDerivativeToOriginToken';

const asset = (decimals: number) => ({ decimals }) as ChainAsset;

// In the second case 18 to 10 decimals moves the point 8 places, which leaves 12345678901.23 and
// drops the fraction; its missing rate counts as 1.
test.each([
  ['at the rate of the pool', '2500000000000', 1.4, 10, 10, '3500000000000'],
  ['between tokens of different decimals', '1234567890123456789', undefined, 18, 10, '12345678901'],
  ['a half goes up', '5', 0.5, 0, 0, '3'],
  ['with all the digits that there are', `1${'0'.repeat(76)}1`, 1, 18, 18, `1${'0'.repeat(76)}1`],
])('%s', (_, amount, exchangeRate, from, to, expected) => {
  const pool = { statistic: { assetEarning: [{ slug: '', exchangeRate }] } as unknown as YieldPoolStatistic };
  expect(convertDerivativeToOriginToken(amount, pool, asset(from), asset(to))).toBe(expected);
});
