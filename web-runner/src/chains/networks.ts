import { ownValue } from '@/base/ownValue';
import { _parseAssetRefKey } from '@/chain-registry/keys';
import { type LiveRegistry, loadLiveRegistry } from '@/chain-registry/liveRegistry';
import {
  type AssetRef,
  type AssetRefMap,
  _AssetRefPath,
  type ChainAsset,
  type ChainInfo,
} from '@/chain-registry/types';
import { createState, type Source } from '../state/observable';
import { parseObject } from '../storage/parseObject';
import type { Records } from '../storage/records';
import { shortenRecord } from '../storage/shortenRecord';
import {
  listedMaps,
  type NetworkMaps,
  userChanges,
  withLeastBalances,
  withNewerList,
  withUserChanges,
} from './networkMaps';
import { withoutLies } from './withoutLies';

const NETWORKS = 'networks';
const LEAST_BALANCES = 'leastBalances';

/** The same on all chains that have it. */
const tokenOf = ({ multiChainAsset, symbol }: ChainAsset) => multiChainAsset ?? symbol;

/** The chains and tokens as the user has arranged them. */
export function createNetworks(records: Records) {
  const registry: LiveRegistry = loadLiveRegistry();
  const leastBalances = parseObject(records.get(LEAST_BALANCES)) as Record<string, string>;
  let listed = withLeastBalances(listedMaps(registry), leastBalances);
  const stored = withUserChanges(listed, parseObject(records.get(NETWORKS)));
  const maps = createState(withoutLies(stored));
  const toText = (next: NetworkMaps) => JSON.stringify(userChanges(next, listed));
  if (maps.get() !== stored) shortenRecord(records, NETWORKS, toText(maps.get()));

  const references = createState<AssetRefMap>(registry.xcmRefMap);

  /** Only what the user has changed is stored. */
  function relist(newer: NetworkMaps): void {
    if (newer === listed) return;
    const changes = userChanges(maps.get(), listed);
    listed = newer;
    maps.set(withUserChanges(newer, changes));
  }

  return {
    maps: maps as Source<NetworkMaps>,
    /** What nobody changes. */
    groups: registry.multiChainAssetMap,
    /** The ways between tokens. */
    references: references as Source<AssetRefMap>,

    /**
     * Carries out a change; null means that it cannot be made. The feeds know of it when this returns, and it is
     * on disk when the promise settles.
     */
    async change(next: NetworkMaps | null): Promise<boolean> {
      if (!next) return false;
      if (next === maps.get()) return true;
      const isSaved = records.commit({ [NETWORKS]: toText(next) });
      maps.set(next);
      await isSaved;
      return true;
    },

    /**
     * Takes newer ways over: those between tokens that the wallet knows. One to another chain must bring the same token:
     * the user reads what leaves, while what arrives may decide what is sent.
     */
    addReferences(latest: readonly AssetRef[]): void {
      const { assetRegistry } = maps.get();
      const sound = latest.filter(({ srcAsset, srcChain, destAsset, destChain, path }) => {
        const [from, to] = [ownValue(assetRegistry, srcAsset), ownValue(assetRegistry, destAsset)];
        if (from?.originChain !== srcChain || to?.originChain !== destChain) return false;
        return path !== _AssetRefPath.XCM || tokenOf(from) === tokenOf(to);
      });
      const added = sound.map((row) => [_parseAssetRefKey(row.srcAsset, row.destAsset), row] as const);
      if (added.length > 0) references.set({ ...references.get(), ...Object.fromEntries(added) });
    },

    /** Takes a newer list of chains over. */
    refresh: (latest: readonly ChainInfo[]) => relist(withNewerList(listed, latest)),

    /** Keeps the least that an account must hold, as the chain itself has reported it. */
    async learnLeastBalance(slug: string, leastBalance: string): Promise<void> {
      leastBalances[slug] = leastBalance;
      relist(withLeastBalances(listed, { [slug]: leastBalance }));
      await records.commit({ [LEAST_BALANCES]: JSON.stringify(leastBalances) });
    },
  };
}

export type Networks = ReturnType<typeof createNetworks>;
