/*
 * Formats swap amounts with the splitting and units of the balance text, but cuts fraction digits
 * below the unit range only at a limit the caller sets.
 */
import { DEFAULT_MAX, joinNumber, splitNumber, unitOf, type NumberFormatter } from './balanceFormatter';
import { Decimal } from './decimal';

/** The numbers of the swap screens: more digits than `balanceFormatter` shows, and never rounded. */
export const swapCustomFormatter: NumberFormatter = (value, options) => {
  const [integer, fraction] = splitNumber(value);
  // Zero becomes undefined too, and slice with an undefined end keeps the whole fraction.
  const digits = options?.maxNumberFormat || undefined;
  const size = Number(integer);

  if (size < 10 ** (digits ?? DEFAULT_MAX)) {
    return joinNumber(integer, fraction.length > 2 ? fraction.slice(0, digits) : fraction);
  }
  // Reached only with a limit below 8, since a larger one is handled above.
  if (size < 1e8) return `${integer}.${fraction.slice(0, digits)}`;
  const [power, letter] = unitOf(size);
  // The unit is applied to the integer part alone: 123456789.5 gives 123.456789 M.
  return `${new Decimal(integer).shiftedBy(-power).toFixed()} ${letter}`;
};
