import { Decimal } from './decimal';
import { groupDigits } from './groupDigits';

export interface FormatterOptions {
  /** Fraction digits of numbers from 1 on, significant digits of smaller ones. 0 means the default, 2. */
  minNumberFormat?: number;
  /** Integer digits above which the fraction is dropped, and the most leading zeros of a fraction. Default 6. */
  maxNumberFormat?: number;
}

/** Turns a plain decimal text ("1234.5") into the text that the screen shows. */
export type NumberFormatter = (value: string, options?: FormatterOptions | null) => string;

export const DEFAULT_MIN = 2;
export const DEFAULT_MAX = 6;

export function splitNumber(value: string): [integer: string, fraction: string] {
  const [integer = '', fraction = '0'] = value.split('.');
  return [integer, fraction];
}

export function joinNumber(integer: string, fraction: string): string {
  const kept = fraction.replace(/0+$/, '');
  return kept ? `${integer}.${kept}` : integer;
}

/** The power of ten and the letter with which an integer of 10^8 or more is shortened. */
export function unitOf(integer: number): [power: number, letter: string] {
  if (integer < 1e14) return [6, 'M'];
  return integer < 1e17 ? [9, 'B'] : [12, 'T'];
}

/** Numbers are cut, not rounded. */
function cutFraction(value: string, fraction: string, options?: FormatterOptions | null): string {
  const min = options?.minNumberFormat || DEFAULT_MIN;
  const max = options?.maxNumberFormat || DEFAULT_MAX;
  if (new Decimal(value).abs().gte(1)) return fraction.slice(0, min);
  const zeros = /^0*/.exec(fraction)?.[0].length ?? 0;
  return zeros < max ? fraction.slice(0, zeros + min) : '';
}

/** "12.34", "0.00012", "1234567", "123.46 M". Negative numbers are never shortened. */
export const balanceFormatter: NumberFormatter = (value, options) => {
  const [integer, fraction] = splitNumber(value);
  const size = Number(integer);
  if (size < 10 ** (options?.maxNumberFormat || DEFAULT_MAX)) {
    return joinNumber(integer, cutFraction(value, fraction, options));
  }
  if (size < 1e8) return integer;
  const [power, letter] = unitOf(size);
  return `${new Decimal(integer).shiftedBy(-power).toFixed(2)} ${letter}`;
};

/** Like `balanceFormatter`, with digits in groups instead of a unit letter. */
export const balanceNoPrefixFormater: NumberFormatter = (value, options) => {
  const [integer, fraction] = splitNumber(value);
  return joinNumber(groupDigits(integer), cutFraction(value, fraction, options));
};

export const PREDEFINED_FORMATTER: Readonly<Record<string, NumberFormatter>> = { balance: balanceFormatter };
