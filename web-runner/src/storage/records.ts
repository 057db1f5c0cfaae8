import type { DurableCopy, Snapshot } from './durableCopy';

/** What the engine needs of the page's local storage. */
export type PageStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'key' | 'length'>;

/** New texts by key; null removes a key. */
export type Changes = Readonly<Record<string, string | null>>;

type Content = Readonly<Record<string, string>>;

/** The app reads it too, to tell the newer of two copies. */
export const REVISION = 'revision';
/** Its presence shows that the storage is there: it stays, with an empty record, when the wallet is erased. */
export const KEYRING = 'keyring:quillet';
/** Before an account's address. */
export const ACCOUNT = 'account:';
/** The wallet's own transactions. */
export const TRANSACTIONS = 'transactions';
/** Belongs to the page, not to the wallet: written again at every start. */
export const APPLICATION = 'application';
/** Changes that count already, though not all of them have been written to their places yet. */
const JOURNAL = 'journal';

/**
 * A page may store 5 million characters, and a change needs its room twice, for the journal. A new account, a new password
 * and a payment must always find it: all else together gets this much.
 */
const ROOM_FOR_OTHERS = 1_000_000;
const isVital = (key: string) => [KEYRING, TRANSACTIONS, REVISION].includes(key) || key.startsWith(ACCOUNT);

/** In words for the user: screens show it. */
const IS_FULL = 'The storage is full';

/** The engine's small records: texts in the page's local storage, changed several at a time or not at all. */
export interface Records {
  get(key: string): string | null;
  keys(): string[];
  /**
   * Every key has its new text when this returns; it throws when nothing was changed. The promise settles once the
   * change is on disk: await it before a reply that promises a key to the user.
   */
  commit(changes: Changes): Promise<void>;
  /** The newest content, for a backup. */
  all(): Content;
  /**
   * Puts a backup in the place of everything; throws when it does not fit. It stays as old as it is: the copy on disk may
   * be newer, and only too slow to answer at this start. The next one then takes it.
   */
  restore(backup: Content): void;
}

function sizeOfOthers(content: Content): number {
  const others = Object.entries(content).filter(([key]) => !isVital(key));
  return others.reduce((sum, [key, text]) => sum + key.length + text.length, 0);
}

const revisionOf = (content: Content): number => Number(content[REVISION]) || 0;

function readChanges(journal: string | undefined): Changes {
  try {
    return JSON.parse(journal ?? '{}') as Changes;
  } catch {
    return {}; // a journal that was never written to its end: nothing had changed yet
  }
}

function withChanges(content: Content, changes: Changes): Content {
  const entries = Object.entries<string | null>({ ...content, ...changes });
  return Object.fromEntries(entries.filter((entry): entry is [string, string] => entry[1] !== null));
}

/** The wallet's content, as the texts of a local storage mean it. */
function contentOf(texts: Content): Content {
  return withChanges(texts, { ...readChanges(texts[JOURNAL]), [JOURNAL]: null, [APPLICATION]: null });
}

/** At the same revision both were the same: what differs in the storage was damaged there. */
function findNewest(stored: Content, onDisk: Snapshot | null | undefined): Content {
  if (!onDisk || onDisk.revision < revisionOf(stored)) return stored;
  return onDisk.revision > revisionOf(stored) ? onDisk.content : { ...stored, ...onDisk.content };
}

/**
 * Opens the records. What counts is the newest of three: the content in memory, as this page knows it; the local storage,
 * which a browser writes to disk some seconds late; the copy on disk. One of them is always complete, also when the
 * page dies there.
 *
 * @param onOutdated another page has changed the storage: this one has to be reloaded
 */
export async function openRecords(storage: PageStorage, copy: DurableCopy, onOutdated: () => void): Promise<Records> {
  const keys = () => Array.from({ length: storage.length }, (_, index) => storage.key(index)!);
  const texts = (): Content => Object.fromEntries(keys().map((key) => [key, storage.getItem(key)!]));

  // Undefined when it could not be read: it may be newer, then, than all that is here.
  const onDisk = await copy.read().catch(() => undefined);
  const atStart = contentOf(texts());
  let content = findNewest(atStart, onDisk);

  function put(key: string, text: string): void {
    try {
      storage.setItem(key, text);
    } catch {
      throw new Error(IS_FULL);
    }
  }

  /** Brings the storage to this content, or throws and leaves it as it was. */
  function write(next: Content): void {
    const stored = withChanges(texts(), { [JOURNAL]: null, [APPLICATION]: null });
    const removed = Object.keys(stored).filter((key) => !(key in next));
    const changed = Object.entries(next).filter(([key, text]) => stored[key] !== text);
    if (removed.length + changed.length > 0) {
      put(JOURNAL, JSON.stringify(Object.fromEntries([...removed.map((key) => [key, null]), ...changed])));
    }
    try {
      for (const key of removed) storage.removeItem(key);
      for (const [key, text] of changed) put(key, text);
      storage.removeItem(JOURNAL);
    } catch {
      // Full. The journal has all that is missing, and stays until there is room.
    }
  }

  /**
   * The same for content that is safe elsewhere, or of which the storage has nothing to lose. When it is too large to
   * be there twice, as a journal needs it, a page that dies on the way leaves a storage without keyring and revision:
   * the next one then takes another copy.
   */
  function replace(next: Content): void {
    try {
      write(next);
    } catch {
      for (const key of [KEYRING, REVISION, JOURNAL, ...keys()]) if (key !== APPLICATION) storage.removeItem(key);
      const { [KEYRING]: keyring, [REVISION]: revision, ...rest } = next;
      const inOrder = Object.entries({ ...rest, [KEYRING]: keyring, [REVISION]: revision });
      for (const [key, text] of inOrder) if (text !== undefined) put(key, text);
    }
  }

  /** What the storage holds. WebKit empties that of pages which nobody touches, also while they run. */
  function readStorage(): Content {
    const stored = contentOf(texts());
    if (REVISION in stored) return stored;
    replace(content);
    return content;
  }

  const save = () => copy.write({ revision: revisionOf(content), content });

  function commit(changes: Changes): Promise<void> {
    if (readStorage()[REVISION] !== content[REVISION]) {
      onOutdated();
      throw new Error('The wallet was changed in another window. Please try again');
    }
    // The time, so that the newer content wins also after a restore; never less than before, should the clock be put back.
    // The fraction then keeps apart what was made twice of the same older storage.
    const revision = Math.max(Date.now(), revisionOf(content) + 1) + Math.random();
    const next = withChanges(content, { ...changes, [REVISION]: String(revision) });
    const size = sizeOfOthers(next);
    if (size > ROOM_FOR_OTHERS && size > sizeOfOthers(content)) throw new Error(IS_FULL);
    write(next);
    content = next;
    return save();
  }

  function all(): Content {
    try {
      return readStorage();
    } catch {
      return content; // no room to put it back
    }
  }

  function restore(backup: Content): void {
    const next = { [REVISION]: '0', ...contentOf(backup) };
    replace(next);
    content = next;
  }

  try {
    if (onDisk && onDisk.revision > revisionOf(atStart)) replace(content);
    else write(content);
  } catch {
    // No room. The wallet opens all the same, from memory.
  }
  // The page that made the last change was left before that had reached the disk.
  if (onDisk !== undefined && revisionOf(atStart) > (onDisk?.revision ?? 0)) void save();

  return { get: (key) => content[key] ?? null, keys: () => Object.keys(content), commit, all, restore };
}
