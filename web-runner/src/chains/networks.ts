import { type LiveRegistry, loadLiveRegistry } from '@/chain-registry/liveRegistry';
import type { ChainInfo } from '@/chain-registry/types';
import { createState, type Source } from '../state/observable';
import { parseObject } from '../storage/parseObject';
import type { Records } from '../storage/records';
import { listedMaps, type NetworkMaps, userChanges, withNewerList, withUserChanges } from './networkMaps';

const NETWORKS = 'networks';

/** The chains and tokens as the user has arranged them. */
export function createNetworks(records: Records) {
  const registry: LiveRegistry = loadLiveRegistry();
  let listed = listedMaps(registry);
  const maps = createState<NetworkMaps>(withUserChanges(listed, parseObject(records.get(NETWORKS))));

  return {
    maps: maps as Source<NetworkMaps>,
    /** What nobody changes. */
    groups: registry.multiChainAssetMap,
    references: registry.xcmRefMap,

    /**
     * Carries out a change; null stands for one that cannot be made. The feeds know of it when this returns, and it is
     * on disk when the promise settles.
     */
    async change(next: NetworkMaps | null): Promise<boolean> {
      if (!next) return false;
      if (next === maps.get()) return true;
      const isSaved = records.commit({ [NETWORKS]: JSON.stringify(userChanges(next, listed)) });
      maps.set(next);
      await isSaved;
      return true;
    },

    /** Takes a newer list of chains over. Only what the user has changed himself is stored. */
    refresh(latest: readonly ChainInfo[]): void {
      const newer = withNewerList(listed, latest);
      if (newer === listed) return;
      const changes = userChanges(maps.get(), listed);
      listed = newer;
      maps.set(withUserChanges(newer, changes));
    },
  };
}

export type Networks = ReturnType<typeof createNetworks>;
