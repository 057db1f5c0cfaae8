import type { BigNumber } from 'bignumber.js';
import { balanceFormatter } from '@/base/numbers/balanceFormatter';
import { formatNumber } from '@/base/numbers/formatNumber';

/** The text for an amount in the token's smallest unit. */
export const formatBalance = (value: BigNumber.Value, decimals: number): string =>
  formatNumber(value, decimals, balanceFormatter);

/** The amount with its symbol; an empty text for no amount. */
export const formatAmount = (amount?: { value: BigNumber.Value; decimals: number; symbol: string } | null): string =>
  amount ? `${formatBalance(amount.value, amount.decimals)} ${amount.symbol}` : '';
