import { YieldPoolType } from '@/base/enums/earning';
import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { CRON_REFRESH_EARNING_REWARD_HISTORY_INTERVAL } from '@/base/intervals';
import { within } from '@/base/within';
import type {
  EarningRewardHistoryItem,
  EarningRewardItem,
  YieldPoolInfo,
  YieldPositionInfo,
} from '@/core/messages/records/earning';
import { addressesOn } from '../balances/holdings';
import type { Networks } from '../chains/networks';
import { findNativeToken } from '../chains/tokenRules';
import type { Connections } from '../connections/connections';
import { findAccount } from '../keyring/account';
import { canonicalAddress } from '../keyring/addresses';
import type { Keyring } from '../keyring/keyring';
import { createTable } from '../state/table';
import { type Database, REBUILDABLE } from '../storage/database';
import { createKeptTable } from '../storage/keptTable';
import { problem } from '../transactions/problems';
import type { BasePoolHandler } from './handlers/BasePoolHandler';
import { createHandlerState } from './handlerState';
import { createRuns, type Stop } from './runs';
import { followPoolFile } from './staticFiles';

interface Areas {
  networks: Networks;
  connections: Connections;
  keyring: Keyring;
  database: Database;
}

/** How long requests wait for a chain's figures. */
const FIGURES_TIMEOUT = 20_000;

interface Nominated {
  address: string;
  validators: readonly string[];
}

interface Served {
  record: YieldPoolInfo;
  handler: BasePoolHandler;
}

/** Follows all ways to earn that the maker lists, on the chains that are switched on. */
export function createEarning({ networks, connections, keyring, database }: Areas) {
  const { maps } = networks;
  const file = followPoolFile(database);
  const pools = createTable<YieldPoolInfo>();
  const positions = createKeptTable<YieldPositionInfo>(database, `${REBUILDABLE}earningPositions`);
  const rewards = createKeptTable<EarningRewardItem>(database, `${REBUILDABLE}earningRewards`);
  const rewardHistory = createTable<EarningRewardHistoryItem>();
  /** The validators behind each stake. The chain forgets them when all of it is taken out, which can be undone. */
  const nominated = createKeptTable<Nominated>(database, 'nominatedValidators');
  const served = new Map<string, Served>();
  const runs = createRuns();
  /** The pools whose chains have reported their figures, or that they have none. */
  const reported = new Set<string>();

  const isActive = (chain: string): boolean => Boolean(maps.get().chainStateMap[chain]?.active);

  const state = createHandlerState({
    networks,
    connections,
    keyring,
    getYieldPool: async (slug) => pools.get(slug),
    getYieldPosition: async (address, slug) => positions.get(`${slug} ${address}`),
    getLastValidators: async (address, slug) => nominated.get(`${slug} ${address}`)?.validators ?? [],
    // The pools' records name these terms, so they are made again.
    onTerms: () => follow(),
  });

  /** The accounts that can stake on a chain, as the keyring writes them. */
  function stakersOn(slug: string): string[] {
    const chain = state.getChainInfo(slug);
    return keyring.accounts
      .get()
      .filter(({ genesisHash }) => !genesisHash || genesisHash === chain.substrateInfo?.genesisHash)
      .flatMap((account) => addressesOn(chain, account));
  }

  function dropStakes(isGone: (row: { slug: string }) => boolean): void {
    positions.drop(isGone);
    rewards.drop(isGone);
  }

  /** What is known of a pool no longer counts: its chain was switched off, or the maker has changed or dropped it. */
  function forget(slug: string): void {
    runs.end(slug);
    runs.end(`${slug} accounts`);
    reported.delete(slug);
    dropStakes((row) => row.slug === slug);
  }

  function takePosition(row: YieldPositionInfo): void {
    const { slug, address, type, nominations } = row;
    const key = `${slug} ${address}`;
    positions.put(key, row);
    if (type === YieldPoolType.NATIVE_STAKING && nominations.length > 0)
      nominated.put(key, { address, validators: nominations.map(({ validatorAddress }) => validatorAddress) });
  }

  async function followHistory(handler: BasePoolHandler, addresses: readonly string[]): Promise<Stop> {
    const look = () =>
      void handler
        .getPoolRewardHistory(addresses, (row) =>
          rewardHistory.put(`${row.slug} ${row.address} ${row.eventIndex}`, row),
        )
        .catch(() => undefined);
    const timer = setInterval(look, CRON_REFRESH_EARNING_REWARD_HISTORY_INTERVAL);
    look();
    return () => clearInterval(timer);
  }

  function followPool({ record, handler }: Served): void {
    const { slug, chain } = handler;
    const report = (pool: YieldPoolInfo) => {
      const { isAvailable } = record.metadata; // the maker may have closed it
      pools.put(slug, { ...pool, metadata: { ...pool.metadata, isAvailable } });
    };
    if (!isActive(chain)) {
      if (runs.has(slug) || !pools.get(slug)) report(handler.makePoolInfo());
      forget(slug);
      return;
    }
    if (!pools.get(slug)) report(handler.makePoolInfo());
    const link = connections.links.get().get(chain);
    if (!link) return; // until it is back, the last figures stay
    const followFigures = () =>
      handler.subscribePoolInfo((pool) => {
        reported.add(slug);
        report(pool);
        // The chain has moved its staking elsewhere: what was staked here isn't here any more.
        if (!pool.statistic) dropStakes((row) => row.slug === slug);
      });
    runs.begin(slug, [link, record, state.getUnbondingEras(chain)], [followFigures]);

    const addresses = stakersOn(chain);
    const starts = [
      () => handler.subscribePoolPosition(addresses, takePosition),
      () => handler.getPoolReward(addresses, (row) => rewards.put(`${slug} ${row.address}`, row)),
      () => followHistory(handler, addresses),
    ];
    runs.begin(`${slug} accounts`, [link, record, ...addresses], addresses.length > 0 ? starts : []);
  }

  let createHandler: typeof import('./poolHandlers').createHandler | undefined;

  /** Before the last run's tables are there, all of them would look as if they had to be cleared. */
  let isRead = false;

  function follow(): void {
    if (!isRead) return;
    const records = file.get();
    for (const [slug, record] of Object.entries(records)) {
      const known = served.get(slug);
      const isKnownChain = findNativeToken(maps.get(), record.chain) !== undefined;
      if (known?.record === record) followPool(known);
      else if (createHandler && isKnownChain) {
        if (known) forget(slug);
        const added = { record, handler: createHandler(state, record) };
        served.set(slug, added);
        followPool(added);
      } else if (!known) pools.put(slug, { ...record, statistic: undefined }); // figures are the chain's own
    }
    for (const slug of served.keys()) {
      if (records[slug]) continue;
      forget(slug);
      served.delete(slug);
    }
    pools.drop((_, slug) => !records[slug]);
    dropStakes(({ slug }) => !records[slug]);
  }

  /** The work on the chains has a script of its own: the wallet is there before it. */
  async function loadHandlers(): Promise<void> {
    ({ createHandler } = await import('./poolHandlers'));
    follow();
  }
  loadHandlers().catch(() => undefined); // whoever uses a pool tries again

  /** Waits until a pool's chain has reported its figures; not for chains that are off. */
  async function whenTold({ slug, chain }: BasePoolHandler): Promise<void> {
    const isSettled = () => reported.has(slug) || !isActive(chain);
    if (isSettled()) return;
    let stop: Stop = () => undefined;
    const news = new Promise<void>((resolve) => {
      stop = pools.rows.watch(() => {
        if (isSettled()) resolve();
      });
    });
    await within(FIGURES_TIMEOUT, news).catch(() => undefined);
    stop();
  }

  function followAccounts(): void {
    const accounts = keyring.accounts.get();
    const isGone = ({ address }: { address: string }) => !findAccount(accounts, address);
    for (const table of [positions, rewards, rewardHistory, nominated]) table.drop(isGone);
    follow();
  }

  async function begin(): Promise<void> {
    await Promise.all([file, positions, rewards, nominated].map(({ wasRead }) => wasRead));
    isRead = true;
    followAccounts();
  }

  file.watch(follow);
  maps.watch(follow);
  connections.links.watch(follow);
  keyring.accounts.watch(() => isRead && followAccounts());
  const wasRead = begin();

  return {
    /** Settles when all is there that the last run knew of pools and stakes. */
    wasRead,
    pools: pools.rows,
    positions: positions.rows,
    rewards: rewards.rows,
    rewardHistory: rewardHistory.rows,

    find: (slug: string): BasePoolHandler | undefined => served.get(slug)?.handler,

    /** The handler of a pool, once its chain's figures are there or have not come in time. */
    async use(slug: string): Promise<BasePoolHandler> {
      if (!served.has(slug)) await Promise.all([file.firstTry, wasRead, loadHandlers()]);
      const handler = served.get(slug)?.handler;
      // Without the maker's list nobody knows what is served.
      const isListed = Object.keys(file.get()).length > 0;
      if (!handler) throw problem(isListed ? BasicTxErrorType.UNSUPPORTED : BasicTxErrorType.CHAIN_DISCONNECTED);
      await whenTold(handler);
      return handler;
    },

    /** Whether the account can stake in the pool at all. An unknown pool is not ruled out. */
    canUse(slug: string, address: string): boolean {
      const chain = pools.get(slug)?.chain;
      return chain === undefined || stakersOn(chain).includes(canonicalAddress(address));
    },

    /** The pool of one kind on a chain. */
    findSlug: (chain: string, type: YieldPoolInfo['type']): string =>
      Object.values(file.get()).find((pool) => pool.chain === chain && pool.type === type)?.slug ?? '',

    /** Asks the chains for everything again. */
    refresh(): void {
      runs.endAll();
      follow();
    },
  };
}

export type Earning = ReturnType<typeof createEarning>;
