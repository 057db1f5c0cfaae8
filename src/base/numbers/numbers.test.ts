/*
 * Pins down how numbers are shown, rounded and parsed. One table runs the same values through the
 * balance and swap formatters, so their differences can be read across a row; the later tests
 * cover minimums, grouping, exact amounts for sending and the helpers on doubles.
 */
import { balanceFormatter, balanceNoPrefixFormater } from './balanceFormatter';
import { formatNumber, toBNString } from './formatNumber';
import { groupDigits } from './groupDigits';
import { minimumFormatter } from './minimumFormatter';
import { formatNumberString, getRoundedDecimalNumber, parseRawNumber, toUnit } from './plainNumbers';
import { swapCustomFormatter } from './swapCustomFormatter';

// The rows sit on both sides of each limit. Five leading zeros still show digits, six give "0" in
// the balance text. The letter changes at 10^14, so 99999999999999 is still in M and rounds up to
// 100000000.00 M.
test.each([
  ['12.3456', '12.34', '12.3456', '12.3456'],
  ['12.005', '12', '12.005', '12.005'],
  ['999999.999', '999999.99', '999999.999', '999999.999'],
  ['1000000', '1000000', '1000000.0', '1000000'],
  ['1234567.891', '1234567', '1234567.891', '1234567.891'],
  ['100000000', '100.00 M', '100 M', '100 M'],
  ['123456789.5', '123.46 M', '123.456789 M', '123.456789 M'],
  ['99999999999999', '100000000.00 M', '99999999.999999 M', '99999999.999999 M'],
  ['100000000000000', '100000.00 B', '100000 B', '100000 B'],
  ['123456789012345678', '123456.79 T', '123456.789012345678 T', '123456.789012345678 T'],
  ['0.123456', '0.12', '0.123456', '0.123456'],
  ['0.000123456', '0.00012', '0.000123456', '0.00012345'],
  ['0.0000015', '0.0000015', '0.0000015', '0.0000015'],
  ['0.0000005', '0', '0.0000005', '0.0000005'],
  ['0.1000', '0.1', '0.1', '0.1'],
  ['0', '0', '0', '0'],
  ['-0.05', '-0.05', '-0.05', '-0.05'],
  ['-1234567.891', '-1234567.89', '-1234567.891', '-1234567.891'],
])('%s is shown as %s, in the swap as %s and %s', (value, balance, swap, swapOfEight) => {
  expect(balanceFormatter(value)).toBe(balance);
  // Zeros must act like missing options.
  expect(balanceFormatter(value, { minNumberFormat: 0, maxNumberFormat: 0 })).toBe(balance);
  expect(swapCustomFormatter(value, null)).toBe(swap);
  expect(swapCustomFormatter(value, { maxNumberFormat: 8 })).toBe(swapOfEight);
});

// From 1 on the option counts fraction digits; below 1 it counts from the first nonzero digit, so
// 0.000123456 keeps three zeros and four digits.
test('more digits on request', () => {
  expect(balanceFormatter('12.3456', { minNumberFormat: 4 })).toBe('12.3456');
  expect(balanceFormatter('0.000123456', { minNumberFormat: 4 })).toBe('0.0001234');
});

// Rounding goes up at the last place shown: 123450001 counts as 12345.0001 steps of 10000, becomes
// 12346 steps and reads 123.46 M.
test.each([
  ['1.239999999999', '1.24'],
  ['1.24', '1.24'],
  ['0.00012000001', '0.00013'],
  ['0.0999', '0.1'],
  ['0.00000001', '0.000001'],
  ['0', '0'],
  ['1234567.1', '1234568'],
  ['123450001', '123.46 M'],
])('a minimum of %s is shown as %s', (value, expected) => {
  expect(minimumFormatter(value)).toBe(expected);
});

// The commas come from the locale of the test run; only the last check passes its own separator.
test('digits in groups', () => {
  expect(balanceNoPrefixFormater('-1234567890.129')).toBe('-1,234,567,890.12');
  expect(balanceNoPrefixFormater('123.000129')).toBe('123');
  expect(groupDigits('1234567', '.')).toBe('1.234.567');
});

// 123 with 10 decimals is 0.0000000123, whose seven leading zeros are over the limit of six, so
// "0" is shown.
test.each([
  ['1234567890000', 10, '123.45'],
  ['123', 10, '0'],
  ['5000000000000000000', 18, '5'],
  [0, 12, '0'],
])('%s with %i decimals is %s', (amount, decimals, expected) => {
  expect(formatNumber(amount, decimals)).toBe(expected);
});

// The first amount has 25 digits, more than a double can hold, so this fails if the text ever
// passes through a number.
test('amounts for the wire are exact', () => {
  expect(toBNString('1234567.000000000000000001', 18)).toBe('1234567000000000000000001');
  expect(toBNString('0.1', 30)).toBe(`1${'0'.repeat(29)}`);
});

// For 1.23e-7 the digits 123 follow six zeros; for 1.2345e+21 the digits 12345 are padded to 22
// places.
test.each([
  ['1.23e-7', '0.000000123'],
  ['1.2345e+21', `12345${'0'.repeat(17)}`],
])('%s written out', (text, expected) => {
  expect(formatNumberString(text)).toBe(expected);
});

// Math.round takes halves toward positive infinity, so 2.5 becomes 3 but -2.5 becomes -2. Text
// that is no number counts as 0.
test.each<[string | number, number | undefined, string]>([
  [1.005, undefined, '1.01'],
  [2.5, 0, '3'],
  [-2.5, 0, '-2'],
  [0.0000001, undefined, '0'],
  ['1234567.891', 1, '1234567.9'],
  ['nonsense', undefined, '0'],
])('%s rounded to %s digits is %s', (value, digits, expected) => {
  expect(getRoundedDecimalNumber(value, digits)).toBe(expected);
});

test('typed and estimated numbers', () => {
  // Parsing stops at the first character that can't belong to the number, so a trailing token name
  // does no harm.
  expect(parseRawNumber('1,234,567.5 DOT')).toBe(1234567.5);
  expect(parseRawNumber('DOT')).toBeNaN();
  expect([toUnit(0, 10), toUnit(25, 1)]).toEqual([0, 2.5]);
});
