import { APIItemState } from '@/base/enums/data';
import { within } from '@/base/within';
import { _ChainConnectionStatus } from '@/chain-registry/types';
import type { Balances } from '@/core/messages/records/balances';
import type { Networks } from '../chains/networks';
import type { Connections } from '../connections/connections';
import type { ChainLink } from '../connections/openChainLink';
import { shownAddress } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import { createState, type Source } from '../state/observable';
import type { Database } from '../storage/database';
import { isSameMap, type Known, makeBalanceMap } from './balanceMap';
import { type Amounts, type Holding, holdingsByChain } from './holdings';
import { openLastAmounts } from './lastAmounts';
import type { BalanceWatch, News } from './watch';
import { watchHoldings } from './watchHoldings';

/** A chain that has not reported its balances by then counts as silent: nobody waits for it any longer. */
const ANSWER_TIMEOUT = 20_000;
/** How long a refresh may seem to run: while a chain answers, and while it is being connected. */
const REFRESH_LIMIT = 10_000;
const CONNECT_LIMIT = 3_000;

interface Watched {
  link: ChainLink;
  holdings: readonly Holding[];
  watch: BalanceWatch;
}

const keyOf = ({ account, asset }: Holding) => `${account} ${asset.slug}`;
const isSame = (one: Amounts | null | undefined, other: Amounts | null) =>
  one && other ? one.free === other.free && one.locked === other.locked : one === other;

/** A new plan has new lists, most of them with what is being watched already. */
const areSame = (one: readonly Holding[], other: readonly Holding[]) =>
  one.length === other.length &&
  one.every(({ account, asset }, index) => account === other[index]?.account && asset === other[index]?.asset);

/** The balances of all accounts, kept up to date by the connected chains. */
export function createBalances(networks: Networks, connections: Connections, keyring: Keyring, database: Database) {
  const balances = createState<Balances>({ details: {} });
  let plan = new Map<string, Holding[]>();
  const watched = new Map<string, Watched>();
  /** What the chains have reported over their present connections. */
  const reported = new Map<string, Map<string, Amounts | null>>();
  /** When each chain was first asked for. */
  const askedAt = new Map<string, number>();
  let last: Awaited<ReturnType<typeof openLastAmounts>> | undefined;

  function isSilent(chain: string): boolean {
    const status = connections.statuses.get()[chain]?.connectionStatus;
    const { DISCONNECTED, UNSTABLE } = _ChainConnectionStatus;
    return status === DISCONNECTED || status === UNSTABLE || Date.now() - (askedAt.get(chain) ?? 0) >= ANSWER_TIMEOUT;
  }

  function find(holding: Holding): Known | APIItemState {
    const chain = holding.asset.originChain;
    const amounts = reported.get(chain)?.get(keyOf(holding));
    if (amounts) return { state: APIItemState.READY, amounts };
    if (amounts === null) return APIItemState.NOT_SUPPORT;
    const lastAmounts = last?.find(holding);
    if (lastAmounts) return { state: APIItemState.CACHED, amounts: lastAmounts };
    return isSilent(chain) ? APIItemState.ERROR : APIItemState.PENDING;
  }

  function publish(): void {
    if (!last) return; // until then an account could seem to have lost its coins
    const details = makeBalanceMap([...plan.values()].flat(), find);
    if (!isSameMap(balances.get().details, details)) balances.set({ details });
  }

  function take(chain: string, news: News): void {
    const known = reported.get(chain) ?? new Map<string, Amounts | null>();
    reported.set(chain, known);
    let isNew = false;
    for (const [holding, amounts] of news) {
      if (isSame(known.get(keyOf(holding)), amounts)) continue;
      isNew = true;
      known.set(keyOf(holding), amounts);
      if (amounts) last?.note(holding, amounts);
    }
    if (isNew) publish();
  }

  function endWatch(chain: string): void {
    watched.get(chain)?.watch.stop();
    watched.delete(chain);
    reported.delete(chain);
  }

  /** Begins and ends watches, so that each connected chain is asked for exactly what is wanted of it. */
  function follow(): void {
    const links = connections.links.get();
    for (const [chain, { link }] of watched) if (!plan.has(chain) || links.get(chain) !== link) endWatch(chain);
    for (const [chain, holdings] of plan) {
      const [link, info, running] = [links.get(chain), networks.maps.get().chainInfoMap[chain], watched.get(chain)];
      if (!link || !info || (running && areSame(running.holdings, holdings))) continue;
      // What is known stays on the screen while the new watch begins.
      running?.watch.stop();
      const watch = watchHoldings(link, info, holdings, (news) => {
        // An ended watch may still have been waiting for an answer.
        if (watched.get(chain)?.holdings === holdings) take(chain, news);
      });
      watched.set(chain, { link, holdings, watch });
    }
  }

  function makePlan(): void {
    plan = holdingsByChain(networks.maps.get(), keyring.accounts.get(), keyring.bitcoinNetwork);
    for (const chain of plan.keys()) {
      if (askedAt.has(chain)) continue;
      askedAt.set(chain, Date.now());
      setTimeout(publish, ANSWER_TIMEOUT);
    }
    for (const chain of askedAt.keys()) if (!plan.has(chain)) askedAt.delete(chain);
    follow();
    publish();
  }

  function forgetOthers(): void {
    last?.keepOnly(new Set(keyring.accounts.get().map((account) => shownAddress(account, keyring.bitcoinNetwork))));
  }

  networks.maps.watch(makePlan);
  keyring.accounts.watch(() => {
    forgetOthers();
    makePlan();
  });
  connections.links.watch(() => {
    follow();
    publish();
  });
  makePlan();

  async function readLast(): Promise<void> {
    last = await openLastAmounts(database);
    forgetOthers();
    publish();
  }
  const wasRead = readLast();

  /** Asks a chain again; one that is not connected gets another chance. */
  async function refreshChain(chain: string): Promise<void> {
    await within(CONNECT_LIMIT, connections.use(chain));
    await watched.get(chain)?.watch.refresh();
  }

  return {
    balances: balances as Source<Balances>,
    /** Settles when the last run's balances are there. */
    wasRead,
    /** Settles when all chains have answered, or will not soon. */
    async refresh(): Promise<void> {
      const refreshes = [...plan.keys()].map((chain) => within(REFRESH_LIMIT, refreshChain(chain)));
      await Promise.all(refreshes.map((refresh) => refresh.catch(() => undefined)));
    },
  };
}

export type BalanceArea = ReturnType<typeof createBalances>;
