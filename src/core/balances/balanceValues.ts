import type { BigNumber } from 'bignumber.js';
import { BN_TEN, BN_ZERO, Decimal } from '@/base/numbers/decimal';

/** An integer text in the smallest unit as an amount in whole tokens. */
export const getBalanceValue = (balance: string, decimals: number): BigNumber =>
  new Decimal(balance).div(BN_TEN.pow(decimals));

export const getConvertedBalanceValue = (value: BigNumber | undefined, price: number): BigNumber =>
  value ? value.times(price) : BN_ZERO;
