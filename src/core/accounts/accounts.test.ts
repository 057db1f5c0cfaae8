/*
 * Tests the account helpers together on one small list with a Bitcoin, an EVM and two Substrate
 * accounts. Tables cover the kind of an address and the lookup by it, its recoding for a chain,
 * and the sign mode; the last test covers the list helpers. The expected accounts are the same
 * constants that fill the list, so a lookup can be compared by identity.
 */
import type { WalletAccount } from '@/base/records/accounts';
import type { ChainInfo } from '@/chain-registry/types';
import { filterNotReadOnlyAccount, funcSortByName } from './accountLists';
import { findAccountByAddress } from './findAccountByAddress';
import { getAccountAddressType } from './getAccountAddressType';
import { isNoAccount } from './isNoAccount';
import { recodeAddress } from './recodeAddress';
import { accountCanSign, getSignMode } from './signMode';

/**
 * One key in two forms: prefix 42 here, prefix 0 in the next constant. The list holds only this
 * form, so finding alice by the other one takes decoding.
 */
const generic = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const polkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
/**
 * Bob is stored with prefix 2 and not with the generic one, so his row in the recoding table
 * passes only through the lookup by key in findOwner.
 */
const bobOnKusama = 'FoQJpPyadYccjavVdTWxpxU7rUEaYhfLCPwXgkfD6Zat9QP';
const bobOnPolkadot = '14E5nqKAp3oAJcmzgZhUD2RcptBeUBScxKHgJKU4HPNcKVf3';

const all: WalletAccount = { address: 'ALL' };
const alice: WalletAccount = { address: generic, name: 'alice', genesisHash: '0x1', originGenesisHash: '0x2' };
const bob: WalletAccount = { address: bobOnKusama, name: 'Bob' };
const evm: WalletAccount = { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266', name: 'Carol' };
const bitcoin: WalletAccount = { address: 'bc1qastv08hckgumjt6r0lxun2wzh9qwkjhcgcuzfv' };
const accounts = [bitcoin, alice, evm, bob];

// Type and lookup are independent: the Bitcoin address is of unknown type and still found, while
// ALL has a type but no entry in this list.
test.each<[string | undefined, string, WalletAccount | null]>([
  [generic, 'substrate', alice],
  [polkadot, 'substrate', alice],
  [evm.address.toLowerCase(), 'ethereum', evm],
  [bitcoin.address, 'unknown', bitcoin],
  ['ALL', 'all', null],
  ['nonsense', 'unknown', null],
  ['', 'unknown', null],
  [undefined, 'unknown', null],
])('%s', (address, type, account) => {
  expect(getAccountAddressType(address)).toBe(type);
  expect(findAccountByAddress(accounts, address)).toBe(account);
});

/**
 * A prefix of -1 makes a chain without a Substrate part, for which recodeAddress falls back to
 * prefix 42.
 */
const chain = (addressPrefix: number, isEvm = false) =>
  ({
    substrateInfo: addressPrefix === -1 ? null : { addressPrefix },
    evmInfo: isEvm ? {} : null,
  }) as ChainInfo;

test.each<[string, ChainInfo | null, object]>([
  [polkadot, null, { account: alice, formatted: generic, prefix: 42, genesisHash: '0x1', originGenesisHash: '0x2' }],
  [generic, chain(0), { account: alice, formatted: polkadot, prefix: 0, isEthereum: false }],
  [bobOnPolkadot, chain(2), { account: bob, formatted: bobOnKusama }],
  [generic, chain(1284, true), { formatted: '0x04A99FD6822C8558854CCde39a5684e7A56dA27d', isEthereum: true }],
  [evm.address, chain(-1, true), { account: evm, formatted: evm.address, prefix: 42, isEthereum: true }],
  [bitcoin.address, chain(0), { account: bitcoin, formatted: bitcoin.address, isEthereum: false }],
  ['nonsense', chain(0), { account: null, formatted: 'nonsense' }],
  ['ALL', chain(0), { account: all, formatted: 'ALL', prefix: 42 }],
  ['', chain(0), { account: null, formatted: null, prefix: 42 }],
])('%s recoded %#', (address, target, expected) => {
  // Fields that a row does not name are not compared.
  expect(recodeAddress(address, accounts, target)).toMatchObject(expected);
});

// The flags have a rank: isReadOnly alone leaves the mode at password, with isExternal it gives
// readonly, and isHardware then overrides it.
test.each<[WalletAccount | null, string, boolean]>([
  [null, 'unknown', false],
  [all, 'ALL_ACCOUNT', false],
  [{ ...alice, isReadOnly: true }, 'password', true],
  [{ ...alice, isExternal: true }, 'qr', true],
  [{ ...alice, isExternal: true, isReadOnly: true }, 'readonly', false],
  [{ ...alice, isExternal: true, isReadOnly: true, isHardware: true }, 'ledger', false],
])('sign mode %#', (account, mode, canSign) => {
  expect(getSignMode(account)).toBe(mode);
  expect(accountCanSign(getSignMode(account))).toBe(canSign);
});

test('lists', () => {
  expect([[], [all], [all, alice], undefined].map(isNoAccount)).toEqual([true, true, false, false]);
  expect(filterNotReadOnlyAccount([alice, { ...evm, isReadOnly: true }, bob])).toEqual([alice, bob]);
  for (const list of [
    [evm, all, bob, alice],
    [all, bob, alice, evm],
    [bob, alice, evm, all],
  ]) {
    // Case must not count here: by plain character codes Bob and Carol would come before alice.
    expect(list.toSorted(funcSortByName)).toEqual([all, alice, bob, evm]);
  }
  expect(funcSortByName(alice, { ...bob, name: 'Alice' })).toBe(-1);
});
