import { readTypedAmount } from './readTypedAmount';

test.each([
  // typed, decimals, shown, value
  ['1', 2, '1', '100'],
  ['1.', 2, '1.', null],
  ['1.5', 2, '1.5', '150'],
  ['0,5', 2, '0.5', '50'],
  ['1.2345', 2, '1.23', '123'],
  ['0.123456789012', 18, '0.123456789012', '123456789012000000'],
  ['123456789.25', 2, '123456789.25', '12345678925'],
  ['1.5', 0, '1.', null],
  ['1,2345', undefined, '1.2345', null],
  ['5', -1, '5', '5'],
  ['1,000.5', 2, '1,000.5', null],
  ['-', 2, '-', null],
  ['', 2, '', ''],
])('%p in a token of %p decimals shows %p and means %p', (typed, decimals, text, value) => {
  expect(readTypedAmount(typed, decimals)).toEqual({ text, value: value ?? '', isValid: value !== null });
});
