import type { DAppInfo } from '@/core/store/records/dApps';
import { findFavourites, findRecommended } from './findListItems';

const dApps = [
  { id: '1', title: 'Lamp shop', url: 'https://shop.example', icon: 'shop.png', categories: ['shops'] },
  { id: '2', title: 'Lamp vote', url: 'https://vote.example', icon: 'vote.png', categories: ['community'] },
] as DAppInfo[];
const bookmarks = [
  { id: 'a', url: 'https://shop.example/cart', name: 'My cart' },
  { id: 'b', url: 'https://else.example', name: 'Elsewhere' },
];

test('a favourite of a known dApp is in its categories too, and opens at its own address', () => {
  const cart = { title: 'Lamp shop', name: 'My cart', url: 'https://shop.example/cart', icon: 'shop.png' };
  expect(findFavourites(bookmarks, dApps, 'all')).toMatchObject([cart, { title: 'Elsewhere', categories: [] }]);
  expect(findFavourites(bookmarks, dApps, 'shops')).toMatchObject([cart]);
  expect(findFavourites(bookmarks, dApps, 'community')).toEqual([]);
});

test('a category has its dApps, in their order', () => {
  expect(findRecommended(dApps, 'all').map(({ id }) => id)).toEqual(['1', '2']);
  expect(findRecommended(dApps, 'community')).toMatchObject([{ title: 'Lamp vote', name: 'Lamp vote' }]);
});
