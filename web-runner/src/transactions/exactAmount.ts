import { getInputValuesFromString } from '@/base/numbers/amountTexts';
import type { AmountData } from '@/core/messages/records/balances';

/** An amount with all its digits, as texts name it. */
export const exactAmount = ({ value, symbol, decimals }: AmountData): string =>
  `${getInputValuesFromString(value, decimals)} ${symbol}`;
