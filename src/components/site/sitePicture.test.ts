import type { DAppInfo } from '@/core/store/records/dApps';
import { findDAppPicture, getSiteDomain, getSiteName } from './sitePicture';

const dApps = [
  { url: '', icon: 'empty.png' },
  { url: 'https://shop.example/app', icon: 'shop.png' },
] as DAppInfo[];

test.each([
  ['https://shop.example', 'shop.example', 'shop.png'],
  ['https://www.shop.example/cart', 'shop.example', 'shop.png'],
  ['https://evil.example/?shop.example', 'evil.example', undefined],
  ['https://shop.example@evil.example/', 'evil.example', undefined],
  ['https://myshop.example:8443/', 'myshop.example:8443', undefined],
  ['A peer without an address', 'A peer without an address', undefined],
])('%s shows the domain %s', (url, domain, picture) => {
  expect(getSiteDomain(url)).toBe(domain);
  expect(findDAppPicture(url, dApps)).toBe(picture);
});

test('a page by http does not look like the site’s own', () => {
  const names = ['http://www.shop.example/cart', 'https://www.shop.example/cart'].map(getSiteName);
  expect(names).toEqual(['http://shop.example', 'shop.example']);
});
