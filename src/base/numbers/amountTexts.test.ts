/*
 * Checks both directions between smallest units and typed text, including the cuts, signs and
 * spellings at the edges.
 */
import { getInputValuesFromString, getOutputValuesFromString } from './amountTexts';

// A fraction in the integer text is cut before the shift: 12.9 with 1 decimal becomes 12, then
// 1.2.
test.each([
  ['150', 2, '1.5'],
  ['1', 12, '0.000000000001'],
  ['100000000000000000', 18, '0.1'],
  ['123456789012345678901234567890', 18, '123456789012.34567890123456789'],
  ['12.9', 1, '1.2'],
  ['-100', 2, '-1'],
  ['', 18, '0'],
  ['abc', 0, '0'],
  // More than 20 fraction digits are rounded.
  ['1', 25, '0'],
  ['-1', 25, '0'],
  ['5', 21, '0.00000000000000000001'],
])('%p with %p decimals is read as %p', (integerText, decimals, text) => {
  expect(getInputValuesFromString(integerText, decimals)).toBe(text);
});

// Surplus digits are cut toward zero: -2.25 with 1 decimal is -22.5 and becomes -22.
test.each([
  ['0.1', 18, '100000000000000000'],
  ['123456789.123456789012345678', 18, '123456789123456789012345678'],
  ['0.001', 2, '0'],
  ['007.50', 2, '750'],
  ['.5', 1, '5'],
  ['-2.25', 1, '-22'],
  ['-0.01', 1, '0'],
  ['1', 25, '10000000000000000000000000'],
])('the typed %p with %p decimals is sent as %p', (text, decimals, integerText) => {
  expect(getOutputValuesFromString(text, decimals)).toBe(integerText);
});

// The last sample is a digit of another script, which \d does not match.
test.each(['', '-', '.', '1.', '1,5', '1e5', '1 000', ' 1', '1.2.3', '0x10', 'Infinity', '١'])(
  'the typed %p is no amount',
  (text) => expect(getOutputValuesFromString(text, 2)).toBe(''),
);
