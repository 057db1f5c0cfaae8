/*
 * Turns swap fees in different tokens into one sum: each raw amount is scaled by its token's
 * decimals, multiplied by the token's price and added up as a BigNumber. No fees give zero.
 */
import type { BigNumber } from 'bignumber.js';
import { BN_ZERO } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import { _getAssetDecimals, _getAssetPriceId } from '@/chain-registry/assets';
import type { AssetRegistry } from '@/chain-registry/types';
import { getBalanceValue, getConvertedBalanceValue } from '@/core/balances/balanceValues';
import type { SwapFeeComponent } from '@/core/messages/records/swap';

/** All fees together in the currency of the prices. Tokens that are unknown or have no price add nothing. */
export const getSwapFeeValue = (
  fees: readonly Pick<SwapFeeComponent, 'tokenSlug' | 'amount'>[],
  assetRegistry: AssetRegistry,
  priceMap: Record<string, number>,
): BigNumber =>
  fees.reduce((total, { tokenSlug, amount }) => {
    const asset = ownValue(assetRegistry, tokenSlug);
    if (!asset) return total;
    // A missing price counts as 0, which keeps the sum a number.
    const price = ownValue(priceMap, _getAssetPriceId(asset)) ?? 0;
    // "1000000000000000" with 18 decimals is 0.001 tokens; at a price of 2500 it adds 2.5.
    return total.plus(getConvertedBalanceValue(getBalanceValue(amount, _getAssetDecimals(asset)), price));
  }, BN_ZERO);
