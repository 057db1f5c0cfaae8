/*
 * Checks the way from a stored slippage to the sheet's choice, through typing, and back to a
 * fraction. Typing keeps unreadable text as it stands, and only reading turns it down.
 */
import { Decimal } from '@/base/numbers/decimal';
import { DEFAULT_SLIPPAGE, readSlippage, toSlippageChoice, typeSlippage } from './slippage';

const preset = toSlippageChoice(DEFAULT_SLIPPAGE);

test.each([
  ['0,7', '0.7', 0.007],
  ['100', '100', 1],
  ['0', '0', 0],
  ['2.', '2.', 0.02],
  ['.5', '.5', 0.005],
  ['-5', '-5', undefined],
  ['1.2.3', '1.2.3', undefined],
  ['1e1', '1e1', undefined],
  ['ten', 'ten', undefined],
  ['', '', undefined],
])('%p is shown as %p and means %p', (typed, text, slippage) => {
  const choice = typeSlippage(preset, typed);
  expect(choice).toEqual({ text });
  // "0,7" is held as "0.7" and read as 0.7 / 100 = 0.007; for "ten" there is no value to unwrap.
  expect(readSlippage(choice)?.slippage.toNumber()).toBe(slippage);
});

// `toBe` asks for the very same object: a refused edit hands back the earlier choice.
test.each(['100.5', '1000'])('%p can’t be typed', (typed) => expect(typeSlippage(preset, typed)).toBe(preset));

// 0.02 is flagged as a preset but equals none of the four, so the field starts empty.
test.each([
  [0.01, true, { option: 'option_3' }],
  [0.02, true, { text: '' }],
  [0.007, false, { text: '0.7' }],
  [0.01, false, { text: '1' }],
])('a slippage of %p opens the sheet with its own choice', (slippage, isCustomType, choice) => {
  expect(toSlippageChoice({ slippage: new Decimal(slippage), isCustomType })).toEqual(choice);
});
