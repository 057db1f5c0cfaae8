import { getOutputValuesFromString, isNumberText } from '@/base/numbers/amountTexts';
import { countDecimals } from '@/base/numbers/decimal';

/** The most digits of an amount without a point. */
const LONGEST_INTEGER = 10;

/** What a typed or pasted text means. */
export interface TypedAmount {
  /** What the box shows from now on. */
  text: string;
  /** In the token's smallest unit; an empty text when there is no amount. */
  value: string;
  isValid: boolean;
}

/** Such an amount is not taken at all: cut, it would be a tenth of what was meant. */
export const isTooLong = (typed: string): boolean => /^-?\d+$/.test(typed) && typed.length > LONGEST_INTEGER;

export function readTypedAmount(typed: string, decimals: number | undefined): TypedAmount {
  if (!typed) return { text: '', value: '', isValid: true };
  // Keypads of many languages have a comma in place of the point.
  const withPoints = typed.replaceAll(',', '.');
  if (!isNumberText(withPoints)) {
    // "12." on the way to "12.5" has to stay in the box.
    return { text: typed, value: '', isValid: false };
  }
  if (decimals === undefined) return { text: withPoints, value: '', isValid: false };
  // No more fraction digits than the token has.
  const point = withPoints.indexOf('.');
  const text = point < 0 ? withPoints : withPoints.slice(0, point + 1 + countDecimals(decimals));
  const value = getOutputValuesFromString(text, decimals);
  return { text, value, isValid: value !== '' };
}
