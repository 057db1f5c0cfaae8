import type { DAppInfo } from '@/core/store/records/dApps';
import { buildSections, getFirstSearchItem } from './searchSections';

const search = (query: string) => `https://duckduckgo.com/?q=${query}`;

test.each([
  ['50% off', search('50%25%20off'), '50% off', 'search engine'],
  ['node.js tutorial', search('node.js%20tutorial'), 'node.js tutorial', 'search engine'],
  ['shop.example/a%20b', 'https://shop.example/a b', 'https://shop.example/a b', { host: 'shop.example' }],
  ['https://a.example/?to=b%26c', 'https://a.example/?to=b%26c', 'https://a.example/?to=b%26c', { host: 'a.example' }],
  [search('lamps'), search('lamps'), search('lamps'), 'search engine'],
])('"%s" leads to %s', (text, url, name, subtitle) => {
  expect(getFirstSearchItem(text)).toEqual({ id: 'search', url, name, subtitle });
});

const dApps = Array.from({ length: 25 }, (_, index) => ({
  id: `${index}`,
  title: `Lamp shop ${index}`,
  url: `https://shop${index}.example`,
  icon: `${index}.png`,
  categories: ['shops'],
})) as DAppInfo[];
const history = [
  { id: 'a', url: 'https://app.uniswap.org/#/swap', name: 'Home' },
  { id: 'b', url: 'https://shop3.example/cart', name: 'Lamps in your cart' },
  { id: 'c', url: 'https://evil.example/?https://shop3.example', name: 'Lamps for nothing' },
];
const counts = (text: string) => buildSections(text, history, dApps).map(({ kind, items }) => [kind, items.length]);

test('visited sites are found by the names they had, and only known sites look like them', () => {
  expect([counts(''), counts('LAMP'), counts('uniswap')]).toEqual([
    [
      ['history', 3],
      ['recommend', 20],
    ],
    [
      ['search', 1],
      ['history', 2],
      ['recommend', 10],
    ],
    [['search', 1]],
  ]);
  expect(buildSections('', history, dApps)[0]?.items).toMatchObject([
    { name: 'Uniswap' },
    { icon: '3.png', tags: ['shops'] },
    { name: 'Lamps for nothing', icon: undefined },
  ]);
  expect(buildSections('', [])).toEqual([]);
});
