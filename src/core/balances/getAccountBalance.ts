/*
 * Turns the engine's raw balances of one address into token records, group records and a portfolio
 * total. Each group's slugs go through getTokenBalance, sumUp adds the results into one group
 * record, and the group's converted figures then go into the total. Listing and totalling are
 * decided separately: a group that isn't shown can still make the total unknown. The groups are
 * walked in the order of tokenGroupMap, and both resulting maps are filled in that order.
 */
import type { BigNumber } from 'bignumber.js';
import { BN_ZERO, Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import type { AssetRegistry, ChainInfoMap, MultiChainAssetMap } from '@/chain-registry/types';
import type { BalanceMap } from '@/core/messages/records/balances';
import type { CurrencyData, PriceData } from '@/core/messages/records/prices';
import { getDefaultTokenGroupBalance } from './getDefaultBalanceItem';
import { getChangeStatus, getPrices, getTokenBalance, SUBSTRATE_PARTS } from './getTokenBalance';
import type { AccountBalance, BalanceValueInfo, TokenBalanceInfo, TokenGroupMap, TotalBalanceInfo } from './records';

const FIGURES = ['free', 'locked', 'total'] as const;

/**
 * Adds values that are already converted, so each token keeps the price it was converted at. The
 * sums are new objects; neither argument changes.
 */
const addFigures = (a: BalanceValueInfo, b: BalanceValueInfo): BalanceValueInfo => ({
  value: a.value.plus(b.value),
  convertedValue: a.convertedValue.plus(b.convertedValue),
  pastConvertedValue: a.pastConvertedValue.plus(b.pastConvertedValue),
});

/** The sum of the group's tokens. */
function sumUp(emptyGroup: TokenBalanceInfo, tokens: TokenBalanceInfo[]): TokenBalanceInfo {
  // With no tokens, `some` gives false and `every` gives true: the group counts as not ready and
  // not supported, which keeps it off the list even when zero balances are shown.
  const group = {
    ...emptyGroup,
    isReady: tokens.some(({ isReady }) => isReady),
    isNotSupport: tokens.every(({ isNotSupport }) => isNotSupport),
    chain: tokens[0]?.chain,
    chainDisplayName: tokens[0]?.chainDisplayName,
  };
  for (const token of tokens) {
    for (const figure of FIGURES) {
      group[figure] = addFigures(group[figure], token[figure]);
    }
    // These parts are decimal texts and may be absent. A part that no token has stays absent from
    // the group instead of becoming "0"; "0.05" and "0.2" give "0.25".
    for (const part of SUBSTRATE_PARTS) {
      const amount = token[part];
      if (amount) group[part] = new Decimal(group[part] ?? 0).plus(amount).toFixed();
    }
  }
  // Must follow the loop, because it needs the finished total. One token with coins makes the
  // group known, even if another token's chain is silent.
  group.isUnknown = group.total.value.isZero() && tokens.some(({ isUnknown }) => isUnknown);
  return group;
}

/**
 * With 3250 now and 3100 a day ago, the change is 150 and the percentage 150 × 100 / 3100, about
 * 4.84. The unknown flag is kept only while the total is zero.
 */
export function getTotalBalanceInfo(
  convertedValue: BigNumber,
  converted24hValue: BigNumber,
  hasUnknownPart = false,
): TotalBalanceInfo {
  const value = convertedValue.minus(converted24hValue).abs();
  // Nothing was there yesterday: no percentage can express the change.
  const percent = converted24hValue.isZero() ? BN_ZERO : value.times(100).div(converted24hValue);
  const status = getChangeStatus(convertedValue, converted24hValue);
  const isUnknown = hasUnknownPart && convertedValue.isZero();
  return { convertedValue, converted24hValue, change: { value, percent, status }, isUnknown };
}

const bySlug = (balances: TokenBalanceInfo[]) => Object.fromEntries(balances.map((balance) => [balance.slug, balance]));

/**
 * What an account holds of each token and token group, and what it is worth altogether.
 * "ALL" is looked up like any address: the engine sends the sums over all accounts under it.
 */
export function getAccountBalance(
  address: string,
  tokenGroupMap: TokenGroupMap,
  balanceMap: BalanceMap,
  priceMap: PriceData['priceMap'],
  price24hMap: PriceData['price24hMap'],
  assetRegistry: AssetRegistry,
  multiChainAssetMap: MultiChainAssetMap,
  chainInfoMap: ChainInfoMap,
  isShowZeroBalance: boolean,
  currency?: CurrencyData,
): AccountBalance {
  const sources = { priceMap, price24hMap, chainInfoMap, currency };
  const balances = ownValue(balanceMap, address);
  // An unsupported token stays hidden even when zero balances are shown. A pending one appears
  // only with zero balances, whatever amount it already has.
  const isListed = ({ isNotSupport, isReady, total }: TokenBalanceInfo) =>
    !isNotSupport && (isShowZeroBalance || (isReady && !total.value.isZero()));
  // The token's chain can't be reached, so there may be coins. A chain that has yet to answer doesn't count.
  const isOutOfReach = ({ isReady, isUnknown }: TokenBalanceInfo) => isReady && isUnknown;

  const listedTokens: TokenBalanceInfo[] = [];
  const listedGroups: TokenBalanceInfo[] = [];
  let convertedValue = BN_ZERO;
  let converted24hValue = BN_ZERO;
  let hasUnknownPart = false;
  const sums: TokenBalanceInfo[] = [];

  for (const [groupKey, slugs] of Object.entries(tokenGroupMap)) {
    // A slug without an asset record or without a balance yields an empty array, so flatMap drops
    // it.
    const tokens = slugs.flatMap((slug) => {
      const asset = ownValue(assetRegistry, slug);
      const balance = ownValue(balances, slug);
      return asset && balance ? getTokenBalance(asset, balance, sources) : [];
    });
    listedTokens.push(...tokens.filter((token) => isListed(token) || isOutOfReach(token)));

    const group = sumUp(getDefaultTokenGroupBalance(groupKey, multiChainAssetMap, assetRegistry, currency), tokens);
    // Groups without any balance are left out: their isUnknown is false, and a single one would
    // defeat the `every` check after the loop.
    if (tokens.length > 0) sums.push(group);
    // Found when the key is a token's own slug. For a multi-chain key it is normally undefined,
    // and `!== false` then lets the group keep its price.
    const onlyAsset = ownValue(assetRegistry, groupKey);
    const priceId = (ownValue(multiChainAssetMap, groupKey) ?? onlyAsset)?.priceId;
    const hasPrice = !!priceId && onlyAsset?.hasValue !== false;
    // Has to come before the `continue`: a group that is still loading may be unlisted, yet the
    // total is unknown because of it.
    hasUnknownPart ||= hasPrice && group.isUnknown;
    if (!isListed(group) && !tokens.some(isOutOfReach)) continue;
    if (!hasPrice) {
      listedGroups.push({ ...group, currency });
      continue;
    }
    // The group record starts with prices of 0, so the real ones are laid over it here. The
    // converted figures don't depend on this, as they were summed from the tokens.
    listedGroups.push({ ...group, ...getPrices(sources, priceId) });
    convertedValue = convertedValue.plus(group.total.convertedValue);
    converted24hValue = converted24hValue.plus(group.total.pastConvertedValue);
  }

  // Tokens without a price add nothing to the total, but while no balance is known at all, neither is the total.
  hasUnknownPart ||= sums.length > 0 && sums.every(({ isUnknown }) => isUnknown);

  return {
    tokenBalanceMap: bySlug(listedTokens),
    tokenGroupBalanceMap: bySlug(listedGroups),
    totalBalanceInfo: getTotalBalanceInfo(convertedValue, converted24hValue, hasUnknownPart),
  };
}
