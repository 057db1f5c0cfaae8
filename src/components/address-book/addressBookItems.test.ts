/*
 * Checks which entries the address book offers on a chain, and how they are ordered, searched and
 * filtered. The tests share one set of sources and mostly compare entries as short texts of group
 * and address.
 */
import type { WalletAccount } from '@/base/records/accounts';
import { collectItems, compareItems, filterContacts, searchItems, type AddressBookItem } from './addressBookItems';

/**
 * The same account as the next constant, written with another prefix; `collectItems` is expected
 * to turn the Polkadot form into this one.
 */
const alice = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const aliceOnPolkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
const bob = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

/**
 * Bound to the chain with hash 0x91, so it drops out on 0xb0 but stays where no hash is given.
 */
const ledger: WalletAccount = { address: bob, name: 'Ledger', isHardware: true, originGenesisHash: '0x91' };
const sources = {
  accounts: [{ address: 'ALL' }, { address: aliceOnPolkadot, name: 'Alice' }, ledger],
  contacts: [{ address: evm, name: 'Zoe' }],
  recent: [
    { address: bob, recentChainSlugs: ['polkadot'] },
    { address: evm, recentChainSlugs: ['ethereum'] },
  ],
};
const summary = (items: AddressBookItem[]) => items.map(({ group, address }) => `${group} ${address}`);

test.each([
  ['polkadot', '0x91', [`recent ${bob}`, `contact ${evm}`, `wallet ${alice}`, `wallet ${bob}`]],
  ['kusama', '0xb0', [`contact ${evm}`, `wallet ${alice}`]],
  ['ethereum', undefined, [`recent ${evm}`, `contact ${evm}`, `wallet ${alice}`, `wallet ${bob}`]],
])('recipients on %s', (slug, genesisHash, expected) => {
  expect(summary(collectItems(sources, slug, genesisHash))).toEqual(expected);
});

test('order, search and filter', () => {
  const items = collectItems(sources, 'polkadot');
  // A copy is sorted, as `sort` works in place and the later lines rely on the collected order.
  expect([...items].sort(compareItems).map(({ name }) => name ?? '')).toEqual(['', 'Zoe', 'Ledger', 'Alice']);
  expect(searchItems(items, '').length).toBe(4);
  expect(summary(searchItems(items, 'ZO'))).toEqual([`contact ${evm}`]);
  expect(summary(searchItems(items, '5fhn'))).toEqual([`recent ${bob}`, `wallet ${bob}`]);
  expect(filterContacts(items, []).length).toBe(4);
  expect(summary(filterContacts(items, ['contact', 'recent']))).toEqual([`recent ${bob}`, `contact ${evm}`]);
});
