import type { AsyncStore } from './types';

const PREFIX = 'async-store:';
const storage = globalThis.localStorage;

export const asyncStore: AsyncStore = {
  getItem: async (key) => storage.getItem(PREFIX + key),
  setItem: async (key, value) => storage.setItem(PREFIX + key, value),
  removeItem: async (key) => storage.removeItem(PREFIX + key),
};
