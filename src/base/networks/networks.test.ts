/*
 * Checks network selection and sorting, the bookkeeping of user endpoints and the explorer links.
 * The tables use small made-up network maps, so the expected lists follow from the flags in the
 * test and not from the real chain list; the explorer tests do read the real tables.
 */
import type { AccountType } from '@/base/addresses/getAccountType';
import { getScanExplorerAddressInfoUrl, getScanExplorerTransactionHistoryUrl, subscanByNetworkKey } from './explorers';
import { getGenesisOptionsByAddressType, getNetworkKeysByAddressType, getSortedNetworkKeys } from './networkKeys';
import { getCurrentProvider, mergeNetworkProviders } from './providers';

/**
 * Strips scheme and host, so the table below checks paths only; an empty link stays empty.
 */
const pathOf = (link: string) => link.replace(/^https:\/\/[^/]+/, '');
/**
 * The accounts carry no key type, so their kind has to be told from the address alone.
 */
const all = { address: 'ALL' };
const alice = { address: '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY' };
const evm = { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266' };

test('the relay chains come first', () => {
  const keys = ['acala', 'rococo', 'polkadot', 'westend', 'kusama'];
  // toBe compares identity: the very array passed in must come back sorted.
  expect(getSortedNetworkKeys(keys)).toBe(keys);
  expect(keys).toEqual(['polkadot', 'kusama', 'westend', 'rococo', 'acala']);
});

// The entry "ALL" by itself limits nothing, as the first row shows. For a concrete type the
// accounts only have to be present: "ETHEREUM" with just a Substrate account still gives moonbeam.
test.each<[AccountType, { address: string }[], string[]]>([
  ['ALL', [all], ['polkadot', 'moonbeam']],
  ['ALL', [all, alice, evm], ['polkadot', 'moonbeam']],
  ['ALL', [all, alice], ['polkadot']],
  ['ALL', [all, evm], ['moonbeam']],
  ['ETHEREUM', [alice], ['moonbeam']],
  ['SUBSTRATE', [evm], ['polkadot']],
  ['ALL', [], []],
])('networks for %s of %j', (type, accounts, expected) => {
  // acala has no active flag and counts as inactive, so it is missing from each expected list.
  const networks = { moonbeam: { active: true, isEthereum: true }, acala: {}, polkadot: { active: true } };
  expect(getNetworkKeysByAddressType(type, accounts, networks)).toEqual(expected);
});

test.each([
  [undefined, [alice], ['all', 'dot']],
  ['ALL', [all, alice], ['all', 'dot']],
  ['ALL', [alice, evm], ['all', 'dot', 'glmr']],
  ['ALL', [all, evm], ['all', 'glmr']],
  [evm.address, [alice], ['all', 'glmr']],
  [alice.address, [evm], ['all', 'dot']],
])('genesis options for %s of %j', (address, accounts, expected) => {
  // Only glmr is flagged as EVM; "all" is unflagged and must still appear for EVM addresses.
  const options = [{ networkKey: 'all' }, { networkKey: 'dot' }, { networkKey: 'glmr', isEthereum: true }];
  const shown = getGenesisOptionsByAddressType(address, accounts, options);
  expect(shown.map(({ networkKey }) => networkKey)).toEqual(expected);
});

test("the user's endpoints are counted afresh without those the network has by now", () => {
  const customProviders = { custom_a: 'wss://one', custom_b: 'https://two' };
  const network = { customProviders, currentProvider: 'custom_b' };
  const predefined = { providers: { p: 'wss://one' } };
  // custom_a has the same endpoint as the predefined p and is dropped, so custom_b moves up to
  // custom_0 and the key in use follows it.
  expect(mergeNetworkProviders(network, predefined)).toEqual({
    currentProviderMethod: 'http',
    parsedProviderKey: 'custom_0',
    parsedCustomProviders: { custom_0: 'https://two' },
  });
  // Here the endpoint in use is the dropped one, so the key now points to p.
  expect(mergeNetworkProviders({ ...network, currentProvider: 'custom_a' }, predefined)).toMatchObject({
    currentProviderMethod: 'ws',
    parsedProviderKey: 'p',
  });
  expect(mergeNetworkProviders({}, predefined).currentProviderMethod).toBe('');
  expect(getCurrentProvider(network)).toBe('https://two');
});

// The key "constructor" exists on every plain object, so this row fails if a lookup reaches
// inherited properties.
test.each([
  ['moonbeam', false, '/address/a', '/tx/h'],
  ['moonbeam', true, '/address/a', '/extrinsic/h'],
  ['polkadot', false, '/account/a', '/extrinsic/h'],
  ['ethereum', true, '/address/a', '/tx/h'],
  ['constructor', false, '', ''],
])('explorer links for %s, Subscan first: %s', (key, useSubscan, address, transaction) => {
  expect(pathOf(getScanExplorerAddressInfoUrl(key, 'a'))).toBe(address);
  expect(pathOf(getScanExplorerTransactionHistoryUrl(key, 'h', useSubscan))).toBe(transaction);
});

test('astar and its EVM side share a Subscan site', () => {
  expect(subscanByNetworkKey['astarEvm']).toBe(subscanByNetworkKey['astar']);
  // The count has to be changed together with the table whenever a site is added or removed.
  expect(Object.keys(subscanByNetworkKey)).toHaveLength(49);
});
