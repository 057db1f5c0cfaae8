/*
 * Picks the source of one chain's history and builds its reader. Bitcoin chains are asked over
 * their connection, chains listed in evmIndexes at that explorer, then those in substrateIndexes
 * at that index, and the rest through Subscan if they can be. The order of the checks decides for
 * a chain that fits several. The paces outlive a single reader, so readers made later for the same
 * source share its pace.
 */
import { evmIndexes, subscanKey, substrateIndexes } from '@/chain-registry/settings';
import type { ChainInfo } from '@/chain-registry/types';
import type { Connections } from '../connections/connections';
import { askIndex, askSubscan, createPace, getSubscanUrl } from './askIndex';
import { createBitcoinIndex } from './bitcoinIndex';
import { createEvmIndex } from './evmIndex';
import type { ReadIndex } from './IndexEntry';
import { createSubstrateIndex } from './substrateIndex';

/** Finds the index of a chain's history; null where there is none. */
export function createIndexes(connections: Connections, most: number) {
  const paces = new Map<string, ReturnType<typeof createPace>>();
  const paceOf = (source: string) => {
    const pace = paces.get(source) ?? createPace();
    paces.set(source, pace);
    return pace;
  };

  const createAsk = (source: string) => (url: string, body?: object) => paceOf(source)(() => askIndex(url, body));

  return ({ slug, bitcoinInfo, extraInfo }: ChainInfo): ReadIndex | null => {
    if (bitcoinInfo) {
      const ask = (path: string) =>
        paceOf(slug)(async () => {
          // Looked up anew for each request, so a reader doesn't hold on to one connection.
          const link = await connections.use(slug);
          if (link.kind !== 'bitcoin') throw new Error('This is not a Bitcoin service');
          return link.get(path);
        });
      return createBitcoinIndex(ask, most);
    }
    const explorer = evmIndexes[slug];
    // The pace goes by host: chains whose explorers share a host share one pace too.
    if (explorer) return createEvmIndex(explorer, createAsk(new URL(explorer).host), most);
    const ownIndex = substrateIndexes[slug];
    if (ownIndex) return createSubstrateIndex(ownIndex, createAsk(ownIndex), most, true);
    const explorerSlug = extraInfo?.subscanSlug;
    return subscanKey && explorerSlug
      ? createSubstrateIndex(getSubscanUrl(explorerSlug), askSubscan, most, false)
      : null;
  };
}
