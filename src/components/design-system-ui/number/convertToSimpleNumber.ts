import type { BigNumber } from 'bignumber.js';
import { countDecimals, Decimal } from '@/base/numbers/decimal';

/** From 10^-12 to 10^12, a thousand between neighbours. */
const units = ['p', 'n', 'µ', 'm', '', 'K', 'M', 'B', 'T'];
const WHOLE = units.indexOf('');

/** All digits of an amount with the unit that keeps it short: "123.456789 M". The token's symbol follows directly. */
export function convertToSimpleNumber(value: BigNumber.Value | undefined, decimals: number): string {
  let number = new Decimal(value || 0).shiftedBy(-countDecimals(decimals));
  if (number.isZero()) return '0 ';
  let unit = WHOLE;
  while (number.gte(1e5) && unit < units.length - 1) {
    number = number.shiftedBy(-3);
    unit++;
  }
  while (number.gt(0) && number.lt(0.01) && unit > 0) {
    number = number.shiftedBy(3);
    unit--;
  }
  return `${number.toFormat()} ${units[unit]}`;
}
