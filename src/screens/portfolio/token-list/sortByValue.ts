import { ownValue } from '@/base/ownValue';
import type { TokenBalanceInfo } from '@/core/balances/records';

const compareValues = (a: TokenBalanceInfo, b: TokenBalanceInfo) =>
  a.total.convertedValue.comparedTo(b.total.convertedValue) ?? 0;

const pick = (balanceMap: Record<string, TokenBalanceInfo>, keys: string[]) =>
  keys.flatMap((key) => ownValue(balanceMap, key) ?? []);

/** The most valuable first; equal ones in the order of the keys. */
export const getGroupItems = (balanceMap: Record<string, TokenBalanceInfo>, sortedGroups: string[]) =>
  pick(balanceMap, sortedGroups).sort((a, b) => compareValues(b, a));

/** The most valuable first; equal ones against the order of the slugs. */
export function getSearchItems(balanceMap: Record<string, TokenBalanceInfo>, sortedSlugs: string[]) {
  const items = pick(balanceMap, sortedSlugs).sort(compareValues);
  items.reverse();
  return items;
}
