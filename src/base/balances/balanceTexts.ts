import { BN_TEN, Decimal } from '@/base/numbers/decimal';

const roundToHundredths = (value: number) => Math.round(value * 100) / 100;
const write = (value: number) => roundToHundredths(value).toLocaleString('en-UK', { maximumFractionDigits: 4 });

/** "1,234.57 DOT", "2.5 MDOT". */
export const parseBalanceString = (amount: number, unit: string): string =>
  amount > 1e6 ? `${write(amount / 1e6)} M${unit}` : `${write(amount)} ${unit}`;

/** A balance in a larger or smaller unit of its token, and that unit's name. */
export function getBalanceWithSi(
  balance: string,
  decimals: number,
  si: { power: number; text: string },
  token: string,
): [balance: string, unit: string] {
  const amount = new Decimal(balance);
  const value = amount.isNaN() ? new Decimal(0) : amount.div(BN_TEN.pow(decimals + si.power));
  return [value.toFixed(), si.power === 0 ? token : `${si.text} ${token}`];
}
