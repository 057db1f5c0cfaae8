/*
 * Pins both sides of the 20 point limit on iOS, and Android's constant extra 8.
 */
import { getTopSpace } from './getTopSpace';

test.each([
  ['an iPhone with a notch', 47, true, 47],
  ['an iPhone without one', 20, true, 28],
  ['Android', 47, false, 55],
])('%s', (_, topInset, isIos, expected) => {
  expect(getTopSpace(topInset, isIos)).toBe(expected);
});
