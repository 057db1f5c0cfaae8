import { isJson } from '@/base/isJson';
import type { StorageBackup } from '@/core/messages/records/transport';
import { EMPTY_KEYRING } from '../keyring/keyringRecords';
import type { Database } from './database';
import { parseObject } from './parseObject';
import { KEYRING, type Records, REVISION } from './records';

/** One snapshot of the whole storage. The database is read first: what holds the keys is the newer of the two. */
export async function createBackup(records: Records, database: Database): Promise<StorageBackup> {
  // A database that fails must not cost the user the backup of the keys. The app then keeps the last one of the rest.
  const large = await database.all().catch(() => undefined);
  return { storage: JSON.stringify(records.all()), ...(large && { indexedDB: JSON.stringify(large) }) };
}

/**
 * Takes a backup over: the records are there when this returns, the large data when the promise settles. Throws when the
 * records don't fit into the storage. A backup that cannot be read counts as none: the wallet then starts with what is
 * left of it, or empty.
 */
export function restoreBackup(records: Records, database: Database, backup: StorageBackup): Promise<void> {
  const texts = Object.entries(parseObject(backup.storage)).filter(
    (entry): entry is [string, string] => typeof entry[1] === 'string',
  );
  const content = texts.length > 0 ? Object.fromEntries(texts) : records.all();
  // Without a keyring this is a last resort: any other copy that turns up at a later start is better.
  records.restore(isJson(content[KEYRING]) ? content : { ...content, [KEYRING]: EMPTY_KEYRING, [REVISION]: '0' });
  return database.addMissing({ ...parseObject(backup.indexedDB) }).catch(() => undefined);
}
