import { fastStore } from '@/platform/fast-store';

/** Flags and caches: synchronous, and kept over restarts. Settings belong in the slice `mobileSettings`. */
export const kvStore = fastStore;

/** For values that may get lost: a full phone refuses to write, and an uncaught error would end the app. */
export function trySet(...entry: Parameters<typeof kvStore.set>): void {
  try {
    kvStore.set(...entry);
  } catch {
    // The old value stays.
  }
}

/** Keeps the slices that are persisted on their own in `kvStore`. */
export const kvPersistAdapter = {
  // Async, so that a full device rejects the promise: `kvStore` throws.
  setItem: async (key: string, text: string): Promise<void> => kvStore.set(key, text),
  getItem: async (key: string): Promise<string | null> => kvStore.getString(key) || null,
  removeItem: async (key: string): Promise<void> => kvStore.delete(key),
};
