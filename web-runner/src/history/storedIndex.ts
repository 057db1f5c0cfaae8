/*
 * Keeps the entries of indexes in memory as an observable state and copies that state whole to the
 * database after each change. Loading replaces the state instead of merging into it, so entries
 * put in earlier would be lost.
 */
import { isRecord } from '@/base/isRecord';
import { createState, type Source } from '../state/observable';
import { type Database, REBUILDABLE } from '../storage/database';
import type { IndexEntry } from './IndexEntry';

const HISTORY = `${REBUILDABLE}history`;

/** By chain, then by account. */
export type IndexedHistory = Readonly<Record<string, Readonly<Record<string, readonly IndexEntry[]>>>>;

/** What indexes have reported, kept for the next start. */
export function createStoredIndex(database: Database) {
  const state = createState<IndexedHistory>({});

  function change(next: IndexedHistory): void {
    state.set(next);
    // Nobody waits for the write, and a failure is dropped: the state in memory stays right, and
    // the next change writes everything again.
    database.set(HISTORY, next).catch(() => undefined);
  }

  return {
    history: state as Source<IndexedHistory>,
    /** To be called before anything is changed. */
    async load(): Promise<void> {
      const stored = await database.get(HISTORY).catch(() => undefined);
      if (isRecord(stored)) state.set(stored as IndexedHistory);
    },
    put(chain: string, address: string, entries: readonly IndexEntry[]): void {
      // The new list replaces the account's old one, so it has to be complete.
      change({ ...state.get(), [chain]: { ...state.get()[chain], [address]: entries } });
    },
    /** What belonged to accounts that are gone goes too. */
    keepOnly(addresses: ReadonlySet<string>): void {
      const all = Object.entries(state.get());
      // Without anything to drop, neither the state nor the database is touched.
      if (all.every(([, byAddress]) => Object.keys(byAddress).every((address) => addresses.has(address)))) return;
      const keep = (byAddress: IndexedHistory[string]) =>
        Object.fromEntries(Object.entries(byAddress).filter(([address]) => addresses.has(address)));
      change(Object.fromEntries(all.map(([chain, byAddress]) => [chain, keep(byAddress)])));
    },
  };
}
