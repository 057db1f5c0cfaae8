/*
 * Runs the address field's rules through tables of cases: what replaces an entered text, what is
 * noted as recent, and how an address is shown. Most SS58 cases use one account in two spellings,
 * so a wrong prefix shows up as a different string.
 */
import type { WalletAccount } from '@/base/records/accounts';
import { describeAddress, isNotedAsRecent, settleAddress, type TargetChain } from './addressRules';

const generic = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
/**
 * The same account as generic, written with prefix 0.
 */
const polkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const segwit = 'bc1qastv08hckgumjt6r0lxun2wzh9qwkjhcgcuzfv';
const key = '0xd43593c715fdd31c61141abd04a99fd6822c8558854ccde39a5684e7a56da27d';

const own: WalletAccount = { address: generic, name: 'Alice', type: 'sr25519' };
/**
 * Bound to one chain: it settles under 0x91, but gives null under 0xb0 and also when the target
 * has no genesis hash.
 */
const hardware = { ...own, isHardware: true, availableGenesisHashes: ['0x91'] };
/**
 * Settles without a list of genesis hashes, because Ethereum addresses are exempt from the
 * hardware check.
 */
const evmHardware: WalletAccount = { address: evm, isHardware: true, type: 'ethereum' };

// With a known record, the result is built from its address and not from the entered text; without
// one, even a foreign prefix stays as typed.
test.each<[entered: string, known: WalletAccount | null, target: TargetChain, expected: string | null]>([
  [polkadot, own, {}, generic],
  [generic, own, { addressPrefix: 0 }, polkadot],
  [polkadot, null, { addressPrefix: 2 }, polkadot],
  [polkadot, hardware, { networkGenesisHash: '0xb0' }, null],
  [polkadot, hardware, {}, null],
  [polkadot, hardware, { networkGenesisHash: '0x91' }, generic],
  [evm.toLowerCase(), evmHardware, {}, evm],
  [segwit, null, {}, segwit],
  [key, own, {}, null],
  ['alice.azero', null, {}, null],
  ['ALL', { address: 'ALL' }, {}, null],
  ['', null, {}, null],
])('%s (%j) on %j becomes %s', (entered, known, target, expected) => {
  expect(settleAddress(entered, known, target)).toBe(expected);
});

test.each([
  [polkadot, 0, true],
  [polkadot, 2, false],
  [polkadot, undefined, true],
  [evm, 0, true],
  [segwit, 0, true],
  [key, undefined, false],
  ['alice', undefined, false],
])('%s is noted as recent with prefix %s: %s', (text, prefix, expected) => {
  expect(isNotedAsRecent(text, prefix)).toBe(expected);
});

// An unnamed address gets an alias only if a prefix is given and fitNetwork is false.
test.each([
  ['Alice', 0, false, 'Alice', '(15oF…6Sp5)'],
  ['Alice', undefined, true, 'Alice', '(5Grw…utQY)'],
  [undefined, 0, false, '5GrwvaEF5…NoHGKutQY', '(15oF…6Sp5)'],
  [undefined, 0, true, '5GrwvaEF5…NoHGKutQY', undefined],
  [undefined, undefined, false, '5GrwvaEF5…NoHGKutQY', undefined],
])('%s, prefix %s, fitting the network: %s', (name, prefix, fitNetwork, label, alias) => {
  expect(describeAddress(generic, name, prefix, fitNetwork)).toEqual({ label, alias });
});
