import { within } from '@/base/within';
import { _ChainConnectionStatus, _ChainStatus, type ChainInfo, type ChainStatusMap } from '@/chain-registry/types';
import type { NetworkMaps } from '../chains/networkMaps';
import { createState, type Source } from '../state/observable';
import { keepConnected, type Keeper } from './keepConnected';
import { type ChainLink, openChainLink } from './openChainLink';

/** How long a request waits for a chain that is being connected. */
const CONNECT_TIMEOUT = 15_000;
const RETRY_SUBSTRATE = 60_000;
const RETRY_OTHERS = 90_000;

interface Wish {
  chain: ChainInfo;
  endpoint: string;
}

/** The chains that are to be connected, by slug. */
function wishesOf({ chainInfoMap, chainStateMap }: NetworkMaps): Map<string, Wish> {
  const wishes = new Map<string, Wish>();
  for (const { slug, active, currentProvider } of Object.values(chainStateMap)) {
    const chain = chainInfoMap[slug];
    const endpoint = chain?.providers[currentProvider];
    if (active && chain?.chainStatus === _ChainStatus.ACTIVE && endpoint) wishes.set(slug, { chain, endpoint });
  }
  return wishes;
}

export type Links = ReadonlyMap<string, ChainLink>;

/** Keeps the switched-on chains connected, and no others. */
export function createConnections(networks: Source<NetworkMaps>, open = openChainLink) {
  const keepers = new Map<string, { endpoint: string; keeper: Keeper }>();
  const statuses = createState<ChainStatusMap>({});
  const links = createState<Links>(new Map());

  function note(slug: string, connectionStatus: _ChainConnectionStatus, link: ChainLink | null): void {
    if (statuses.get()[slug]?.connectionStatus === connectionStatus) return;
    const next = new Map(links.get());
    if (link) next.set(slug, link);
    else next.delete(slug);
    statuses.set({ ...statuses.get(), [slug]: { slug, connectionStatus } });
    links.set(next);
  }

  function disconnect(slug: string): void {
    const kept = keepers.get(slug);
    keepers.delete(slug);
    kept?.keeper.stop();
    note(slug, _ChainConnectionStatus.DISCONNECTED, null);
  }

  function connect(slug: string, { chain, endpoint }: Wish): void {
    const keeper = keepConnected<ChainLink>({
      open: (signal) => open(chain, endpoint, signal),
      retryAfter: chain.substrateInfo ? RETRY_SUBSTRATE : RETRY_OTHERS,
      onChange: (status, link) => note(slug, status, link),
    });
    keepers.set(slug, { endpoint, keeper });
  }

  function follow(maps: NetworkMaps): void {
    const wishes = wishesOf(maps);
    for (const [slug, { endpoint }] of keepers) {
      if (wishes.get(slug)?.endpoint !== endpoint) disconnect(slug);
    }
    for (const [slug, wish] of wishes) if (!keepers.has(slug)) connect(slug, wish);
  }

  networks.watch(follow);
  follow(networks.get());

  /** The chain's connection, also when it is still being made. */
  function use(slug: string): Promise<ChainLink> {
    const link = links.get().get(slug);
    if (link) return Promise.resolve(link);
    const kept = keepers.get(slug);
    if (!kept) return Promise.reject(new Error('Network is disconnected'));
    kept.keeper.hurry();
    let forget = () => {};
    const opened = new Promise<ChainLink>((resolve) => {
      forget = links.watch((all) => {
        const found = all.get(slug);
        if (found) resolve(found);
      });
    });
    return within(CONNECT_TIMEOUT, opened)
      .catch(() => {
        throw new Error('Network is disconnected');
      })
      .finally(forget);
  }

  return {
    statuses: statuses as Source<ChainStatusMap>,
    links: links as Source<Links>,
    use,
    /** Ends all pauses between attempts. */
    hurry: () => keepers.forEach(({ keeper }) => keeper.hurry()),
  };
}

export type Connections = ReturnType<typeof createConnections>;
