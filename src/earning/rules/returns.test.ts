/*
 * Checks the numbers behind staking returns with inputs small enough to work out by hand. It goes
 * from inflation to the returns made from it, then to averages and validator points, and ends with
 * texts and addresses in the chain's own form.
 */
import { TypeRegistry } from '@polkadot/types';
import { Decimal } from '@/base/numbers/decimal';
import type { ChainInfo } from '@/chain-registry/types';
import { calculateChainStakedReturn, calculateInflation, getCommission, getParaCurrentInflation } from './inflation';
import { parsePoolStashAddress } from './parsePoolStashAddress';
import { getTopValidatorByPoints, getValidatorPointsMap } from './rewardPoints';
import {
  calculateChainStakedReturnV2,
  calculateTernoaValidatorReturn,
  calculateValidatorStakedReturn,
  getAvgValidatorEraReward,
  getSupportedDaysByHistoryDepth,
} from './stakedReturn';

// The issuance is 100, so the stake reads as a percentage. Kusama gives 6.25 for both 60 and 100
// auctions because the count is capped at auctionMax.
test.each([
  ['polkadot', 50n, 0, 7.5],
  ['polkadot', 75n, 0, 10],
  ['polkadot', 85n, 0, 4.375],
  ['kusama', 50n, 60, 6.25],
  ['kusama', 50n, 100, 6.25],
  ['kusama', 50n, 10, 7.857],
  ['another', 60n, 0, 4.375],
])('%s with %d %% staked and %d auctions has an inflation of %d %%', (chain, staked, auctions, inflation) => {
  expect(calculateInflation(staked, 100n, auctions, chain)).toBeCloseTo(inflation, 3);
});

test('aleph chains pay the same amount each year', () => {
  expect(calculateInflation(1n, 3n * 10n ** 20n, 0, 'aleph')).toBe(10);
  // One unit short of a whole token rounds down to 0 tokens, which gives 0 instead of a division
  // by zero.
  expect(calculateInflation(1n, 10n ** 12n - 1n, 0, 'aleph')).toBe(0);
  // Half is staked, so 7.5 / 0.5 = 15, and nine tenths of that are 13.5.
  expect(calculateChainStakedReturn(7.5, 1n, 2n, 'aleph')).toBe(13.5);
});

test('the curve for unknown chains is what the first relay chain has really paid', () => {
  // Measured: its payouts of a day, or of a year in percent of all coins.
  const paid = [
    [155n, ((1.3216 * 365) / 10_004.7) * 100],
    [500n, 9.999],
    [550n, 6.268],
  ] as const;
  // Comparing the ratio with 1 to two digits allows a relative error of about half a percent,
  // whatever the size of the rate.
  for (const [staked, inflation] of paid)
    expect(calculateInflation(staked, 1000n, 0, 'another') / inflation).toBeCloseTo(1, 2);
});

test('returns follow from rewards, stake and commission', () => {
  const chain = { substrateInfo: { decimals: 10 } } as ChainInfo;
  const reward = new Decimal(1e10);
  expect(calculateChainStakedReturn(7.5, 1n, 2n, 'polkadot')).toBe(15);
  expect(calculateChainStakedReturnV2(chain, 1e13, 1, 5e12, reward)).toBeCloseTo(73, 6);
  expect(calculateChainStakedReturnV2(chain, 1e13, 1, 5e12, reward, true)).toBeCloseTo(88.05, 2);
  expect(calculateChainStakedReturnV2(chain, 1e13, 1, 0, reward)).toBe(0);
  // 15 * 3 / 4 is 11.25, and a commission of 10 percent leaves 10.125.
  expect(calculateValidatorStakedReturn(15, 4n, 3n, 10)).toBeCloseTo(10.125, 9);
  expect(calculateValidatorStakedReturn(15, 0n, 3n, 10)).toBe(0);
  expect(calculateTernoaValidatorReturn(100, 10_000, 5)).toBeCloseTo(346.75, 9);
});

test('eras without a reward on record are left out', () => {
  // The empty entry does not count in the divisor either: 30 / 2, not 30 / 3.
  expect(getAvgValidatorEraReward(3, ['10', '', '20']).toNumber()).toBe(15);
  expect(getAvgValidatorEraReward(1, ['']).toNumber()).toBe(0);
  expect([
    getSupportedDaysByHistoryDepth(4, 84),
    getSupportedDaysByHistoryDepth(4, 336),
    getSupportedDaysByHistoryDepth(4, 84, 10),
  ]).toEqual([21, 30, 9]);
});

test('the better half of the validators, the best first', () => {
  const points = getValidatorPointsMap({
    1: { individual: { A: '1,000', B: '5' } },
    2: { individual: { A: '20', C: '5' } },
  });
  expect(points.A?.toNumber()).toBe(1020);
  // Half of three validators is rounded up to two. B and C tie at 5 points, and the expected list
  // settles which of them follows A.
  expect(getTopValidatorByPoints(points)).toEqual(['A', 'C']);
  expect(getTopValidatorByPoints({})).toEqual([]);
});

test('texts of the chain codec are read', () => {
  const inflation = {
    expect: { min: '1,000', max: '2,000' },
    annual: { min: '3.00%', ideal: '4.50%', max: '5.00%' },
  };
  // Both limits belong to the ideal range; one below or one above leaves it.
  expect([999, 1000, 2000, 2001].map((stake) => getParaCurrentInflation(stake, inflation))).toEqual([3, 4.5, 4.5, 5]);
  expect(getCommission('12.50%')).toBe(12.5);
});

test('the account of a pool follows from its id', () => {
  const registry = new TypeRegistry();
  // The text of an address depends on this prefix, so it has to be set before the address is made.
  registry.setChainProperties(registry.createType('ChainProperties', { ss58Format: 0 }) as never);
  expect(parsePoolStashAddress({ registry }, 0, 1, new TextEncoder().encode('py/nopls'))).toBe(
    '13UVJyLnbVp8c4FQeiGCovEJbQuhsZKmtH4JmFwDA7oh7dSD',
  );
});
