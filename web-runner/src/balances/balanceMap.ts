/*
 * Turns what is known of each holding into the map that the app shows, and compares two such maps.
 * Amounts stay bigints while they are summed and become text only when an item is made. In one
 * pass over the holdings, each fills its account's entry and adds to its token's sum; the sums are
 * written last.
 */
import { ALL_ACCOUNT_KEY } from '@/base/constants';
import { APIItemState } from '@/base/enums/data';
import type { BalanceItem, BalanceMap } from '@/core/messages/records/balances';
import type { Amounts, Holding } from './holdings';

/** What is known of a holding. */
export interface Known {
  state: APIItemState;
  amounts: Amounts;
}

/**
 * Used where only a state is known, so that a pending holding shows zero and adds nothing to the
 * sum.
 */
const NOTHING: Amounts = { free: 0n, locked: 0n };

/**
 * Written as text because JSON cannot carry a bigint.
 */
function toItem(address: string, tokenSlug: string, { state, amounts }: Known): BalanceItem {
  const { free, locked, parts } = amounts;
  return {
    address,
    tokenSlug,
    state,
    free: free.toString(),
    locked: locked.toString(),
    ...(parts && {
      substrateInfo: {
        reserved: parts.reserved.toString(),
        miscFrozen: parts.miscFrozen.toString(),
        feeFrozen: parts.feeFrozen.toString(),
      },
    }),
  };
}

function add(one: Amounts, other: Amounts): Amounts {
  const [a, b] = [one.parts, other.parts];
  return {
    free: one.free + other.free,
    locked: one.locked + other.locked,
    ...(b && {
      parts: {
        reserved: (a?.reserved ?? 0n) + b.reserved,
        miscFrozen: (a?.miscFrozen ?? 0n) + b.miscFrozen,
        feeFrozen: (a?.feeFrozen ?? 0n) + b.feeFrozen,
      },
    }),
  };
}

/** A sum is no better known than the least known part of it. */
const leastKnown: readonly APIItemState[] = [
  APIItemState.PENDING,
  APIItemState.ERROR,
  APIItemState.CACHED,
  APIItemState.READY,
  APIItemState.NOT_SUPPORT,
];

/**
 * Without a first item its state is undefined, which equals no state, so the comparison ends
 * before the amounts are read.
 */
const isSameItem = (one: BalanceItem | undefined, other: BalanceItem) =>
  one?.state === other.state && one.free === other.free && one.locked === other.locked;

/** Whether two maps look the same to the app. */
export function isSameMap(one: BalanceMap, other: BalanceMap): boolean {
  // Equal counts plus a match for each entry of the second map rule out extra keys in the first,
  // without a second pass the other way.
  const [accounts, otherAccounts] = [Object.keys(one), Object.entries(other)];
  return (
    accounts.length === otherAccounts.length &&
    otherAccounts.every(([account, tokens]) => {
      // An account missing from the first map counts as having no tokens, so it differs from one
      // with a token: 0 against 1.
      const [known, items] = [one[account] ?? {}, Object.entries(tokens)];
      return Object.keys(known).length === items.length && items.every(([slug, item]) => isSameItem(known[slug], item));
    })
  );
}

/** The map for the app: each account's tokens, and under "ALL" the sums over all accounts. */
export function makeBalanceMap(
  holdings: readonly Holding[],
  find: (holding: Holding) => Known | APIItemState,
): BalanceMap {
  const map: BalanceMap = {};
  const sums = new Map<string, Known>();
  for (const holding of holdings) {
    const { account, asset } = holding;
    const found = find(holding);
    // A bare state is a string at run time, which tells it from a full record.
    const known = typeof found === 'string' ? { state: found, amounts: NOTHING } : found;
    (map[account] ??= {})[asset.slug] = toItem(account, asset.slug, known);

    const sum = sums.get(asset.slug);
    // The state that stands first in the list wins. With a sum that is ready at 5n and a pending
    // holding, the result is pending, with 5n + 0n = 5n. A state that is not in the list falls
    // back to the holding's own.
    sums.set(asset.slug, {
      state: leastKnown.find((state) => state === known.state || state === sum?.state) ?? known.state,
      amounts: sum ? add(sum.amounts, known.amounts) : known.amounts,
    });
  }
  // Without holdings there is no "ALL" entry either, and the map stays empty.
  if (sums.size > 0)
    map[ALL_ACCOUNT_KEY] = Object.fromEntries(
      [...sums].map(([slug, known]) => [slug, toItem(ALL_ACCOUNT_KEY, slug, known)]),
    );
  return map;
}
