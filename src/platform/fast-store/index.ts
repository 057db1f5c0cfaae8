import { createMMKV } from 'react-native-mmkv';
import type { FastStore } from './types';

const store = createMMKV();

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
