/*
 * Computes the record of a single token from its asset, the engine's balance and the current
 * prices. Prices are settled first, because the figures are converted with them, and the figures
 * in turn decide whether the balance is unknown. getAccountBalance calls this per token and reuses
 * the price and change helpers for groups and totals.
 */
import type { BigNumber } from 'bignumber.js';
import { APIItemState } from '@/base/enums/data';
import { Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import type { ChainAsset, ChainInfoMap } from '@/chain-registry/types';
import type { BalanceItem } from '@/core/messages/records/balances';
import type { CurrencyData, PriceData } from '@/core/messages/records/prices';
import { getBalanceValue, getConvertedBalanceValue } from './balanceValues';
import { getDefaultTokenBalance } from './getDefaultBalanceItem';
import type { BalanceValueInfo, ChangeStatus, TokenBalanceInfo } from './records';

/**
 * The keys are the same in the engine's substrateInfo and in the token record, so one list serves
 * both reading and summing.
 */
export const SUBSTRATE_PARTS = ['reserved', 'miscFrozen', 'feeFrozen'] as const;

/** What all balances of a computation have in common. */
export interface BalanceSources extends Pick<PriceData, 'priceMap' | 'price24hMap'> {
  chainInfoMap: ChainInfoMap;
  currency?: CurrencyData;
}

export function getChangeStatus(now: BigNumber.Value, before: BigNumber.Value): ChangeStatus | undefined {
  // The comparison gives 0 for equal numbers and null when one is NaN; both mean that there is no
  // direction.
  const difference = new Decimal(now).comparedTo(before);
  if (!difference) return undefined;
  return difference > 0 ? 'increase' : 'decrease';
}

export function getPrices({ priceMap, price24hMap }: BalanceSources, priceId: string) {
  // A missing price counts as 0. A token priced at 4 now and without a price yesterday is
  // therefore an increase.
  const priceValue = ownValue(priceMap, priceId) ?? 0;
  const price24hValue = ownValue(price24hMap, priceId) ?? 0;
  return { priceValue, price24hValue, priceChangeStatus: getChangeStatus(priceValue, price24hValue) };
}

/**
 * A chain that isn't in the map is shown by its slug.
 */
const getChain = ({ chainInfoMap }: BalanceSources, chain: string) => ({
  chain,
  chainDisplayName: ownValue(chainInfoMap, chain)?.name ?? chain,
});

function getFigures(asset: ChainAsset, balance: BalanceItem, prices: { priceValue: number; price24hValue: number }) {
  const decimals = asset.decimals ?? 0;
  const toFigure = (value: BigNumber): BalanceValueInfo => ({
    value,
    convertedValue: getConvertedBalanceValue(value, prices.priceValue),
    pastConvertedValue: getConvertedBalanceValue(value, prices.price24hValue),
  });
  // `||` also replaces an empty text, which would otherwise become NaN and spread into every sum.
  // With 2 decimals, "100" becomes 1.
  const free = getBalanceValue(balance.free || '0', decimals);
  const locked = getBalanceValue(balance.locked || '0', decimals);
  // Absent and empty parts get no key at all, while "0" is kept, being a non-empty text.
  const parts = SUBSTRATE_PARTS.flatMap((part) => {
    const amount = balance.substrateInfo?.[part];
    return amount ? [[part, getBalanceValue(amount, decimals).toFixed()]] : [];
  });
  // The parts are details and are not added to the total: free "100" and locked "25" with 2
  // decimals make 1.25, whatever is reserved.
  return {
    free: toFigure(free),
    locked: toFigure(locked),
    total: toFigure(free.plus(locked)),
    ...Object.fromEntries(parts),
  };
}

/** States in which the engine has not heard of the balance; a sum then has what is known of its parts. */
const unheardStates: readonly APIItemState[] = [APIItemState.PENDING, APIItemState.ERROR];

export function getTokenBalance(asset: ChainAsset, balance: BalanceItem, sources: BalanceSources): TokenBalanceInfo {
  // The order of the spreads matters: the blank record comes first, so that its zero prices remain
  // only where no prices follow. A state of ERROR counts as ready, which lets getAccountBalance
  // tell an unreachable chain from one still loading.
  const token: TokenBalanceInfo = {
    ...getDefaultTokenBalance(asset),
    ...getChain(sources, asset.originChain),
    // Test tokens have no value, whatever their price id says.
    ...(asset.hasValue && asset.priceId ? getPrices(sources, asset.priceId) : undefined),
    currency: sources.currency,
    isReady: balance.state !== APIItemState.PENDING,
    isNotSupport: balance.state === APIItemState.NOT_SUPPORT,
    isTestnet: !asset.hasValue,
  };
  const figures = getFigures(asset, balance, token);
  // A pending or failed balance with an amount above zero is treated as known.
  return { ...token, ...figures, isUnknown: unheardStates.includes(balance.state) && figures.total.value.isZero() };
}
