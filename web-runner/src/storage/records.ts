import { isJson } from '@/base/isJson';
import type { DurableCopy, Snapshot } from './durableCopy';

/** What the engine needs of the page's local storage. */
export type PageStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'key' | 'length'>;

/** New texts by key; null removes a key. */
export type Changes = Readonly<Record<string, string | null>>;

/** The app reads it too, to tell the newer of two copies. */
export const REVISION = 'revision';
/** Holds the changes of a commit while they are being written, so that a cut leaves all of them or none. */
const JOURNAL = 'journal';
/** Belongs to the page, not to the wallet: written anew at every start. */
export const APPLICATION = 'application';

/** The engine's small records: texts in the page's local storage, changed several at a time or not at all. */
export interface Records {
  get(key: string): string | null;
  keys(): string[];
  /**
   * Every key has its new text when this returns; it throws when nothing was changed. The promise settles once the
   * change is on disk: await it before a reply that promises a key to the user.
   */
  commit(changes: Changes): Promise<void>;
  /** The whole local storage. */
  all(): Record<string, string>;
  /**
   * Puts a backup in the place of everything; throws when it does not fit. It stays as old as it is: the copy on disk may
   * be newer, and only too slow to answer at this start. The next one then takes it.
   */
  restore(content: Readonly<Record<string, string>>): void;
}

function readChanges(journal: string | null): Changes {
  try {
    return JSON.parse(journal ?? '{}') as Changes;
  } catch {
    return {}; // a journal that was never written to its end: nothing had changed yet
  }
}

/** Content as it is meant: with the changes of a commit that was cut off. */
function completed(content: Readonly<Record<string, string>>): Record<string, string> {
  const { [JOURNAL]: journal, ...rest } = content;
  const entries = Object.entries<string | null>({ ...rest, ...readChanges(journal ?? null) });
  return Object.fromEntries(entries.filter((entry): entry is [string, string] => entry[1] !== null));
}

/**
 * Opens the records and brings them in order: a commit that was cut off is completed, the copy on disk takes the place
 * of a local storage that is older than it or gone, and of texts that were damaged. A browser writes local storage to
 * disk some seconds late.
 */
export async function openRecords(storage: PageStorage, copy: DurableCopy): Promise<Records> {
  const keys = () => Array.from({ length: storage.length }, (_, index) => storage.key(index)!);
  const revision = () => Number(storage.getItem(REVISION)) || 0;

  function all(): Record<string, string> {
    return Object.fromEntries(keys().map((key) => [key, storage.getItem(key)!]));
  }

  function put(changes: Changes): void {
    for (const [key, text] of Object.entries(changes)) {
      if (text === null) storage.removeItem(key);
      else storage.setItem(key, text);
    }
  }

  /** What has come into the journal cannot fail any more. */
  function write(changes: Changes): void {
    try {
      put(changes);
    } catch {
      // The storage is full, and the journal takes up as much room as all of the changes. Without a revision the copy on
      // disk counts as newer, should the rest be cut off.
      storage.removeItem(REVISION);
      storage.removeItem(JOURNAL);
      put(changes);
    }
    storage.removeItem(JOURNAL);
  }

  function snapshot(): Snapshot {
    const { [APPLICATION]: _, ...content } = all();
    return { revision: revision(), content };
  }

  function change(changes: Changes, newRevision: number): void {
    const { [REVISION]: _, ...rest } = changes;
    const numbered = { ...rest, [REVISION]: String(newRevision) }; // written last
    try {
      storage.setItem(JOURNAL, JSON.stringify(numbered));
    } catch {
      throw new Error('The storage is full'); // in words for the user: screens show it
    }
    write(numbered);
  }

  function commit(changes: Changes): Promise<void> {
    // The time, so that the newer content wins also after a restore; never less than before, should the clock be put back.
    // The fraction then keeps apart what was made twice of the same older storage.
    change(changes, Math.max(Date.now(), revision() + 1) + Math.random());
    return copy.write(snapshot());
  }

  function restore(content: Readonly<Record<string, string>>): void {
    const removed = keys().filter((key) => key !== APPLICATION);
    const { [APPLICATION]: _, ...kept } = completed(content);
    change({ ...Object.fromEntries(removed.map((key) => [key, null])), ...kept }, Number(kept[REVISION]) || 0);
  }

  /** Needs no journal, for which a full storage has no room: until the revision is written the copy counts as newer. */
  function takeOver({ revision: newer, content }: Snapshot): void {
    storage.removeItem(REVISION);
    for (const key of keys()) if (key !== APPLICATION) storage.removeItem(key);
    const { [REVISION]: _, ...rest } = content;
    put({ ...rest, [REVISION]: String(newer) });
  }

  /** The same revision is the same content: what can no longer be read here is whole in the copy. */
  function mend({ content }: Snapshot): void {
    for (const [key, text] of Object.entries(content)) {
      const stored = storage.getItem(key);
      if (stored !== text && !isJson(stored)) storage.setItem(key, text);
    }
  }

  write(readChanges(storage.getItem(JOURNAL)));
  const onDisk = await copy.read();
  if (onDisk && onDisk.revision > revision()) takeOver(onDisk);
  if (onDisk?.revision === revision()) mend(onDisk);

  return { get: (key) => storage.getItem(key), keys, commit, all, restore };
}
