import { Decimal } from './decimal';

/** Operations on double-precision numbers: for estimates and what the user typed, never for amounts that are sent. */

export const toUnit = (amount: number, decimals: number): number => (amount === 0 ? 0 : amount / 10 ** decimals);

export const sumBN = (values: bigint[]): bigint => values.reduce((sum, value) => sum + value, 0n);

/** Reads a number with "," between its thousands; NaN when there is none. */
export const parseRawNumber = (text: string): number => Number.parseFloat(text.replaceAll(',', ''));

/** Writes out a number whose text has an exponent ("1.23e-7"). */
export function formatNumberString(text: string): string {
  const [mantissa = '', exponentText] = Number(text).toExponential().split('e');
  const digits = mantissa.replace('.', '');
  const exponent = Number(exponentText);
  return exponent < 0 ? `0.${'0'.repeat(-exponent - 1)}${digits}` : digits.padEnd(exponent + 1, '0');
}

/** Rounds halves up, 1.005 included: the point is moved in the text, where nothing gets lost. */
export function getRoundedDecimalNumber(value: string | number, digits = 2): string {
  const decimal = new Decimal(value);
  const plain = decimal.isFinite() ? decimal.toFixed() : '0';
  const shifted = Math.round(Number(`${plain}e+${digits}`));
  return String(Number(`${new Decimal(shifted).toFixed()}e-${digits}`));
}
