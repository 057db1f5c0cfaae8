import type { BigNumber } from 'bignumber.js';
import { BN_ZERO, Decimal } from './decimal';

/** Takes the integer objects of the chain libraries too. */
export function anyNumberToBN(value?: string | number | { toNumber(): number }): BigNumber {
  if (value === undefined) return BN_ZERO;
  return new Decimal(typeof value === 'object' ? value.toNumber() : value);
}
