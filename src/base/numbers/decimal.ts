import { BigNumber } from 'bignumber.js';

/**
 * The decimals of all amounts. A separate copy, so that no global setting changes how amounts are divided and rounded.
 * Texts of these numbers never have an exponent.
 */
export const Decimal = BigNumber.clone({
  DECIMAL_PLACES: 20,
  ROUNDING_MODE: BigNumber.ROUND_HALF_UP,
  EXPONENTIAL_AT: 1e9,
  // Anything that is not a number (a field just emptied) gives NaN, not an error.
  STRICT: false,
});

/** The decimals to count with: a chain without a token of its own reports -1. */
export const countDecimals = (decimals: number | null | undefined): number => Math.max(decimals || 0, 0);

export const BN_ZERO = new Decimal(0);
export const BN_ONE = new Decimal(1);
export const BN_TEN = new Decimal(10);
export const BN_WEI = new Decimal(1e9);
