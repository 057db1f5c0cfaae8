import { type Database, REBUILDABLE } from '../storage/database';
import { parseObject } from '../storage/parseObject';
import type { Records } from '../storage/records';

/** Before the names of the records that the client has. */
const PREFIX = 'walletConnect:';
/** Where the rest of what it keeps lies in the database, as one text. */
const REST = `${REBUILDABLE}walletConnect`;
/** In ms: what changes in a burst is written once. */
const DELAY = 200;

/** What has come in and is not dealt with yet. The relay delivers it only once. */
const isUrgent = (key: string) => key.endsWith('_withoutClientAck');

/** No session lives without these, and nobody but the user adds to them. All else grows with what dApps send. */
const isForRecords = (key: string) => /\/\/(keychain|pairing|session|subscription)$/.test(key);

/** Earlier wallets kept everything in the records, where it took the room of the keys. To be called at each start. */
export function removeOldClutter(records: Records): void {
  const clutter = records.keys().filter((key) => key.startsWith(PREFIX) && !isForRecords(key));
  if (clutter.length === 0) return;
  try {
    void records.commit(Object.fromEntries(clutter.map((key) => [key, null])));
  } catch {
    // The wallet opens all the same, and the next start tries again.
  }
}

/** The storage of the client: what its sessions need outlives restarts and travels in the backup. */
export async function createClientStorage(records: Records, database: Database) {
  const stored = await database.get(REST).catch(() => undefined);
  const rest = new Map(Object.entries(parseObject(typeof stored === 'string' ? stored : undefined)));
  let timer: ReturnType<typeof setTimeout> | undefined;
  let written: Promise<unknown> = Promise.resolve();
  let isDue = false;

  /** One at a time, with all that has changed until then: a dApp may send faster than a phone writes. */
  async function writeRest(): Promise<void> {
    clearTimeout(timer);
    timer = undefined;
    if (isDue) return;
    isDue = true;
    await written;
    isDue = false;
    written = database.set(REST, JSON.stringify(Object.fromEntries(rest))).catch(() => undefined);
  }
  function changeRest(key: string, value: unknown): void {
    rest.set(key, value);
    if (isUrgent(key)) void writeRest();
    else timer ??= setTimeout(() => void writeRest(), DELAY);
  }

  const getKeys = async () => [
    ...records
      .keys()
      .filter((key) => key.startsWith(PREFIX))
      .map((key) => key.slice(PREFIX.length)),
    ...rest.keys(),
  ];
  const getItem = async <Value>(key: string): Promise<Value | undefined> =>
    isForRecords(key)
      ? ((JSON.parse(records.get(PREFIX + key) ?? 'null') as Value | null) ?? undefined)
      : (rest.get(key) as Value | undefined);
  return {
    getKeys,
    getItem,
    getEntries: async <Value>() =>
      Promise.all((await getKeys()).map(async (key): Promise<[string, Value]> => [key, (await getItem<Value>(key))!])),
    async setItem(key: string, value: unknown) {
      if (!isForRecords(key)) {
        changeRest(key, value);
        return;
      }
      const text = JSON.stringify(value);
      // The client writes much that is as it was.
      if (text !== records.get(PREFIX + key)) void records.commit({ [PREFIX + key]: text });
    },
    async removeItem(key: string) {
      if (!isForRecords(key)) changeRest(key, undefined);
      else if (records.get(PREFIX + key) !== null) void records.commit({ [PREFIX + key]: null });
    },
  };
}
