import { balanceFormatter } from '@/base/numbers/balanceFormatter';
import { convertToSimpleNumber } from './convertToSimpleNumber';
import { formatAmount, formatBalance } from './formatBalance';
import { getNumberParts, splitNumberText } from './numberParts';

test.each([
  ['0', 0, '0 '],
  ['', 18, '0 '],
  [99999, 0, '99,999 '],
  [100000, 0, '100 K'],
  ['123456789', 0, '123.456789 M'],
  ['123456789012345678901234', 0, '123,456,789,012.345678901234 T'],
  [1, 3, '1 m'],
  ['20000000000', 18, '0.02 µ'],
  ['1000000', 18, '1 p'],
  [1, 18, '0.000001 p'],
  [-5, 0, '-5 '],
])('the simple number of %p with %p decimals is %p', (value, decimals, text) => {
  expect(convertToSimpleNumber(value, decimals)).toBe(text);
});

test('an amount is written with its symbol', () => {
  expect(formatAmount({ value: '1500000000000000000', decimals: 18, symbol: 'ETH' })).toBe('1.5 ETH');
  expect(formatAmount(undefined)).toBe('');
  expect(formatBalance('1', 18)).toBe('0');
});

test.each([
  ['-1000000000.56', { integer: '-1,000,000,000', fraction: '.56' }],
  ['1000.00 M', { integer: '1,000', fraction: '.00', unit: 'M' }],
  ['100000 B', { integer: '100,000', unit: 'B' }],
  ['-1,234,567.1234', { integer: '-1,234,567', fraction: '.1234' }],
])('%p is drawn in pieces', (text, parts) => {
  expect(splitNumberText(text)).toEqual(parts);
});

test('what cannot be formatted is shown as it is', () => {
  expect(getNumberParts('soon', 10, balanceFormatter)).toEqual({ integer: 'soon' });
  const broken = () => {
    throw new Error('No such unit');
  };
  expect(getNumberParts('1500', 2, broken)).toEqual({ integer: '1500' });
});
