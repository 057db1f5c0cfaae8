import type { BalanceMap } from '@/core/messages/records/balances';
import type { BalanceArea } from '../balances/balances';
import { addressesOn } from '../balances/holdings';
import type { Networks } from '../chains/networks';
import { findNativeToken } from '../chains/tokenRules';
import type { Connections } from '../connections/connections';
import { shownAddress } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import type { Database } from '../storage/database';
import { createLane, type Lane } from './createLane';
import { idOf, type IndexQuestion } from './IndexEntry';
import { updateEntries } from './mergeHistory';
import { createIndexes } from './openIndex';
import { createStoredIndex } from './storedIndex';

/** This many entries are kept for each account and chain. */
const MOST = 200;

interface Areas {
  keyring: Keyring;
  networks: () => Networks;
  connections: () => Connections;
  balances: () => BalanceArea;
  database: Database;
}

/** The amounts that have changed, as accounts with the tokens' slugs. */
function findChanges(old: BalanceMap, next: BalanceMap): { address: string; slug: string }[] {
  return Object.entries(next).flatMap(([address, tokens]) =>
    Object.entries(tokens).flatMap(([slug, { free, locked, state }]) => {
      const before = old[address]?.[slug];
      const isKnown = (each: string | undefined) => each === 'ready' || each === 'cached';
      const hasChanged =
        isKnown(before?.state) && isKnown(state) && (before?.free !== free || before.locked !== locked);
      return hasChanged ? [{ address, slug }] : [];
    }),
  );
}

/** What other people and programs did with the accounts, as indexes report it. Followed from the first unlock on. */
export function createIndexedHistory({ keyring, networks, connections, balances, database }: Areas) {
  const stored = createStoredIndex(database);
  const lanes = new Map<string, Lane>();

  function start(): void {
    const maps = networks().maps;
    const openIndex = createIndexes(connections(), MOST);

    /** What is to be asked of a chain's index; null for an account that the chain can't know. */
    function makeQuestion(slug: string, address: string): IndexQuestion | null {
      const chain = maps.get().chainInfoMap[slug];
      const coin = findNativeToken(maps.get(), slug);
      const account = keyring.accounts.get().find((each) => shownAddress(each, keyring.bitcoinNetwork) === address);
      const addresses = chain && account ? addressesOn(chain, account) : [];
      if (!chain || !coin || addresses.length === 0) return null;
      const assets = Object.values(maps.get().assetRegistry).filter(({ originChain }) => originChain === slug);
      return { chain, coin, address, addresses, assets };
    }

    function openLane(slug: string): Lane | null {
      const chain = maps.get().chainInfoMap[slug];
      const readIndex = chain && openIndex(chain);
      if (!readIndex) return null;
      return createLane(async (address) => {
        const question = makeQuestion(slug, address);
        if (!question) return { isNew: false };
        const before = stored.history.get()[slug]?.[address] ?? [];
        const ids = new Set(before.map(idOf));
        const news = await readIndex(question, (entry) => ids.has(idOf(entry)));
        const entries = updateEntries(before, news, Date.now(), MOST);
        const isNew = JSON.stringify(entries) !== JSON.stringify(before);
        // The account may have been forgotten meanwhile.
        if (isNew && makeQuestion(slug, address)) stored.put(slug, address, entries);
        return { isNew };
      });
    }

    function follow(): void {
      const addresses = keyring.accounts.get().map((account) => shownAddress(account, keyring.bitcoinNetwork));
      stored.keepOnly(new Set(addresses));
      for (const { slug, active } of Object.values(maps.get().chainStateMap)) {
        const lane = lanes.get(slug) ?? (active ? openLane(slug) : null);
        if (!lane) continue;
        lanes.set(slug, lane);
        lane.follow(active ? addresses.filter((address) => makeQuestion(slug, address)) : []);
      }
    }

    let known = balances().balances.get().details;
    balances().balances.watch(({ details }) => {
      const changes = findChanges(known, details);
      known = details;
      for (const { address, slug } of changes)
        lanes.get(maps.get().assetRegistry[slug]?.originChain ?? '')?.expectNews(address);
    });
    keyring.accounts.watch(follow);
    maps.watch(follow);
    follow();
  }

  const isOpen = () => keyring.state.get().hasMasterPassword && !keyring.state.get().isLocked;
  const opened = new Promise<void>((resolve) => {
    if (isOpen()) resolve();
    keyring.state.watch(() => isOpen() && resolve());
  });
  void Promise.all([stored.load(), opened]).then(start);

  return stored.history;
}
