import type { StorageBackup } from '@/core/messages/records/transport';
import { EMPTY_KEYRING, KEYRING } from '../keyring/keyringRecords';
import type { Database } from './database';
import { parseObject } from './parseObject';
import type { Records } from './records';

/** One picture of the whole storage. The database is read first: what holds the keys is the newer of the two. */
export async function createBackup(records: Records, database: Database): Promise<Required<StorageBackup>> {
  // A lost database must not cost the user the backup of the keys.
  const large = await database.all().catch(() => ({}));
  return { storage: JSON.stringify(records.all()), indexedDB: JSON.stringify(large) };
}

/**
 * Takes a backup over: the records are there when this returns, all is on disk when the promise settles. Throws when they
 * don't fit into the storage. What cannot be read of the backup counts as empty: the wallet then starts anew, with the
 * accounts that are still there.
 */
export function restoreBackup(records: Records, database: Database, backup: StorageBackup): Promise<unknown> {
  const texts = Object.entries(parseObject(backup.storage)).filter(
    (entry): entry is [string, string] => typeof entry[1] === 'string',
  );
  const content = { [KEYRING]: EMPTY_KEYRING, ...Object.fromEntries(texts) };
  const isSaved = texts.length > 0 ? records.replaceAll(content) : records.commit(content);
  return Promise.all([isSaved, database.replaceAll({ ...parseObject(backup.indexedDB) }).catch(() => undefined)]);
}
