import type { BigNumber } from 'bignumber.js';
import { balanceFormatter, type FormatterOptions, type NumberFormatter } from '@/base/numbers/balanceFormatter';
import { Decimal } from '@/base/numbers/decimal';
import { formatNumber } from '@/base/numbers/formatNumber';
import { getThousandsSeparator, groupDigits } from '@/base/numbers/groupDigits';

/** A number's text in the pieces that are styled apart. */
export interface NumberParts {
  integer: string;
  /** With the decimal sign before the digits. */
  fraction?: string;
  /** "M", "B" or "T". */
  unit?: string;
}

// The device's own way to write a number. It is asked once: that is slow, and lists are full of numbers.
const thousandsSeparator = getThousandsSeparator();
const decimalSign = /4(.*)5/.exec((1234.56).toLocaleString())?.[1] ?? '.';

/** Splits a formatter's "1234.56 M"; digits that it has grouped already stay as they are. */
export function splitNumberText(text: string): NumberParts {
  const [, integer = text, fraction, unit] = /^([^. ]+)(?:\.(\d+))?(?: (.+))?$/.exec(text) ?? [];
  return {
    integer: groupDigits(integer, thousandsSeparator),
    fraction: fraction && decimalSign + fraction,
    unit,
  };
}

/** The pieces of an amount in the token's smallest unit; what can't be formatted is shown as it is. */
export function getNumberParts(
  value: BigNumber.Value,
  decimals: number,
  formatter: NumberFormatter,
  options?: FormatterOptions,
): NumberParts {
  const number = new Decimal(value);
  const ownText = { integer: typeof value === 'string' ? value : number.toFixed() };
  if (!number.isFinite()) return ownText;
  try {
    return splitNumberText(formatNumber(number, decimals, formatter, options));
  } catch {
    // A caller's own formatter must not take the whole screen down.
    return ownText;
  }
}

/** The same in one piece, for the long lists: each piece is an element to draw. */
export function getNumberText(value: BigNumber.Value, decimals: number): string {
  const { integer, fraction = '', unit } = getNumberParts(value, decimals, balanceFormatter);
  return `${integer}${fraction}${unit ? ` ${unit}` : ''}`;
}
