import { BN_ZERO } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import type { AssetRegistry, MultiChainAssetMap } from '@/chain-registry/types';
import type { AccountBalance, TokenBalanceInfo, TokenGroupMap } from '@/core/balances/records';
import { getGroupItems } from '../token-list/sortByValue';

// The slug names a token group, a single token, or (in a link) anything.

export const getGroupSymbol = (slug: string, groups: MultiChainAssetMap, assets: AssetRegistry): string =>
  (ownValue(groups, slug) ?? ownValue(assets, slug))?.symbol ?? '';

/** Absent while nothing is known of it. */
export function getGroupValue(slug: string, { tokenGroupBalanceMap, tokenBalanceMap }: AccountBalance) {
  const balance = ownValue(tokenGroupBalanceMap, slug) ?? ownValue(tokenBalanceMap, slug);
  return balance?.isUnknown ? undefined : (balance?.total.convertedValue ?? BN_ZERO);
}

/** The group's tokens that have a balance, the most valuable first. */
export const getGroupTokens = (
  slug: string,
  tokenGroupMap: TokenGroupMap,
  { tokenBalanceMap }: AccountBalance,
): TokenBalanceInfo[] => getGroupItems(tokenBalanceMap, ownValue(tokenGroupMap, slug) ?? [slug]);
