import { addLazy } from '@/base/addLazy';
import { isJson } from '@/base/isJson';
import { ownValue } from '@/base/ownValue';
import { kvStore, trySet } from '@/core/kvStore';
import { storageUse } from '@/core/messages/contract';
import { mobileBackup, mobileRestore } from '@/core/messages/requests';

const StorageKey = {
  LOCAL_STORAGE: 'backup-localstorage',
  INDEXED_DB: 'backup-indexedDB',
  LAST_BACKUP_TIME: 'webRunnerLastBackupTime',
  LAST_BACKUP_TIMESTAMP: 'webRunnerLastBackupTimestamp',
  LAST_RESTORE_TIME: 'webRunnerLastRestoreTime',
  LAST_MIGRATION_TIME: 'webRunnerLastMigrationTime',
  APP_IS_SETUP: 'app-is-setup',
} as const;

const useOf = (messageType: string) => ownValue<string>(storageUse, messageType) ?? 'reads';

export const needBackup = (messageType: string): boolean => useOf(messageType) !== 'reads';
export const changesKeys = (messageType: string): boolean => useOf(messageType) === 'keys';

/** Follows a burst of changes by three seconds, and a long burst every nine. */
export const triggerBackup = (): void => addLazy('backupStorageData', () => backupStorageData(), 3000, 9000, false);

export function triggerBackupOnInit(): void {
  if (!kvStore.getNumber(StorageKey.LAST_BACKUP_TIMESTAMP)) triggerBackup();
}

interface Content {
  hasKeyring: boolean;
  hasAccounts: boolean;
}

function contentOf(storage: Record<string, unknown>): Content {
  return {
    // A damaged one opens no account: the last backup is then the only way to the keys.
    hasKeyring: isJson(storage['keyring:quillet']),
    hasAccounts: Object.keys(storage).some((key) => key.startsWith('account:')),
  };
}

/** The keys come first: when there is no room for them, the large part of the last backup goes. Throws without any. */
function keepStorage(storage: string): void {
  try {
    kvStore.set(StorageKey.LOCAL_STORAGE, storage);
  } catch {
    kvStore.delete(StorageKey.INDEXED_DB);
    kvStore.set(StorageKey.LOCAL_STORAGE, storage);
  }
}

async function fetchAndKeep(isWorthKeeping: (content: Content) => boolean, isSetup: boolean): Promise<boolean> {
  const { storage, indexedDB } = await mobileBackup();
  if (typeof storage !== 'string') return false;
  const content = contentOf(JSON.parse(storage) as Record<string, unknown>);
  if (!isWorthKeeping(content)) return false;

  const now = new Date();
  keepStorage(storage);
  // Absent when the engine could not read it: the last one may hold what it has lost.
  if (indexedDB !== undefined) trySet(StorageKey.INDEXED_DB, indexedDB);
  kvStore.set(StorageKey.LAST_BACKUP_TIME, now.toLocaleString());
  kvStore.set(StorageKey.LAST_BACKUP_TIMESTAMP, now.getTime());
  kvStore.set(StorageKey.APP_IS_SETUP, isSetup);
  return true;
}

/** A backup without keys is never kept unless forced: it would replace the only copy of them. */
export function backupStorageData(force = false, isSetup = true, done?: () => void): void {
  fetchAndKeep((content) => force || (content.hasKeyring && content.hasAccounts), isSetup)
    .then((isKept) => isKept && done?.())
    // The last backup stays; the next change tries again.
    .catch(() => null);
}

/**
 * After an answered removal. Once the user has erased the wallet its old backup must go, or the next restore brings
 * it back. An erased wallet still has the keyring's record, a page that lost its storage has none.
 */
export function backupAfterRemoval(): void {
  fetchAndKeep(({ hasKeyring, hasAccounts }) => hasKeyring && !hasAccounts, false).catch(() => null);
}

/** The engine counts its changes: the higher number belongs to the newer storage. */
const revisionOf = ({ revision }: Record<string, unknown>): number => Number(revision) || 0;

function readKeptStorage(): Record<string, unknown> {
  try {
    return JSON.parse(kvStore.getString(StorageKey.LOCAL_STORAGE) ?? '{}') as Record<string, unknown>;
  } catch {
    return {};
  }
}

/** For the engine, which may come up with an older storage than the last backup. */
export const readBackupRevision = (): number => revisionOf(readKeptStorage());

/**
 * Keeps the copy of the local storage that the page posts while it loads, when it holds keys. A web view writes to disk
 * late: after the app was killed the page may come up with an older storage than the one that was backed up.
 * Without keys, but newer than the backup, the storage is of a wallet that was erased, and the app had no time or no room
 * to drop the old keys.
 */
export function keepCapturedStorage(storage: Record<string, unknown>): void {
  const { hasKeyring, hasAccounts } = contentOf(storage);
  const kept = readKeptStorage();
  const progress = revisionOf(storage) - revisionOf(kept);
  const isErased = !hasAccounts && contentOf(kept).hasAccounts && progress > 0;
  if (!hasKeyring || !((hasAccounts && progress >= 0) || isErased)) return;
  try {
    keepStorage(JSON.stringify(storage));
  } catch {
    // The last backup stays.
  }
  // Part of it may have moved into the database since, which only a whole backup holds. Revisions are times.
  const lastBackup = kvStore.getNumber(StorageKey.LAST_BACKUP_TIMESTAMP) ?? 0;
  if (revisionOf(storage) > lastBackup) triggerBackup();
}

/** Later, since the first formatting of a date is slow on a phone, and the first screen is being drawn. */
function noteRestoreTime(): void {
  const now = new Date();
  setTimeout(() => trySet(StorageKey.LAST_RESTORE_TIME, now.toLocaleString()), 3000);
}

export function restoreStorageData(): void {
  const indexedDB = kvStore.getString(StorageKey.INDEXED_DB);
  const storage = kvStore.getString(StorageKey.LOCAL_STORAGE);
  mobileRestore({ ...(indexedDB && { indexedDB }), ...(storage && { storage }) })
    .then(noteRestoreTime)
    .catch(() => null);
}

export const wasSetUp = (): boolean => kvStore.getBoolean(StorageKey.APP_IS_SETUP) ?? false;

/** Local date and time texts for the debugger screen. */
export const readBackupTimes = () => ({
  backup: kvStore.getString(StorageKey.LAST_BACKUP_TIME) ?? '',
  restore: kvStore.getString(StorageKey.LAST_RESTORE_TIME) ?? '',
  migration: kvStore.getString(StorageKey.LAST_MIGRATION_TIME) ?? '',
});

/** An earlier version kept its backup under another key. Without room to move it, it stays there until the next start. */
export function moveLegacyBackup(): void {
  const legacy = kvStore.getString('backupStorage');
  if (!legacy) return;
  // There may be a newer one by then.
  if (!kvStore.getString(StorageKey.LOCAL_STORAGE)) trySet(StorageKey.LOCAL_STORAGE, legacy);
  if (!kvStore.getString(StorageKey.LOCAL_STORAGE)) return;
  kvStore.delete('backupStorage');
  trySet(StorageKey.LAST_MIGRATION_TIME, new Date().toLocaleString());
}
