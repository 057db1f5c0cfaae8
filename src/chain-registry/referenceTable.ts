/*
 * Expands compact route lists into a table with one record for each direction of a route, under a
 * key made of source and destination. The helpers turn the lists into ordered pairs, and `add`
 * writes these into the one shared table. XCM routes go in first, so a pair that is listed for
 * both ends up as a swap.
 */
import type * as references from './data/references';
import { _getOriginChainOfAsset, _parseAssetRefKey } from './keys';
import type { AssetRef } from './types';
import { _AssetRefPath } from './types';

type Pair = [srcAsset: string, destAsset: string];

const pairsOf = (routes: Record<string, string[]>): Pair[] =>
  Object.entries(routes).flatMap(([srcAsset, destAssets]) =>
    destAssets.map((destAsset): Pair => [srcAsset, destAsset]),
  );

const withReverse = (pairs: Pair[]): Pair[] =>
  pairs.flatMap(([one, other]): Pair[] => [
    [one, other],
    [other, one],
  ]);

/**
 * Each asset is paired with every other one in both directions: a pool of three gives six pairs, a
 * pool of one gives none.
 */
const pairsInside = (pool: string[]): Pair[] =>
  pool.flatMap((srcAsset) =>
    pool.filter((asset) => asset !== srcAsset).map((destAsset): Pair => [srcAsset, destAsset]),
  );

export function makeReferenceTable(routes: typeof references): Record<string, AssetRef> {
  const table: Record<string, AssetRef> = {};

  function add(path: _AssetRefPath, pairs: Pair[]) {
    for (const [srcAsset, destAsset] of pairs) {
      const key = _parseAssetRefKey(srcAsset, destAsset);
      // Looked up by direction, so the reverse route needs its own entry. Without one, the record
      // has no `metadata` key at all.
      const alternativeAsset = routes.alternativeAssets[key];
      table[key] = {
        srcAsset,
        destAsset,
        srcChain: _getOriginChainOfAsset(srcAsset),
        destChain: _getOriginChainOfAsset(destAsset),
        path,
        ...(alternativeAsset && { metadata: { alternativeAsset } }),
      };
    }
  }

  add(_AssetRefPath.XCM, [...withReverse(pairsOf(routes.xcmBothWays)), ...pairsOf(routes.xcmOneWay)]);
  add(_AssetRefPath.SWAP, [
    ...routes.swapPools.flatMap(pairsInside),
    ...withReverse(pairsOf(routes.swapBothWays)),
    ...pairsOf(routes.swapOneWay),
  ]);
  return table;
}
