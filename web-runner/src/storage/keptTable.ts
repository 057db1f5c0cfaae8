import { isRecord } from '@/base/isRecord';
import { within } from '@/base/within';
import { distinct } from '../state/observable';
import { createTable } from '../state/table';
import type { Database } from './database';

/** In ms: feeds wait for it, and the app for its feeds. */
const TIME_LIMIT = 1000;

/**
 * A table that begins with the rows of an earlier run: for what takes its time to be read again. Until `wasRead` settles
 * it says nothing about what is there.
 */
export function createKeptTable<Row>(database: Database, name: string) {
  const table = createTable<Row>();

  async function read(): Promise<void> {
    const stored = await within(TIME_LIMIT, database.get(name)).catch(() => undefined);
    const isMissing = ([key]: [string, unknown]) => table.get(key) === undefined; // others are newer
    const rows = Object.entries(isRecord(stored) ? stored : {}).filter(isMissing);
    distinct(table.rows).watch((next) => void database.set(name, next).catch(() => undefined));
    for (const [key, row] of rows) table.put(key, row as Row);
  }

  return { ...table, wasRead: read() };
}
