/*
 * Checks how sites are filtered, searched, named and pictured, using two small records and a table
 * of addresses.
 */
import type { AuthUrlInfo } from '@/core/messages/records/pages';
import { filterSites, getImageSource, getSiteHost, getSiteTitle, searchSites } from './siteAccess';

/**
 * The cast allows partial records; they carry just the fields that filtering and searching read.
 */
const sites = [
  { url: 'https://both.example', accountAuthType: 'both', isAllowed: true },
  { url: 'https://evm.example/Lamps', accountAuthType: 'evm', isAllowed: false },
] as AuthUrlInfo[];

// Several filters widen the result: "blocked" matches the second site and "connected" the first,
// so together they leave both.
test.each([
  [[], 2],
  [['substrate'], 1],
  [['ethereum'], 2],
  [['blocked'], 1],
  [['blocked', 'connected'], 2],
])('the filters %j leave %d of 2 sites', (filters, count) => {
  expect(filterSites(sites, filters)).toHaveLength(count);
});

test('sites are found by their addresses', () => {
  expect(searchSites(sites, 'lamps')).toEqual([sites[1]]);
});

// The rows cover a known host, a host that follows an "@", and a host with a port, which is
// dropped for the picture.
test.each([
  ['https://app.uniswap.org/#/swap', 'Swap', 'Uniswap', 'https://app.uniswap.org/favicon.png'],
  ['https://app.uniswap.org:x@evil.example/', '', 'evil.example', expect.stringMatching(/\/ip2\/evil\.example\.ico$/)],
  ['http://shop.localhost:4200', 'Lamp shop', 'Lamp shop', expect.stringMatching(/\/ip2\/shop\.localhost\.ico$/)],
])('%s is shown as it is known, or as it calls itself', (url, origin, title, picture) => {
  const host = getSiteHost(url);
  expect([getSiteTitle(host, origin), getImageSource(host)]).toEqual([title, picture]);
});
