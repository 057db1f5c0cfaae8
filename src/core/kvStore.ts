import { fastStore } from '@/platform/fast-store';

/** The app's one store of settings, flags and caches: synchronous, and kept over restarts. */
export const kvStore = fastStore;

/** Through this the store's slices that are persisted on their own lie in `kvStore`. */
export const kvPersistAdapter = {
  setItem: (key: string, text: string): Promise<void> => {
    kvStore.set(key, text);
    return Promise.resolve();
  },
  getItem: (key: string): Promise<string | null> => Promise.resolve(kvStore.getString(key) || null),
  removeItem: (key: string): Promise<void> => {
    kvStore.delete(key);
    return Promise.resolve();
  },
};
