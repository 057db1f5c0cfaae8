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
import type { Keyring } from '../keyring/keyring';
import { createState, type Source, type State } from '../state/observable';
import type { Database } from '../storage/database';
import { problem } from '../transactions/problems';
import { createHandler } from './createHandler';
import type { BasePoolHandler } from './handlers/BasePoolHandler';
import { createHandlerState } from './handlerState';
import { followPoolFile } from './staticFiles';

interface Areas {
  networks: Networks;
  connections: Connections;
  keyring: Keyring;
  database: Database;
}

/** For so long requests wait for a chain's figures. */
const PATIENCE = 20_000;

type Stop = () => void;
type Table<Row> = Readonly<Record<string, Row>>;

/** Something that is followed as long as `of` stays the same. */
interface Run {
  of: readonly unknown[];
  stop: Stop;
}

const without = <Row>(table: Table<Row>, isGone: (row: Row) => boolean): Table<Row> =>
  Object.fromEntries(Object.entries(table).filter(([, row]) => !isGone(row)));

/** Follows all ways to earn that the maker lists, on the chains that are switched on. */
export function createEarning({ networks, connections, keyring, database }: Areas) {
  const { maps } = networks;
  const file = followPoolFile(database);
  const pools = createState<Table<YieldPoolInfo>>({});
  const positions = createState<Table<YieldPositionInfo>>({});
  const rewards = createState<Table<EarningRewardItem>>({});
  const rewardHistory = createState<Table<EarningRewardHistoryItem>>({});
  const handlers = new Map<string, BasePoolHandler>();
  const runs = new Map<string, Run>();
  /** The pools whose chains have told their figures, or that they have none. */
  const told = new Set<string>();

  const isActive = (chain: string): boolean => Boolean(maps.get().chainStateMap[chain]?.active);

  const state = createHandlerState({
    networks,
    connections,
    keyring,
    getYieldPool: async (slug) => pools.get()[slug],
    getYieldPosition: async (address, slug) => positions.get()[`${slug} ${address}`],
    // The periods are told anew.
    onTerms: () => follow(),
  });

  /** The accounts that can stake on a chain, in the keyring's own writing. */
  function stakersOn(slug: string): string[] {
    const chain = state.getChainInfo(slug);
    return keyring.accounts
      .get()
      .filter(({ genesisHash }) => !genesisHash || genesisHash === chain.substrateInfo?.genesisHash)
      .flatMap((account) => addressesOn(chain, account));
  }

  function put<Row>(table: State<Table<Row>>, key: string, row: Row): void {
    table.set({ ...table.get(), [key]: row });
  }

  /** Begins what is to be followed, unless that is going on already. Nobody waits for a chain that hangs. */
  function run(key: string, of: readonly unknown[], starts: readonly (() => Promise<Stop>)[]): void {
    const going = runs.get(key);
    if (going && going.of.length === of.length && going.of.every((each, index) => each === of[index])) return;
    going?.stop();
    let isStopped = false;
    const stops: Stop[] = [];
    runs.set(key, {
      of,
      stop() {
        isStopped = true;
        stops.forEach((stop) => stop());
      },
    });
    for (const start of starts)
      start().then(
        (stop) => (isStopped ? stop() : stops.push(stop)),
        () => undefined, // the next connection brings the next try
      );
  }

  function end(key: string): void {
    runs.get(key)?.stop();
    runs.delete(key);
  }

  /** The maker may have closed a way to earn. */
  const withMark = (pool: YieldPoolInfo, { metadata: { isAvailable } }: YieldPoolInfo): YieldPoolInfo =>
    isAvailable ? pool : { ...pool, metadata: { ...pool.metadata, isAvailable } };

  function followPool(record: YieldPoolInfo, handler: BasePoolHandler): void {
    const { slug, chain } = handler;
    const link = connections.links.get().get(chain);
    if (!isActive(chain)) {
      end(slug);
      end(`${slug} accounts`);
      told.delete(slug);
      put(pools, slug, withMark(handler.makePoolInfo(), record));
      const isGone = (row: { slug: string }) => row.slug === slug;
      positions.set(without(positions.get(), isGone));
      rewards.set(without(rewards.get(), isGone));
      return;
    }
    if (!pools.get()[slug]) put(pools, slug, withMark(handler.makePoolInfo(), record));
    if (!link) return; // until it is back, the last figures stay
    const tell = (pool: YieldPoolInfo) => {
      told.add(slug);
      put(pools, slug, withMark(pool, record));
    };
    run(slug, [link, record, state.getUnbondingEras(chain)], [() => handler.subscribePoolInfo(tell)]);

    const addresses = stakersOn(chain);
    if (addresses.length === 0) {
      end(`${slug} accounts`);
      return;
    }
    run(
      `${slug} accounts`,
      [link, ...addresses],
      [
        () => handler.subscribePoolPosition(addresses, (row) => put(positions, `${slug} ${row.address}`, row)),
        () => handler.getPoolReward(addresses, (row) => put(rewards, `${slug} ${row.address}`, row)),
        () => followHistory(handler, addresses),
      ],
    );
  }

  async function followHistory(handler: BasePoolHandler, addresses: readonly string[]): Promise<Stop> {
    const look = () =>
      handler.getPoolRewardHistory(addresses, (row) =>
        put(rewardHistory, `${row.slug} ${row.address} ${row.eventIndex}`, row),
      );
    const timer = setInterval(() => void look().catch(() => undefined), CRON_REFRESH_EARNING_REWARD_HISTORY_INTERVAL);
    void look().catch(() => undefined);
    return () => clearInterval(timer);
  }

  function follow(): void {
    const records = Object.values(file.get());
    for (const record of records) {
      if (!maps.get().chainInfoMap[record.chain] || !findNativeToken(maps.get(), record.chain)) {
        const { statistic: _, ...pool } = record;
        if (!pools.get()[record.slug]) put(pools, record.slug, pool);
        continue;
      }
      const handler = handlers.get(record.slug) ?? createHandler(state, record);
      handlers.set(record.slug, handler);
      followPool(record, handler);
    }
  }

  /** Waits until a pool's chain has told its figures; not for chains that are off. */
  async function whenTold(handler: BasePoolHandler): Promise<void> {
    const isSettled = () => told.has(handler.slug) || !isActive(handler.chain);
    if (isSettled()) return;
    let forget: Stop = () => undefined;
    const news = new Promise<void>((resolve) => {
      forget = pools.watch(() => {
        if (isSettled()) resolve();
      });
    });
    await within(PATIENCE, news).catch(() => undefined);
    forget();
  }

  /** What belonged to accounts that are gone goes too. */
  function dropOthers<Row extends { address: string }>(table: State<Table<Row>>): void {
    const accounts = keyring.accounts.get();
    const isGone = ({ address }: Row) => !findAccount(accounts, address);
    if (Object.values(table.get()).some(isGone)) table.set(without(table.get(), isGone));
  }

  file.watch(follow);
  maps.watch(follow);
  connections.links.watch(follow);
  keyring.accounts.watch(() => {
    dropOthers(positions);
    dropOthers(rewards);
    dropOthers(rewardHistory);
    follow();
  });
  follow();

  return {
    pools: pools as Source<Table<YieldPoolInfo>>,
    positions: positions as Source<Table<YieldPositionInfo>>,
    rewards: rewards as Source<Table<EarningRewardItem>>,
    rewardHistory: rewardHistory as Source<Table<EarningRewardHistoryItem>>,

    find: (slug: string): BasePoolHandler | undefined => handlers.get(slug),

    /** The handler of a pool, once its chain's figures are there or have not come in time. */
    async use(slug: string): Promise<BasePoolHandler> {
      if (!handlers.has(slug)) await file.firstTry;
      const handler = handlers.get(slug);
      if (!handler) throw problem(BasicTxErrorType.UNSUPPORTED);
      await whenTold(handler);
      return handler;
    },

    /** The pool of one kind on a chain. */
    findSlug: (chain: string, type: YieldPoolInfo['type']): string =>
      Object.values(pools.get()).find((pool) => pool.chain === chain && pool.type === type)?.slug ?? '',

    /** Asks the chains for everything anew. */
    refresh(): void {
      for (const key of runs.keys()) end(key);
      follow();
    },
  };
}

export type Earning = ReturnType<typeof createEarning>;
