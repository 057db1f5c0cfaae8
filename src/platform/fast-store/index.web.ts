import type { FastStore } from './types';

// The prefix keeps the other stores of the page out of `getAllKeys`.
const PREFIX = 'fast-store:';
const storage = globalThis.localStorage;
/** Marks a text. Other values are JSON: encoding the store's large texts would take longer than writing them. */
const TEXT = "'";

function read(key: string): unknown {
  const text = storage.getItem(PREFIX + key);
  if (text === null) return undefined;
  return text.startsWith(TEXT) ? text.slice(TEXT.length) : JSON.parse(text);
}

const getAllKeys = (): string[] =>
  Object.keys(storage)
    .filter((key) => key.startsWith(PREFIX))
    .map((key) => key.slice(PREFIX.length));

export const fastStore: FastStore = {
  getString(key) {
    const value = read(key);
    return typeof value === 'string' ? value : undefined;
  },
  getNumber(key) {
    const value = read(key);
    return typeof value === 'number' ? value : undefined;
  },
  getBoolean(key) {
    const value = read(key);
    return typeof value === 'boolean' ? value : undefined;
  },
  set: (key, value) => storage.setItem(PREFIX + key, typeof value === 'string' ? TEXT + value : JSON.stringify(value)),
  delete: (key) => storage.removeItem(PREFIX + key),
  contains: (key) => storage.getItem(PREFIX + key) !== null,
  getAllKeys,
  clearAll: () => getAllKeys().forEach((key) => storage.removeItem(PREFIX + key)),
};
