/** What can be swapped for what. */
import { ownValue } from '@/base/ownValue';
import { _parseAssetRefKey } from '@/chain-registry/keys';
import type { AssetRegistry, ChainInfoMap } from '@/chain-registry/types';
import { COMMON_CHAIN_SLUGS } from '@/chain-registry/wellKnown';
import type { TokenRecord } from '@/components/select-items/chooserRows';
import { isAddressOfChain } from '@/core/chains/addressKind';
import type { SwapPair } from '@/core/messages/records/swap';
import { platformName } from '@/platform/platform-name';
import type { SwapValues } from './SwapForm';

/**
 * The lists that the functions below read. They are passed in, so the same picks and tables give
 * the same choices on one platform.
 */
export interface SwapTables {
  swapPairs: readonly SwapPair[];
  assetRegistry: AssetRegistry;
  chainInfoMap: ChainInfoMap;
}

export interface SwapChoices {
  sources: TokenRecord[];
  /** What the source can be swapped for. */
  targets: TokenRecord[];
  /** The picks, or what takes their place; "" when there is nothing to swap. */
  fromTokenSlug: string;
  toTokenSlug: string;
  /**
   * Undefined when no pair has the slug made of the two tokens above, as when there is nothing to
   * give.
   */
  pair?: SwapPair;
}

/**
 * Tokens of this one chain are left out everywhere but on iOS, as source and as target alike.
 */
const isOffered = (chain: string) => platformName === 'ios' || chain !== COMMON_CHAIN_SLUGS.HYDRADX;

/** The rows of the choosers. */
export const getTokenSelectorItem = (slugs: Iterable<string>, assetRegistry: AssetRegistry): TokenRecord[] =>
  [...slugs].flatMap((tokenSlug) => {
    const asset = ownValue(assetRegistry, tokenSlug);
    // An empty list makes `flatMap` drop the slug: a pair may name a token that the registry
    // doesn't have.
    if (!asset || !isOffered(asset.originChain)) return [];
    const { originChain, slug, symbol, name } = asset;
    return { originChain, slug, symbol, name };
  });

/**
 * Keeps the pick while it is in the list, else takes the first token, else "". The order of the
 * pairs therefore decides the default.
 */
const pickFrom = (tokens: TokenRecord[], slug: string): string =>
  tokens.some((token) => token.slug === slug) ? slug : (tokens[0]?.slug ?? '');

type Picks = Pick<SwapValues, 'from' | 'fromTokenSlug' | 'toTokenSlug'>;

/** @param group leaves only this token, or the tokens of this group, to be given */
export function getSwapChoices(picks: Picks, tables: SwapTables, group?: string): SwapChoices {
  const { swapPairs, assetRegistry, chainInfoMap } = tables;
  // The set leaves one row for a token that starts several pairs, in order of first appearance:
  // DOT, ETH, DOT gives DOT, ETH. Without an account no chain is ruled out.
  const sources = getTokenSelectorItem(new Set(swapPairs.map(({ from }) => from)), assetRegistry).filter(
    ({ slug, originChain }) =>
      (!picks.from || isAddressOfChain(picks.from, ownValue(chainInfoMap, originChain))) &&
      (!group || slug === group || ownValue(assetRegistry, slug)?.multiChainAsset === group),
  );
  const fromTokenSlug = pickFrom(sources, picks.fromTokenSlug);
  // Filtered by the source that was settled above, not by the one picked, or the targets could
  // belong to another token. The account isn't asked here: a target on a chain that doesn't fit it
  // stays in the list.
  const targetSlugs = swapPairs.filter(({ from }) => from === fromTokenSlug).map(({ to }) => to);
  const targets = getTokenSelectorItem(targetSlugs, assetRegistry);
  const toTokenSlug = pickFrom(targets, picks.toTokenSlug);
  // Both slugs are final by now. The key has to be built the way the pairs' own slugs are, as in
  // DOT___ETH.
  const pairSlug = _parseAssetRefKey(fromTokenSlug, toTokenSlug);
  return { sources, targets, fromTokenSlug, toTokenSlug, pair: swapPairs.find(({ slug }) => slug === pairSlug) };
}

/** Whether the giver can swap the other way round. */
export const canSwitchPair = (
  { toTokenSlug }: SwapChoices,
  from: string,
  { swapPairs, assetRegistry, chainInfoMap }: SwapTables,
): boolean =>
  swapPairs.some((pair) => pair.from === toTokenSlug) &&
  (!from || isAddressOfChain(from, ownValue(chainInfoMap, ownValue(assetRegistry, toTokenSlug)?.originChain ?? '')));
