/*
 * Checks which accounts are refused for which kinds of transaction, and the exact text of each
 * refusal. The table covers the sign modes and the Ledger rules with the default arguments; the
 * last test covers the two optional ones.
 */
import type { WalletAccount } from '@/base/records/accounts';
import { getAccountRefusal } from './getAccountRefusal';
import type { TransactionKind } from './kinds';

/**
 * The form of the address alone decides whether the rules for "evm" apply to a Ledger account.
 */
const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const substrate = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const ledger = { isExternal: true, isHardware: true };
/**
 * Has to equal the hash in the list of Ledger networks: otherwise no origin is found and the
 * refusal expected for Aleph Zero becomes null.
 */
const aleph = '0x70255b4d28de0fc4e1a193d7e175ad1ccef431598211c55538f1018651a0344e';
const polkadot = '0x91b171bb158e2d3848fa23a9f1c25182fb8e20313b2c1eb49219da7a70ce90c3';

/**
 * Written out here instead of imported, so that a changed wording shows up as a failure.
 */
const general = (title: string) => `The account you are using is ${title}, you cannot use this feature with it`;
const staking = (title: string) => `You are using a ${title}. Staking is not supported with this account type`;

// The same account can pass or fail by kind: Ledger EVM is blocked for bonding but not for token
// transfers, and "swap" has no entry at all, which blocks nothing.
test.each<[string, WalletAccount, TransactionKind, string | null]>([
  ['password', { address: substrate }, 'staking.bond', null],
  ['QR signer', { address: substrate, isExternal: true }, 'transfer.xcm', null],
  [
    'watch-only',
    { address: evm, isExternal: true, isReadOnly: true },
    'transfer.balance',
    general('Watch-only account'),
  ],
  ['all accounts', { address: 'ALL' }, 'earn.join_pool', general('All account')],
  ['Ledger EVM', { address: evm, ...ledger }, 'staking.bond', staking('Ledger - EVM account')],
  ['Ledger EVM', { address: evm, ...ledger }, 'transfer.token', null],
  ['Ledger', { address: substrate, ...ledger }, 'transfer.xcm', general('Ledger account')],
  ['Ledger Polkadot', { address: substrate, ...ledger, originGenesisHash: polkadot }, 'staking.bond', null],
  ['Ledger Aleph Zero', { address: substrate, ...ledger, originGenesisHash: aleph }, 'transfer.balance', null],
  [
    'Ledger Aleph Zero',
    { address: substrate, ...ledger, originGenesisHash: aleph },
    'transfer.token',
    'Ledger does not support this action with Aleph Zero',
  ],
  ['Ledger', { address: substrate, ...ledger }, 'swap', null],
])('%s account, %p %s', (_, account, kind, refusal) => expect(getAccountRefusal(account, kind)).toBe(refusal));

test('a screen can let the entry for all accounts pass, and have texts of its own', () => {
  expect(getAccountRefusal({ address: 'ALL' }, 'swap', false)).toBeNull();
  expect(getAccountRefusal({ address: 'ALL' }, 'swap', true, 'Not with {{accountTitle}}')).toBe('Not with All account');
});
