import { createMMKV } from 'react-native-mmkv';
import type { FastStore } from './types';

// Left to itself, the library empties a damaged store, and with it the only backup of the keys.
const store = createMMKV({ id: 'mmkv.default', recoveryStrategy: 'recover-on-error' });

export const fastStore: FastStore = {
  getString: (key) => store.getString(key),
  getNumber: (key) => store.getNumber(key),
  getBoolean: (key) => store.getBoolean(key),
  set: (key, value) => store.set(key, value),
  delete: (key) => {
    store.remove(key);
  },
  contains: (key) => store.contains(key),
  getAllKeys: () => store.getAllKeys(),
  clearAll: () => store.clearAll(),
};
