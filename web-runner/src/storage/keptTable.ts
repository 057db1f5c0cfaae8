import { isRecord } from '@/base/isRecord';
import { distinct } from '../state/observable';
import { createTable } from '../state/table';
import type { Database } from './database';

/**
 * A table that begins with the rows of an earlier run: for what takes its time to be read again. Until `wasRead` settles
 * it says nothing about what is there.
 */
export function createKeptTable<Row>(database: Database, name: string) {
  const table = createTable<Row>();

  async function read(): Promise<void> {
    const stored = await database.get(name);
    const isMissing = ([key]: [string, unknown]) => table.get(key) === undefined; // others are newer
    const rows = Object.entries(isRecord(stored) ? stored : {}).filter(isMissing);
    distinct(table.rows).watch((next) => void database.set(name, next).catch(() => undefined));
    for (const [key, row] of rows) table.put(key, row as Row);
  }

  // A busy phone may not read it in time: then nothing is written over it either.
  return { ...table, wasRead: read().catch(() => undefined) };
}
