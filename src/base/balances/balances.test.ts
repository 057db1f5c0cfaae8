/*
 * Pins how raw balances become amounts in a token's unit, values in the display currency and
 * texts. The expected values follow from dividing by a power of ten and multiplying by a price.
 */
import { getBalanceWithSi, parseBalanceString } from './balanceTexts';
import { getBalances } from './getBalances';
import {
  getTotalConvertedBalanceValue,
  hasAnyChildTokenBalance,
  parseBalancesInfo,
  type BalanceRow,
} from './parseBalancesInfo';

const describeRow = (row: BalanceRow) =>
  `${row.label} ${row.displayedSymbol} ${row.balanceValue.toFixed()} (${row.convertedBalanceValue.toFixed()})`;

// With one decimal, 100 free less 20 frozen leaves 8 transferable, and 10 reserved is 1. The total
// is 10 + 1 = 11, worth 55 at price 5; the children add 6 to make 61. A child named `constructor`
// matters because plain objects inherit that name, so a bare lookup would find a function.
test('a balance in rows', () => {
  const info = parseBalancesInfo(
    { 'acala|ACA|test': 5, 'acala|AUSD|test': 2 },
    {
      balanceItem: {
        free: '100',
        miscFrozen: '20',
        reserved: '10',
        feeFrozen: '5',
        children: { AUSD: { free: '300', decimals: 2 }, constructor: { free: '0', decimals: 0 } },
      },
      networkKey: 'acala',
      tokenDecimals: [1, 9],
      tokenSymbols: ['ACA'],
    },
    { ACA: { symbolAlt: 'Acala' } },
    { groups: ['TEST_NET'] },
    true,
  );

  expect(info.detailBalances.map(describeRow)).toEqual([
    'Transferable Acala 8 (40)',
    'Reserved balance Acala 1 (5)',
    'Locked balance Acala 2 (10)',
    'Frozen fee Acala 0.5 (2.5)',
  ]);
  expect(info.childrenBalances.map(describeRow)).toEqual([' aUSD 3 (6)', ' constructor 0 (0)']);
  expect([info.balanceValue.toNumber(), info.convertedBalanceValue.toNumber()]).toEqual([11, 55]);
  expect(getTotalConvertedBalanceValue(info).toNumber()).toBe(61);
  expect(hasAnyChildTokenBalance(info)).toBe(true);
});

// 150 with one decimal is 15. A price of 0 is kept as given; only a missing one makes the dollar
// token count as 1.
test.each<[string, number | undefined, number]>([
  ['aUSD', undefined, 15],
  ['aUSD', 0, 0],
  ['DOT', undefined, 0],
  ['DOT', 4, 60],
])('%s at the price %s', (symbol, price, expected) => {
  expect(getBalances({ balance: '150', decimals: 1, price, symbol }).convertedBalanceValue.toNumber()).toBe(expected);
});

// Exactly one million is still written in full, as the short form starts above it.
test.each([
  [2_500_000, '2.5 MDOT'],
  [1_000_000, '1,000,000 DOT'],
  [1234.5678, '1,234.57 DOT'],
])('%s as text', (amount, expected) => {
  expect(parseBalanceString(amount, 'DOT')).toBe(expected);
});

// 12345 is divided by 10^(2 + 3), giving 0.12345. At power 0 the unit's own text is ignored, and
// an unreadable balance counts as 0.
test('units of a token', () => {
  expect(getBalanceWithSi('12345', 2, { power: 3, text: 'Kilo' }, 'DOT')).toEqual(['0.12345', 'Kilo DOT']);
  expect(getBalanceWithSi('nonsense', 2, { power: 0, text: '-' }, 'DOT')).toEqual(['0', 'DOT']);
});
