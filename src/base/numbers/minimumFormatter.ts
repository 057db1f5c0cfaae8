import type { BigNumber } from 'bignumber.js';
import { balanceFormatter, DEFAULT_MAX, DEFAULT_MIN, type NumberFormatter, unitOf } from './balanceFormatter';
import { Decimal } from './decimal';

/** The power of ten of the last digit that `balanceFormatter` shows. */
function getLastPlace(number: BigNumber): number {
  if (number.gte(1e8)) return unitOf(number.toNumber())[0] - 2;
  if (number.gte(10 ** DEFAULT_MAX)) return 0;
  if (number.gte(1)) return -DEFAULT_MIN;
  const firstPlace = number.e ?? 0;
  return firstPlace < -DEFAULT_MAX ? -DEFAULT_MAX : firstPlace - DEFAULT_MIN + 1;
}

/** Like `balanceFormatter`, but never less than the number: the shown minimum must be accepted when it is typed. */
export const minimumFormatter: NumberFormatter = (value) => {
  const number = new Decimal(value);
  const place = getLastPlace(number);
  return balanceFormatter(number.shiftedBy(-place).integerValue(Decimal.ROUND_CEIL).shiftedBy(place).toFixed());
};
