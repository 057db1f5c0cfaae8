import { getInputValuesFromString } from '@/base/numbers/amountTexts';
import type { ChainAsset } from '@/chain-registry/types';
import type { AmountData } from '@/core/messages/records/balances';

export const amountOf = ({ symbol, decimals }: ChainAsset, value: bigint): AmountData => ({
  value: value.toString(),
  symbol,
  decimals: decimals ?? 0,
});

/** An amount with all its digits, as texts name it. */
export const exactAmount = ({ value, symbol, decimals }: AmountData): string =>
  `${getInputValuesFromString(value, decimals)} ${symbol}`;
