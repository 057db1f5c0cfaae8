/*
 * Turns a raw balance record into rows of token amounts with their converted values, plus totals.
 * Each amount goes through a local row builder, which looks up the price by network, token and
 * testnet mark and leaves the conversion to `getBalances`. The totals cover the chain's main token
 * only; child tokens stay in rows of their own. `getTotalConvertedBalanceValue` adds these to the
 * converted total, and `hasAnyChildTokenBalance` tells whether one of them is above zero.
 */
import type { BigNumber } from 'bignumber.js';
import { BN_ZERO, Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import { getBalances } from './getBalances';
import { getTokenDisplayName } from './getTokenDisplayName';
import { getTokenBalanceKey } from './tokenKeys';

/** Amounts are integer texts in the token's smallest unit; an absent one counts as "0". */
export interface SubstrateBalanceItem {
  free?: string;
  reserved?: string;
  miscFrozen?: string;
  feeFrozen?: string;
  /** Further tokens of the chain by symbol. */
  children?: Record<string, { free: string; decimals: number }>;
}

export interface BalanceRecord {
  balanceItem: SubstrateBalanceItem;
  networkKey: string;
  /** The first one counts, as with the symbols. */
  tokenDecimals?: number[];
  tokenSymbols?: string[];
}

export interface BalanceRow {
  key: string;
  label: string;
  symbol: string;
  displayedSymbol: string;
  convertedBalanceValue: BigNumber;
  balanceValue: BigNumber;
}

export interface ParsedBalanceInfo {
  symbol: string;
  displayedSymbol: string;
  balanceValue: BigNumber;
  convertedBalanceValue: BigNumber;
  detailBalances: BalanceRow[];
  childrenBalances: BalanceRow[];
  isReady: boolean;
}

/** Breaks a balance down into rows. The total is what is free and reserved: the frozen part lies within the free one. */
export function parseBalancesInfo(
  prices: Record<string, number>,
  { balanceItem, networkKey, tokenDecimals, tokenSymbols }: BalanceRecord,
  tokenRegistry: Record<string, { symbolAlt?: string }>,
  network: { groups?: string[] },
  isReady: boolean,
): ParsedBalanceInfo {
  const isTestnet = Boolean(network.groups?.includes('TEST_NET'));
  const decimals = tokenDecimals?.[0] ?? 0;
  const symbol = tokenSymbols?.[0] ?? '';
  const nameOf = (token: string) => getTokenDisplayName(token, ownValue(tokenRegistry, token)?.symbolAlt);

  const rowOf = (
    key: string,
    label: string,
    token: string,
    balance: BigNumber.Value,
    tokenUnit: number,
  ): BalanceRow => {
    // A token without a known price gets 0, so its row is still built.
    const price = ownValue(prices, getTokenBalanceKey(networkKey, token, isTestnet)) ?? 0;
    const balances = getBalances({ balance, decimals: tokenUnit, price, symbol: token });
    return { key, label, displayedSymbol: nameOf(token), ...balances };
  };

  const { free = '0', reserved = '0', miscFrozen = '0', feeFrozen = '0', children = {} } = balanceItem;
  // These three rows make up the total, so miscFrozen is taken off the free amount before it gets
  // a row of its own. With free 100, miscFrozen 30 and reserved 20 the rows hold 70, 20 and 30,
  // and the sum is 120.
  const counted = [
    rowOf('free', 'Transferable', symbol, new Decimal(free).minus(miscFrozen), decimals),
    rowOf('reserved', 'Reserved balance', symbol, reserved, decimals),
    rowOf('locked', 'Locked balance', symbol, miscFrozen, decimals),
  ];
  const sumOf = (field: 'balanceValue' | 'convertedBalanceValue') =>
    counted.reduce((sum, row) => sum.plus(row[field]), BN_ZERO);

  // feeFrozen is listed among the details but is not part of `counted`, so it never enters the
  // totals.
  return {
    symbol,
    displayedSymbol: nameOf(symbol),
    balanceValue: sumOf('balanceValue'),
    convertedBalanceValue: sumOf('convertedBalanceValue'),
    detailBalances: [...counted, rowOf('frozen', 'Frozen fee', symbol, feeFrozen, decimals)],
    childrenBalances: Object.entries(children).map(([token, child]) =>
      rowOf(token, '', token, child.free, child.decimals),
    ),
    isReady,
  };
}

/**
 * Adds converted values because raw balances of different tokens have no common unit. Without any
 * info the result is zero.
 */
export const getTotalConvertedBalanceValue = (info: ParsedBalanceInfo | undefined): BigNumber =>
  info
    ? info.childrenBalances.reduce((sum, child) => sum.plus(child.convertedBalanceValue), info.convertedBalanceValue)
    : BN_ZERO;

export const hasAnyChildTokenBalance = (info: ParsedBalanceInfo): boolean =>
  info.childrenBalances.some(({ balanceValue }) => balanceValue.gt(0));
