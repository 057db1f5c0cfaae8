/*
 * Checks the received amount and the minimum derived from it, with the edge cases of rounding.
 */
import type { ChainAsset } from '@/chain-registry/types';
import { getMinimumReceived, getReceivedAmount } from './swapAmounts';

const token = (decimals: number) => ({ decimals }) as ChainAsset;

test.each([
  // Given, its decimals, the rate, the target's decimals, the slippage; what arrives and the least of it.
  ['60000000', 6, 0.19946666666666665, 10, 0, '11.968', '11.968'],
  ['1000000000', 10, 0.0999, 6, 0.01, '0.00999', '0.009891'],
  ['500000000000000', 12, 0.009967508, 6, 0.03, '4.983754', '4.834242'],
  ['1', 18, 1, 18, 0.5, '0.000000000000000001', '0.000000000000000001'],
  ['123456789012345678', 18, 2, 18, 0, '0.246913578024691', '0.246913578024691'],
  ['5', 0, 0.1, 0, 1, '1', '0'],
])('%s (%d decimals) at %d', (fromAmount, fromDecimals, rate, toDecimals, slippage, received, minimum) => {
  // 60 tokens at the first rate make 11.967999999999999, which 15 digits round to 11.968.
  const amount = getReceivedAmount({ fromAmount, rate }, token(fromDecimals), token(toDecimals));
  expect(amount.toFixed()).toBe(received);
  // Rounded up to a step of the token: 4.983754 less 3% is 4.83424138, so 4.834242 with six
  // decimals.
  expect(getMinimumReceived(amount, slippage, token(toDecimals)).toFixed()).toBe(minimum);
});
