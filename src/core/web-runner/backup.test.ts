/*
 * Runs the real backup rules between two mocks: an in-memory store that can refuse writes, and an
 * engine whose answers each test sets. Most tests start from a kept copy that holds keys, let a
 * backup or a page load act on it, wait for the promises to settle and read the store again. What
 * they pin down is when a new copy may replace the kept one, and what survives when room or data
 * is missing.
 */
import { kvStore } from '@/core/kvStore';
import {
  backupAfterRemoval,
  backupStorageData,
  changesKeys,
  keepCapturedStorage,
  moveLegacyBackup,
  needBackup,
  restoreStorageData,
  wasSetUp,
} from './backup';

/** The keys for which a full phone has no room: at all, or as long as it holds another one. */
const mockRefused = new Map<string, string | undefined>();
// Jest lifts this call above the imports, so the factory may only name outer variables that begin
// with "mock", and reads them when a method is called.
jest.mock('@/platform/fast-store', () => {
  const values = new Map<string, unknown>();
  const get = (key: string) => values.get(key);
  return {
    fastStore: {
      getString: get,
      getNumber: get,
      getBoolean: get,
      set(key: string, value: unknown) {
        // A key mapped to undefined is refused outright; one mapped to another key is refused only
        // while that other key is stored.
        const other = mockRefused.get(key);
        if (mockRefused.has(key) && (!other || values.has(other))) throw new Error('Failed to set value');
        values.set(key, value);
      },
      delete: (key: string) => values.delete(key),
      clearAll: () => values.clear(),
    },
  };
});
/**
 * Reached through arrow functions below, because the mocked module is built before this constant
 * has its value.
 */
const mockEngine = { backup: jest.fn(), restore: jest.fn() };
jest.mock('@/core/messages/requests', () => ({
  mobileBackup: () => mockEngine.backup(),
  mobileRestore: (backup: object) => mockEngine.restore(backup),
}));

// The time of a restore is noted later.
jest.useFakeTimers({ doNotFake: ['setImmediate'] });

/**
 * Keyring and account together count as keys; the next two lack the account, then both.
 */
const wallet = { 'keyring:quillet': '{}', 'account:5G': '{}' };
const erased = { 'keyring:quillet': '{}' };
const lost = { application: '{}' };

const engineHolds = (storage: object) =>
  mockEngine.backup.mockResolvedValue({ storage: JSON.stringify(storage), indexedDB: 'db' });
/**
 * The real setImmediate fires after the pending promise callbacks, so a started backup has
 * finished by then.
 */
const settle = () => new Promise(setImmediate);
const kept = () => JSON.parse(kvStore.getString('backup-localstorage') ?? 'null') as object | null;

beforeEach(() => {
  // Must precede the set below, which a refusal left by the previous test would make throw.
  mockRefused.clear();
  kvStore.clearAll();
  // The extra entry shows which copy survived: it is gone once a new one has been kept.
  kvStore.set('backup-localstorage', JSON.stringify({ ...wallet, old: '1' }));
  mockEngine.restore.mockResolvedValue(true);
});

test.each([
  ['a change', () => backupStorageData(), wallet, wallet],
  ['a change, but the page lost its storage', () => backupStorageData(), lost, { ...wallet, old: '1' }],
  ['a change, with an empty keyring', () => backupStorageData(), erased, { ...wallet, old: '1' }],
  ['a forced backup', () => backupStorageData(true), lost, lost],
  ['the last account forgotten', backupAfterRemoval, erased, erased],
  ['an account forgotten, then the storage lost', backupAfterRemoval, lost, { ...wallet, old: '1' }],
  ['a page load', () => keepCapturedStorage(wallet), {}, wallet],
  [
    'a page load with a damaged keyring',
    () => keepCapturedStorage({ ...wallet, 'keyring:quillet': '{"vau' }),
    {},
    { ...wallet, old: '1' },
  ],
  ['a page load without keys', () => keepCapturedStorage(erased), {}, { ...wallet, old: '1' }],
  [
    'a page load with an older storage than the one that was backed up',
    () => {
      keepCapturedStorage({ ...wallet, 'account:5H': '{}', revision: '8' });
      // 7 - 8 = -1, so the copy is refused although it holds keys.
      keepCapturedStorage({ ...wallet, revision: '7' });
    },
    {},
    { ...wallet, 'account:5H': '{}', revision: '8' },
  ],
  [
    'a page load, when the app was closed before it had dropped the keys of an erased wallet',
    () => {
      keepCapturedStorage({ ...wallet, revision: '7' });
      // No accounts, but 8 - 7 = 1 over a copy that has them: taken as an erased wallet. At equal
      // revisions the old copy would stay.
      keepCapturedStorage({ ...erased, revision: '8' });
    },
    {},
    { ...erased, revision: '8' },
  ],
])('after %s', async (_, act, engine, expected) => {
  engineHolds(engine);
  act();
  await settle();
  expect(kept()).toEqual(expected);
});

test('a full phone makes room for the keys, and keeps the last backup when that does not help', async () => {
  const large = () => kvStore.getString('backup-indexedDB');
  kvStore.set('backup-indexedDB', 'old');
  // The first write fails, the old database text is deleted, the second write succeeds, and the
  // backup then stores its own 'db'.
  mockRefused.set('backup-localstorage', 'backup-indexedDB');
  engineHolds(wallet);
  backupStorageData();
  await settle();
  expect([kept(), large()]).toEqual([wallet, 'db']);
  // Makes room the same way, but a captured copy brings no database text to put back.
  keepCapturedStorage({ ...wallet, 'account:5H': '{}' });
  expect([kept(), large()]).toEqual([{ ...wallet, 'account:5H': '{}' }, undefined]);

  // Now the retry fails too, and the error ends in the backup's own catch.
  mockRefused.set('backup-localstorage', undefined);
  backupStorageData();
  await settle();
  expect(kept()).toEqual({ ...wallet, 'account:5H': '{}' });
});

test('what the engine cannot read just now is kept as it was', async () => {
  kvStore.set('backup-indexedDB', 'old');
  mockEngine.backup.mockResolvedValue({ storage: JSON.stringify(wallet) });
  backupStorageData();
  await settle();
  expect([kept(), kvStore.getString('backup-indexedDB')]).toEqual([wallet, 'old']);
});

test('a copy that is newer than the backup is followed by a whole one', async () => {
  engineHolds({ ...wallet, revision: '8' });
  // Revision 8 is above the missing timestamp, read as 0, so a whole backup is scheduled.
  keepCapturedStorage({ ...wallet, revision: '8' });
  await jest.advanceTimersByTimeAsync(3000);
  expect(kvStore.getString('backup-indexedDB')).toBe('db');
  mockEngine.backup.mockClear();
  // That backup stored the current time in milliseconds, far above 8, so nothing more is
  // scheduled.
  keepCapturedStorage({ ...wallet, revision: '8' });
  await jest.advanceTimersByTimeAsync(9000);
  expect(mockEngine.backup).not.toHaveBeenCalled();
});

test('the backup of an earlier version is taken over as soon as there is room, and never in place of a newer one', () => {
  const start = (isFull: boolean, stored: Record<string, string>) => {
    for (const [key, text] of Object.entries(stored)) kvStore.set(key, text);
    if (isFull) mockRefused.set('backup-localstorage', undefined).set('webRunnerLastMigrationTime', undefined);
    moveLegacyBackup();
    mockRefused.clear();
    return [kvStore.getString('backup-localstorage'), kvStore.getString('backupStorage')];
  };
  kvStore.clearAll();
  // The three starts share one store: the second finds the 'old' that the first could not move.
  expect(start(true, { backupStorage: 'old' })).toEqual([undefined, 'old']);
  expect(start(false, {})).toEqual(['old', undefined]);
  expect(start(false, { backupStorage: 'old', 'backup-localstorage': 'new' })).toEqual(['new', undefined]);
});

test('a restore gives back both texts, and nothing where nothing was kept', async () => {
  engineHolds(wallet);
  backupStorageData();
  await settle();
  restoreStorageData();
  expect(mockEngine.restore).toHaveBeenLastCalledWith({ storage: JSON.stringify(wallet), indexedDB: 'db' });
  // True because a backup marks the app as set up unless told otherwise.
  expect(wasSetUp()).toBe(true);

  kvStore.clearAll();
  restoreStorageData();
  expect(mockEngine.restore).toHaveBeenLastCalledWith({});
});

test.each([
  ['pri(accounts.create.substrate.silent)', true, true],
  ['pri(json.batchRestoreV2)', true, true],
  ['pri(keyring.change)', true, true],
  ['pri(accounts.forget)', true, true],
  ['pri(settings.saveLanguage)', true, false],
  ['mobile(storage.backup)', false, false],
  ['pri(keyring.unlock)', false, false],
])('%s needs a backup: %s, at once: %s', (type, isNeeded, isUrgent) => {
  expect([needBackup(type), changesKeys(type)]).toEqual([isNeeded, isUrgent]);
});
