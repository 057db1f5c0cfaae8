import { addLazy } from '@/base/addLazy';
import { isJson } from '@/base/isJson';
import { kvStore, trySet } from '@/core/kvStore';
import type { MessageType } from '@/core/messages/contract';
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

/** Messages that change what the engine stores: each schedules a backup. */
export const BACKUP_WHITELIST: readonly MessageType[] = [
  'pri(chainService.upsertChain)',
  'pri(chainService.enableChains)',
  'pri(chainService.enableChain)',
  'pri(chainService.disableChains)',
  'pri(chainService.disableChain)',
  'pri(chainService.removeChain)',
  'pri(chainService.deleteCustomAsset)',
  'pri(chainService.upsertCustomAsset)',
  'pri(chainService.resetDefaultChains)',
  'pri(chainService.disableAllChains)',
  'pri(assetSetting.update)',
  'pri(authorize.approveV2)',
  'pri(authorize.changeSiteAll)',
  'pri(authorize.changeSite)',
  'pri(authorize.changeSitePerAccount)',
  'pri(authorize.changeSitePerSite)',
  'pri(authorize.changeSiteBlock)',
  'pri(authorize.forgetSite)',
  'pri(authorize.forgetAllSite)',
  'pri(authorize.rejectV2)',
  'pri(authorize.toggle)',
  'pri(accounts.create.suriV2)',
  'pri(accounts.create.externalV2)',
  'pri(accounts.create.hardwareV2)',
  'pri(accounts.create.hardwareMultiple)',
  'pri(accounts.create.withSecret)',
  'pri(accounts.forget)',
  'pri(derivation.createV2)',
  'pri(json.restoreV2)',
  'pri(json.batchRestoreV2)',
  'pri(accounts.updateCurrentAddress)',
  'pri(currentAccount.saveAddress)',
  'pri(accounts.saveRecent)',
  'pri(accounts.editContact)',
  'pri(accounts.deleteContact)',
  'pri(settings.changeBalancesVisibility)',
  'pri(settings.saveAccountAllLogo)',
  'pri(settings.saveTheme)',
  'pri(settings.saveBrowserConfirmationType)',
  'pri(settings.saveCamera)',
  'pri(settings.saveAutoLockTime)',
  'pri(settings.saveUnlockType)',
  'pri(settings.saveEnableChainPatrol)',
  'pri(settings.saveLanguage)',
  'pri(settings.saveShowZeroBalance)',
  'pri(settings.saveShowBalance)',
  'pri(confirmations.complete)',
  'pri(keyring.change)',
  'pri(keyring.migrate)',
  'pri(keyring.reset)',
  'pri(signing.approve.passwordV2)',
  'pri(derivation.create.multiple)',
  'pri(derivation.createV3)',
  'pub(token.add)',
  'pri(walletConnect.session.approve)',
  'pri(walletConnect.session.disconnect)',
  'pri(campaign.banner.complete)',
];

/**
 * The silently created accounts never show a seed phrase and have no export:
 * this backup is the only second copy of their keys.
 */
const FURTHER_CHANGES: readonly MessageType[] = [
  'pri(accounts.create.substrate.silent)',
  'pri(accounts.create.btc)',
  'pri(accounts.edit)',
  'pri(metadata.approve)',
  'pri(settings.savePriceCurrency)',
];

const changing = new Set<string>([...BACKUP_WHITELIST, ...FURTHER_CHANGES]);

export const needBackup = (messageType: string): boolean => changing.has(messageType);

/**
 * After these the wallet holds a key, or all keys under a new password. The app copies the storage as soon as they are
 * answered: with a database that fails, the engine's own page has them on disk only seconds later.
 */
export const changesKeys = (messageType: string): boolean =>
  /^pri\((accounts\.create|json\.\w*restore|derivation\.create|keyring\.(change|migrate))/i.test(messageType);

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

async function fetchAndKeep(isWorthKeeping: (content: Content) => boolean, isSetup: boolean): Promise<boolean> {
  const { storage, indexedDB } = await mobileBackup();
  if (typeof storage !== 'string') return false;
  const content = contentOf(JSON.parse(storage) as Record<string, unknown>);
  if (!isWorthKeeping(content)) return false;

  const now = new Date();
  // Large, and of less worth: without room for it the keys are kept all the same.
  trySet(StorageKey.INDEXED_DB, indexedDB ?? '');
  kvStore.set(StorageKey.LOCAL_STORAGE, storage);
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
 * it back. The keyring's record tells an erased wallet from a page that lost its storage.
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
  if (hasKeyring && ((hasAccounts && progress >= 0) || isErased))
    trySet(StorageKey.LOCAL_STORAGE, JSON.stringify(storage));
}

/** The first text of a date takes a phone long, and the first screen is being drawn: it is made later. */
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
