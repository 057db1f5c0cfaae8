import type { BigNumber } from 'bignumber.js';
import { balanceFormatter, type FormatterOptions, type NumberFormatter } from './balanceFormatter';
import { BN_TEN, countDecimals, Decimal } from './decimal';

/** The text for an amount in the token's smallest unit. */
export const formatNumber = (
  amount: BigNumber.Value,
  decimals: number,
  formatter: NumberFormatter = balanceFormatter,
  options?: FormatterOptions | null,
): string => formatter(new Decimal(amount).div(BN_TEN.pow(countDecimals(decimals))).toFixed(), options);

/** An amount in the token's unit as integer text in its smallest unit. */
export const toBNString = (value: BigNumber.Value, decimals: number): string =>
  new Decimal(value).times(BN_TEN.pow(countDecimals(decimals))).toFixed();
