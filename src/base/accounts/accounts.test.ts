import type { AccountAuthType, WalletAccount } from '@/base/records/accounts';
import { analysisAccounts } from './analysisAccounts';
import { filterAndSortingAccountByAuthType } from './filterAndSortingAccountByAuthType';
import { convertKeyTypes } from './keyTypes';
import { recodeNetworkAddress } from './recodeNetworkAddress';

const all: WalletAccount = { address: 'ALL' };
const alice: WalletAccount = { address: '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY', type: 'sr25519' };
const evm: WalletAccount = { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266', type: 'ethereum' };
const bitcoin: WalletAccount = { address: 'bc1qastv08hckgumjt6r0lxun2wzh9qwkjhcgcuzfv', type: 'bitcoin' };

test.each<[WalletAccount[], [boolean, boolean]]>([
  [[], [false, false]],
  [[all], [false, false]],
  [
    [all, alice],
    [true, false],
  ],
  [
    [all, evm],
    [false, true],
  ],
  [
    [evm, alice],
    [false, false],
  ],
])('account kinds %#', (accounts, expected) => {
  expect(analysisAccounts(accounts)).toEqual(expected);
});

test.each<[AccountAuthType, boolean, WalletAccount[]]>([
  ['substrate', true, [alice]],
  ['evm', false, [evm]],
  ['both', false, [evm, alice]],
  ['both', true, [alice, evm]],
])('accounts for a site that asks for %s, sorted: %s', (authType, isSort, expected) => {
  expect(filterAndSortingAccountByAuthType([evm, all, alice], authType, isSort)).toEqual(expected);
});

test('key types', () => {
  expect(convertKeyTypes(['both', 'evm'])).toEqual(['sr25519', 'ethereum']);
  expect(convertKeyTypes(['evm', 'both'])).toEqual(['ethereum', 'sr25519']);
  expect(convertKeyTypes([])).toEqual(['sr25519', 'ethereum']);
});

test('an address is recoded with the account that has its key', () => {
  const polkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
  expect(recodeNetworkAddress(polkadot, [all, bitcoin, evm, alice], { ss58Format: 2 })).toEqual({
    account: alice,
    formatted: 'HNZata7iMYWmk5RvZRTiAsSDhV8366zq2YGb3tLH5Upf74F',
    genesisHash: undefined,
    prefix: 2,
    isEthereum: false,
  });
  expect(recodeNetworkAddress(bitcoin.address, [bitcoin])).toMatchObject({
    account: bitcoin,
    formatted: bitcoin.address,
  });
  expect(() => recodeNetworkAddress('nonsense', [bitcoin])).toThrow('no valid address');
});
