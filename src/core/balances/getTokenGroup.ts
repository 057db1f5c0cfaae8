/*
 * Sorts the registry's visible tokens into groups and fixes the order in which lists show them.
 * Tokens are first collected by group key, then the groups are sorted, then the slugs within each.
 * The map and both arrays come from the same sorted pairs, so their orders agree.
 */
import { _isNativeTokenBySlug } from '@/chain-registry/keys';
import type { AssetRegistry, AssetSettingMap, ChainAsset, ChainStateMap } from '@/chain-registry/types';
import { isTokenAvailable } from './isTokenAvailable';
import type { TokenGroupInfo } from './records';

const FIRST_GROUPS = ['DOT-Polkadot', 'KSM-Kusama'];

/**
 * A token without a multi-chain asset forms a group of its own under its slug.
 */
const getGroupKey = ({ multiChainAsset, slug }: ChainAsset) => multiChainAsset || slug;

/** Native tokens first. */
const sortTokenSlugs = (slugs: readonly string[]): string[] =>
  [...slugs].sort((a, b) => Number(_isNativeTokenBySlug(b)) - Number(_isNativeTokenBySlug(a)) || a.localeCompare(b));

/**
 * Filtering the fixed list, not the groups, keeps its order and skips groups that have no visible
 * token.
 */
const sortTokenGroups = (groups: readonly string[]): string[] => [
  ...FIRST_GROUPS.filter((group) => groups.includes(group)),
  ...groups.filter((group) => !FIRST_GROUPS.includes(group)).sort((a, b) => a.localeCompare(b)),
];

/** The tokens that lists show: those which the user wants to see, on chains that are switched on. */
export function getTokenGroup(
  assetRegistry: AssetRegistry,
  assetSettingMap: AssetSettingMap,
  chainStateMap: ChainStateMap,
): TokenGroupInfo {
  const groups = new Map<string, string[]>();
  for (const asset of Object.values(assetRegistry)) {
    if (isTokenAvailable(asset, assetSettingMap, chainStateMap, true)) {
      const key = getGroupKey(asset);
      groups.set(key, [...(groups.get(key) ?? []), asset.slug]);
    }
  }
  const sortedGroups = sortTokenGroups([...groups.keys()]).map((key): [string, string[]] => [
    key,
    sortTokenSlugs(groups.get(key) ?? []),
  ]);
  // getAccountBalance walks this map by its entries, so the insertion order carries over to its
  // results.
  return {
    tokenGroupMap: Object.fromEntries(sortedGroups),
    sortedTokenGroups: sortedGroups.map(([key]) => key),
    sortedTokenSlugs: sortedGroups.flatMap(([, slugs]) => slugs),
  };
}
