import { createTransform, type PersistConfig, type PersistedState } from 'redux-persist';
import { wait } from '@/base/wait';
import { kvPersistAdapter } from '@/core/kvStore';
import { asyncStore } from '@/platform/async-store';
import type { AsyncStore } from '@/platform/async-store/types';
import type { AccountState } from './slices/accountState';

const ROOT_VERSION = 3;

type StoredRecord = NonNullable<PersistedState> & { browser?: unknown };

/** The records of earlier builds hold each member as a text within the text. */
function readRecord(text: string | null): StoredRecord | undefined {
  if (!text) return undefined;
  const record = JSON.parse(text);
  if (typeof record._persist !== 'string') return record;
  for (const name of Object.keys(record)) record[name] = JSON.parse(record[name]);
  return record;
}

/**
 * Writes records as plain JSON. A text within the text, as the library would have it, takes longer to write than all
 * the rest, because every quotation mark in it is escaped.
 */
const recordIn = (store: AsyncStore) => ({
  storage: {
    ...store,
    async setItem(key: string, record: object) {
      const text = JSON.stringify(record);
      // A large text takes as long to write as to make, and a touch can be answered between the two.
      await wait(0);
      return store.setItem(key, text);
    },
  },
  serialize: false,
  getStoredState: async ({ key }: Pick<PersistConfig<unknown>, 'key'>) =>
    readRecord(await store.getItem(`persist:${key}`)),
  /** With a time limit, a slow start would end in empty slices, and these would be written over the stored ones. */
  timeout: 0,
});

/** For slices that are large or change often: a change writes nothing but their own record. */
export const ownRecord = (key: string) => ({ ...recordIn(kvPersistAdapter), key });

/** The engine keeps the accounts; only what it doesn't know is kept here. */
const keepUserFields = createTransform(
  ({ userEmail, userReferralCode, userHalvernAddress }: AccountState) => ({
    userEmail,
    userReferralCode,
    userHalvernAddress,
  }),
  null,
  { whitelist: ['accountState'] },
);

/** Before version 3 the browser was part of the root record. Its slice takes the old data over when that is restored. */
async function migrateRoot(stored: StoredRecord | undefined): Promise<PersistedState> {
  if (stored?.browser && stored._persist.version < ROOT_VERSION) {
    // After a failure the slice is written at its next change.
    kvPersistAdapter.setItem('persist:browser', JSON.stringify(stored.browser)).catch(() => undefined);
  }
  return stored;
}

/** The slices that are restored here. The accounts' slice and the browser's take over their parts themselves. */
const rootSlices = ['mobileSettings', 'settings', 'appVersion', 'campaign'] as const;

/** What the record of an earlier build lacks keeps its first value. */
function restoreRoot<State extends Record<(typeof rootSlices)[number], object>>(
  stored: Partial<State>,
  _before: State,
  state: State,
): State {
  const restored = { ...state };
  for (const name of rootSlices) restored[name] = { ...state[name], ...stored[name] };
  return restored;
}

export const rootRecord = {
  ...recordIn(asyncStore),
  key: 'root',
  version: ROOT_VERSION,
  whitelist: [...rootSlices, 'accountState'],
  transforms: [keepUserFields],
  migrate: migrateRoot,
  stateReconciler: restoreRoot,
};
