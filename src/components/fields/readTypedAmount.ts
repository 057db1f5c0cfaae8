import { getOutputValuesFromString, isNumberText } from '@/base/numbers/amountTexts';

/** Length limit of an amount without a point. */
const LONGEST_INTEGER = 10;

/** What a typed or pasted text means. */
export interface TypedAmount {
  /** What the box shows from now on. */
  text: string;
  /** In the token's smallest unit; an empty text when there is no amount. */
  value: string;
  isValid: boolean;
}

/** No more fraction digits than the token has. */
function cutToLength(text: string, decimals: number): string {
  const point = text.indexOf('.');
  return text.slice(0, point < 0 ? LONGEST_INTEGER : point + 1 + decimals);
}

export function readTypedAmount(typed: string, decimals: number): TypedAmount {
  if (!typed) return { text: '', value: '', isValid: true };
  // Keypads of many languages have a comma in place of the point.
  const withPoints = typed.replaceAll(',', '.');
  if (!isNumberText(withPoints)) {
    // "12." on the way to "12.5" has to stay in the box.
    return { text: typed, value: '', isValid: false };
  }
  const text = cutToLength(withPoints, decimals);
  const value = getOutputValuesFromString(text, decimals);
  return { text, value, isValid: value !== '' };
}
