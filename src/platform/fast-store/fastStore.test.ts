/*
 * Writes one value of each type through the store, then checks typed reads, the key list and
 * clearing beside an entry that the store did not write.
 */
import { fastStore } from '@/platform/fast-store';

test('a value is read back only as what it was written as, and foreign entries of the page are left alone', () => {
  localStorage.setItem('foreign', 'x');
  // 0 and false are falsy: a read that tested for truthiness would lose them.
  fastStore.set('number', 0);
  fastStore.set('text', '1');
  fastStore.set('flag', false);

  expect(fastStore.getNumber('number')).toBe(0);
  expect(fastStore.getNumber('text')).toBeUndefined();
  expect(fastStore.getString('text')).toBe('1');
  expect(fastStore.getBoolean('flag')).toBe(false);
  // Sorted, because localStorage promises no order of its keys.
  expect(fastStore.getAllKeys().toSorted()).toEqual(['flag', 'number', 'text']);

  fastStore.clearAll();
  expect(fastStore.getAllKeys()).toEqual([]);
  expect(localStorage.getItem('foreign')).toBe('x');
});
