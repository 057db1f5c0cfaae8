import { QLStorage, type TextStore } from './QLStorage';

function pageStore(): TextStore {
  const texts = new Map([['first', '1']]);
  return {
    getItem: (key) => texts.get(key) ?? null,
    setItem: (key, value) => void texts.set(key, value),
    removeItem: (key) => void texts.delete(key),
    clear: () => texts.clear(),
    key: (index) => [...texts.keys()][index] ?? null,
    get length() {
      return texts.size;
    },
  };
}

test.each([pageStore(), undefined])('mirrors the page store, or stands alone: %#', (store) => {
  const storage = new QLStorage(store);
  storage.setItem('second', '2');
  storage.setItem('empty', '');
  expect(storage.getItem('second')).toBe('2');
  expect(storage.getItem('empty')).toBeNull();
  expect(storage.keys()).toEqual(store ? ['first', 'second', 'empty'] : ['second', 'empty']);

  store?.setItem('foreign', 'x');
  expect(storage.getItem('foreign')).toBe(store ? 'x' : null);
  expect(storage.keys()).not.toContain('foreign');
  storage.sync();
  expect(storage.keys().includes('foreign')).toBe(Boolean(store));

  storage.removeItem('second');
  expect(storage.getItem('second')).toBeNull();
  storage.clear();
  expect([storage.key(0), store?.length ?? 0]).toEqual([null, 0]);
});
