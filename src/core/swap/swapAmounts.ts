import type { BigNumber } from 'bignumber.js';
import { BN_ONE, Decimal } from '@/base/numbers/decimal';
import { _getAssetDecimals } from '@/chain-registry/assets';
import type { ChainAsset } from '@/chain-registry/types';
import { getBalanceValue } from '@/core/balances/balanceValues';
import type { SwapQuote } from '@/core/messages/records/swap';

/** A rate is a floating-point number: no more digits of it are right. */
const RATE_DIGITS = 15;

/** What a quote brings, in whole tokens and in steps that the token has: never "11.967999999999999". */
export const getReceivedAmount = (
  { fromAmount, rate }: Pick<SwapQuote, 'fromAmount' | 'rate'>,
  fromAsset: ChainAsset | undefined,
  toAsset: ChainAsset | undefined,
): BigNumber =>
  getBalanceValue(fromAmount, _getAssetDecimals(fromAsset))
    .times(rate)
    .precision(RATE_DIGITS)
    .decimalPlaces(_getAssetDecimals(toAsset));

/** The least that arrives if the price moves by the slippage; the chain is asked for exactly this. */
export const getMinimumReceived = (
  received: BigNumber,
  slippage: BigNumber.Value,
  toAsset: ChainAsset | undefined,
): BigNumber =>
  received.times(BN_ONE.minus(new Decimal(slippage))).decimalPlaces(_getAssetDecimals(toAsset), Decimal.ROUND_UP);
