/*
 * Guards the site catalogue and the two maps by host against accidental changes, by comparing
 * counts. A deliberate change of the sites has to update the numbers here.
 */
import { getHostName } from '@/base/links/getHostName';
import { DAppIconMap } from './DAppIconMap';
import { DAppTitleMap } from './DAppTitleMap';
import { predefinedDApps } from './predefinedDApps';

const { dapps, categories } = predefinedDApps;
const count = <T>(list: readonly T[], isCounted: (entry: T) => boolean) => list.filter(isCounted).length;

test('the catalogue is whole', () => {
  const inCategory = categories.map(({ id }) => `${id} ${count(dapps, (dApp) => dApp.categories.includes(id))}`);
  const expected = 'defi 65, nft 12, evm 29, community 7, utilities 7, crowdloans 10, staking 19, test 3, data 1';
  expect(inCategory.join(', ')).toBe(expected);
  const byAccounts = (substrate: boolean, evm: boolean) =>
    count(dapps, (dApp) => dApp.isSupportSubstrateAccount === substrate && dApp.isSupportEthereumAccount === evm);
  // Substrate only, EVM only, both and neither: 39 + 32 + 1 + 39 = 111, all dApps.
  expect([byAccounts(true, false), byAccounts(false, true), byAccounts(true, true), byAccounts(false, false)]).toEqual([
    39, 32, 1, 39,
  ]);
  // 80 + 2 × 20 + 3 × 11 = 153, which is also the sum of the category counts above.
  expect([1, 2, 3].map((length) => count(dapps, (dApp) => dApp.categories.length === length))).toEqual([80, 20, 11]);

  const hosts = dapps.map(({ url }) => getHostName(url));
  expect([dapps.length, new Set(dapps.map(({ id }) => id)).size, new Set(hosts).size]).toEqual([111, 111, 110]);
  // The other 12 ids are the 8 with a path and the 4 from keptIds.
  expect(count(dapps, ({ id, url }) => id === getHostName(url))).toBe(99);
  // 111 dApps less 8 with a path and 3 test pages leave 100 titles.
  expect([Object.keys(DAppTitleMap), Object.keys(DAppIconMap)].map(({ length }) => length)).toEqual([100, 9]);
  for (const host of Object.keys(DAppIconMap)) expect(hosts).toContain(host);
});
