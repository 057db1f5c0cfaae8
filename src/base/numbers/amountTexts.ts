import { countDecimals, Decimal } from './decimal';

/** "5", "-5", ".5", "007.50"; not "1.", "1,5" or "1e5". */
export const isNumberText = (text: string): boolean => /^-?(\d+(\.\d+)?|\.\d+)$/.test(text);

/** An amount in the token's smallest unit ("150") as the user reads and types it ("1.5"). */
export function getInputValuesFromString(integerText: string, decimals: number): string {
  const [integer = ''] = integerText.split('.');
  const amount = new Decimal(isNumberText(integer) ? integer : 0);
  return amount.shiftedBy(-countDecimals(decimals)).decimalPlaces(20).toFixed();
}

/** A typed amount ("1.5") in the token's smallest unit ("150"); an empty text when it is no number. */
export function getOutputValuesFromString(text: string, decimals: number): string {
  if (!isNumberText(text)) return '';
  return new Decimal(text).shiftedBy(countDecimals(decimals)).integerValue(Decimal.ROUND_DOWN).toFixed();
}
