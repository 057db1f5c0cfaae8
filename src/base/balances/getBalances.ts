import type { BigNumber } from 'bignumber.js';
import { BN_TEN, BN_ZERO, Decimal } from '@/base/numbers/decimal';

export const getConvertedBalance = (value: BigNumber | undefined, price: number | undefined): BigNumber =>
  value && price ? value.times(price) : BN_ZERO;

export interface Balances {
  /** In the token's unit. */
  balanceValue: BigNumber;
  /** In the display currency. */
  convertedBalanceValue: BigNumber;
  symbol: string;
}

/** Without a price a dollar token counts as one dollar, any other as worthless. */
export function getBalances(amount: {
  balance: BigNumber.Value;
  decimals: number;
  price?: number;
  symbol: string;
}): Balances {
  const { balance, decimals, symbol } = amount;
  const price = amount.price ?? (symbol.toLowerCase().includes('usd') ? 1 : 0);
  const balanceValue = new Decimal(balance).div(BN_TEN.pow(decimals));
  return { balanceValue, convertedBalanceValue: balanceValue.times(price), symbol };
}
