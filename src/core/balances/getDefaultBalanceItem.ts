/*
 * Builds the blank records that getTokenBalance and getAccountBalance fill in. A blank record is
 * not ready and not supported, so it doesn't pass for a real balance until the caller overwrites
 * those flags.
 */
import { BN_ZERO } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import type { AssetRegistry, ChainAsset, MultiChainAssetMap } from '@/chain-registry/types';
import type { CurrencyData } from '@/core/messages/records/prices';
import type { BalanceValueInfo, TokenBalanceInfo } from './records';

/**
 * Applies only when the caller passes no currency.
 */
const DEFAULT_CURRENCY: CurrencyData = { label: 'United States Dollar', symbol: 'USD', isPrefix: true };

/**
 * Each call makes a new object, so figures don't share one. The zero itself can be shared, since
 * BigNumber operations return new numbers.
 */
const getZeroValue = (): BalanceValueInfo => ({
  value: BN_ZERO,
  convertedValue: BN_ZERO,
  pastConvertedValue: BN_ZERO,
});

/** The record of a token of which nothing is known yet. */
export const getDefaultBalanceItem = (
  slug: string,
  symbol: string,
  logoKey: string,
  currency: CurrencyData = DEFAULT_CURRENCY,
): TokenBalanceInfo => ({
  slug,
  symbol,
  logoKey,
  currency,
  free: getZeroValue(),
  locked: getZeroValue(),
  total: getZeroValue(),
  isReady: false,
  isUnknown: false,
  isTestnet: false,
  isNotSupport: true,
  priceValue: 0,
  price24hValue: 0,
});

export const getDefaultTokenBalance = ({ slug, symbol }: ChainAsset, currency?: CurrencyData): TokenBalanceInfo =>
  getDefaultBalanceItem(slug, symbol, symbol.toLowerCase(), currency);

/** The key names a multi-chain asset, or the one token that makes up the group. */
export function getDefaultTokenGroupBalance(
  groupKey: string,
  multiChainAssetMap: MultiChainAssetMap,
  assetRegistry: AssetRegistry,
  currency?: CurrencyData,
): TokenBalanceInfo {
  // A multi-chain asset wins over a token with the same key. If neither exists, the symbol is an
  // empty text.
  const { symbol = '' } = ownValue(multiChainAssetMap, groupKey) ?? ownValue(assetRegistry, groupKey) ?? {};
  return getDefaultBalanceItem(groupKey, symbol, symbol.toLowerCase(), currency);
}
