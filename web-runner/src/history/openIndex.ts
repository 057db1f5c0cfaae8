import { evmIndexes, subscanKey, substrateIndexes } from '@/chain-registry/settings';
import type { ChainInfo } from '@/chain-registry/types';
import type { Connections } from '../connections/connections';
import { fetchWithin } from '../connections/fetchWithin';
import { createBitcoinIndex } from './bitcoinIndex';
import { createEvmIndex } from './evmIndex';
import type { ReadIndex } from './IndexEntry';
import { createSubstrateIndex } from './substrateIndex';

const TIME_LIMIT = 10_000;
/** In ms: free keys allow some calls a second. */
const BETWEEN_CALLS = 500;

/** Lets the calls of one source begin one after the other. */
function createPace() {
  let next = 0;
  return async <Result>(call: () => Promise<Result>): Promise<Result> => {
    const begin = Math.max(Date.now(), next);
    next = begin + BETWEEN_CALLS;
    await new Promise((resolve) => setTimeout(resolve, begin - Date.now()));
    return call();
  };
}

/** Finds what tells a chain's history; null where nothing does. */
export function createIndexes(connections: Connections, most: number) {
  const paces = new Map<string, ReturnType<typeof createPace>>();
  const paceOf = (source: string) => {
    const pace = paces.get(source) ?? createPace();
    paces.set(source, pace);
    return pace;
  };

  const createAsk = (source: string, headers?: Record<string, string>) => (url: string, body?: object) =>
    paceOf(source)(async (): Promise<unknown> => {
      const init = body && {
        method: 'POST',
        headers: { 'Content-Type': 'application/json', ...headers },
        body: JSON.stringify(body),
      };
      const { ok, status, text } = await fetchWithin(TIME_LIMIT, url, init);
      if (!ok) throw new Error(`The index answered ${status}`);
      return JSON.parse(text);
    });

  return ({ slug, bitcoinInfo, extraInfo }: ChainInfo): ReadIndex | null => {
    if (bitcoinInfo) {
      const ask = (path: string) =>
        paceOf(slug)(async () => {
          const link = await connections.use(slug);
          if (link.kind !== 'bitcoin') throw new Error('This is no Bitcoin service');
          return link.get(path);
        });
      return createBitcoinIndex(ask, most);
    }
    const explorer = evmIndexes[slug];
    if (explorer) return createEvmIndex(explorer, createAsk(new URL(explorer).host), most);
    const ownIndex = substrateIndexes[slug];
    if (ownIndex) return createSubstrateIndex(ownIndex, createAsk(ownIndex), most, true);
    // Without a key it refuses most calls.
    if (!subscanKey || !extraInfo?.subscanSlug) return null;
    const ask = createAsk('subscan', { 'X-API-Key': subscanKey });
    return createSubstrateIndex(`https://${extraInfo.subscanSlug}.api.subscan.io`, ask, most, false);
  };
}
