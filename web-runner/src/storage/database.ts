import { within } from '@/base/within';
import type { DurableCopy, Snapshot } from './durableCopy';

/**
 * Keys that begin with this stay out of backups: what they hold can be fetched again. No other key may sort behind it.
 */
export const REBUILDABLE = '~';

/** Large data (history, balances, metadata): JSON values by key. It travels with the storage backup. */
export interface Database {
  get(key: string): Promise<unknown>;
  set(key: string, value: unknown): Promise<void>;
  /** All of them or none. */
  setAll(content: Readonly<Record<string, unknown>>): Promise<void>;
  /** The same, but leaves alone what is there: it is newer than a backup. */
  addMissing(content: Readonly<Record<string, unknown>>): Promise<void>;
  remove(...keys: readonly string[]): Promise<void>;
  /** The keys that begin with this. */
  keys(start: string): Promise<string[]>;
  /** The first values whose keys begin with this, in the order of their keys. */
  find(start: string, most: number): Promise<unknown[]>;
  /** What belongs in a backup. */
  all(): Promise<Record<string, unknown>>;
}

const VALUES = 'values';
const COPY = 'copy';
/**
 * For each piece of work: a web view may silently lose its database. The engine then goes on with the local
 * storage alone. Not too soon: a slow phone that was busy would begin without the accounts that are only on disk.
 */
const TIME_LIMIT = 3000;

function done<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error ?? new Error('The database failed'));
  });
}

const startingWith = (start: string) => IDBKeyRange.bound(start, `${start}\uffff`);

/** `onNew` is called as soon as it is clear that there was no database yet: making one takes a while. */
function open(onNew: () => void): Promise<IDBDatabase> {
  const request = indexedDB.open('engine', 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore(VALUES);
    request.result.createObjectStore(COPY);
    onNew();
  };
  return done(request);
}

/** The page's indexed database. It is opened once, and again after it was lost. */
export function createIndexedDatabase(): { database: Database; copy: DurableCopy } {
  let tellNew = () => {};
  const nothing = new Promise<null>((resolve) => (tellNew = () => resolve(null)));
  let opened: Promise<IDBDatabase> | undefined = open(tellNew);
  opened.catch(() => undefined); // reported to whoever uses it

  function connect(): Promise<IDBDatabase> {
    opened ??= open(tellNew);
    return opened;
  }

  async function inTransaction<Result>(
    store: string,
    mode: IDBTransactionMode,
    use: (store: IDBObjectStore, transaction: IDBTransaction) => Promise<Result>,
  ): Promise<Result> {
    const work = async () => {
      const transaction = (await connect()).transaction(store, mode, { durability: 'strict' });
      return use(transaction.objectStore(store), transaction);
    };
    try {
      return await within(TIME_LIMIT, work());
    } catch (error) {
      opened = undefined; // some web views lose the connection and do not say so
      throw error;
    }
  }

  function read<Result>(store: string, ask: (store: IDBObjectStore) => IDBRequest<Result>): Promise<Result> {
    return inTransaction(store, 'readonly', (values) => done(ask(values)));
  }

  /** Settles once the changes are on disk. */
  function write(store: string, change: (store: IDBObjectStore) => void): Promise<void> {
    return inTransaction(store, 'readwrite', (values, transaction) => {
      change(values);
      return new Promise((resolve, reject) => {
        transaction.oncomplete = () => resolve();
        transaction.onabort = () => reject(transaction.error ?? new Error('The database failed'));
      });
    });
  }

  const database: Database = {
    get: (key) => read<unknown>(VALUES, (store) => store.get(key)),
    set: (key, value) => write(VALUES, (store) => store.put(value, key)),
    setAll: (content) =>
      write(VALUES, (store) => {
        for (const [key, value] of Object.entries(content)) store.put(value, key);
      }),
    addMissing: (content) =>
      write(VALUES, (store) => {
        const known = store.getAllKeys();
        known.onsuccess = () => {
          const keys = new Set(known.result);
          for (const [key, value] of Object.entries(content)) if (!keys.has(key)) store.put(value, key);
        };
      }),
    remove: (...keys) =>
      write(VALUES, (store) => {
        for (const key of keys) store.delete(key);
      }),
    keys: (start) => read(VALUES, (store) => store.getAllKeys(startingWith(start)) as IDBRequest<string[]>),
    find: (start, most) => read<unknown[]>(VALUES, (store) => store.getAll(startingWith(start), most)),
    all: () =>
      inTransaction(VALUES, 'readonly', async (store) => {
        const kept = IDBKeyRange.upperBound(REBUILDABLE, true);
        const [keys, values] = await Promise.all([done(store.getAllKeys(kept)), done<unknown[]>(store.getAll(kept))]);
        return Object.fromEntries(keys.map((key, index) => [key as string, values[index]]));
      }),
  };

  let latest: Snapshot;
  const save = () => write(COPY, (store) => store.put(latest, COPY));

  const copy: DurableCopy = {
    async read() {
      const stored = read<Snapshot | undefined>(COPY, (store) => store.get(COPY));
      return (await Promise.race([nothing, stored])) ?? null;
    },
    write(snapshot) {
      latest = snapshot;
      // The second try has a new connection: the old one may have been lost since the last change. The local storage
      // holds the change already: a failure here must not turn it into an error.
      return save()
        .catch(save)
        .catch(() => undefined);
    },
  };

  return { database, copy };
}
