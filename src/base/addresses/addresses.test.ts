/*
 * Pins how address texts are rewritten, classified and compared, including texts that are no
 * address at all. The samples are shared by the tests: the first three are one public key under
 * different prefixes, which is why they convert into each other and count as the same address.
 */
import { convertToEvmAddress, isValidSubstrateAddress, quickFormatAddressToCompare } from './convert';
import { getAccountType } from './getAccountType';
import { isBitcoinAddress } from './isBitcoinAddress';
import { isSameAddress } from './isSameAddress';
import { reformatAddress } from './reformatAddress';

const generic = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const polkadot = '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5';
const kusama = 'HNZata7iMYWmk5RvZRTiAsSDhV8366zq2YGb3tLH5Upf74F';
const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const segwit = 'bc1qastv08hckgumjt6r0lxun2wzh9qwkjhcgcuzfv';

// A negative prefix leaves the address as it is. With `isEthereum` a Substrate key is cut to its
// last 20 bytes, while an EVM address comes back in the letter case it was given.
test.each<[address: string, prefix: number | undefined, isEthereum: boolean, expected: string]>([
  [generic, undefined, false, generic],
  [generic, 0, false, polkadot],
  [generic, 2, false, kusama],
  [polkadot, undefined, false, generic],
  [polkadot, -1, false, polkadot],
  [generic, 0, true, '0x04A99FD6822C8558854CCde39a5684e7A56dA27d'],
  [evm.toLowerCase(), 0, true, evm.toLowerCase()],
  ['ALL', 0, false, 'ALL'],
  [segwit, 0, false, segwit],
  ['nonsense', 0, false, 'nonsense'],
  ['', 0, false, ''],
])('%s with prefix %s', (address, prefix, isEthereum, expected) => {
  expect(reformatAddress(address, prefix, isEthereum)).toBe(expected);
});

test('an absent address becomes an empty text', () => {
  expect(reformatAddress(undefined)).toBe('');
});

// The Polkadot address has the Bitcoin shape but is excluded because it decodes as SS58. The two
// made-up texts miss the shape: one has 23 characters after the "1" where 24 are needed, the other
// has the 24 but ends in "O", which the pattern leaves out.
test.each([
  [segwit, true],
  ['bc1p4pr3m3d6q6w4gpdvdfcul93ma4z6w77m65caarhk283s94ve6vuqjgdac9', true],
  ['39sr5B8UAdxeoXbnpdw4frfxXwWwEChwzp', true],
  ['1NXKm3DCXXnPpDakorNsNSdMygcMiqVq3L', true],
  ['mipcBbFg9gMiCh81Kj8tqqdgoZub1ZJRfn', true],
  [polkadot, false],
  [generic, false],
  [evm, false],
  [`1${'a'.repeat(23)}`, false],
  [`1${'a'.repeat(23)}O`, false],
  ['', false],
])('Bitcoin address "%s"', (text, expected) => {
  expect(isBitcoinAddress(text)).toBe(expected);
});

// Texts that can't be decoded are compared as they stand, so letter case counts for them.
test.each([
  [evm, evm.toLowerCase(), true],
  [generic, polkadot, true],
  [generic, '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty', false],
  ['a text', 'a text', true],
  ['a text', 'A text', false],
])('%s and %s', (first, second, expected) => {
  expect(isSameAddress(first, second)).toBe(expected);
});

test('kinds and other forms', () => {
  expect(['ALL', evm, generic, segwit].map(getAccountType)).toEqual(['ALL', 'ETHEREUM', 'SUBSTRATE', 'SUBSTRATE']);
  // These are the first 20 bytes of the key, unlike the EVM form from `reformatAddress` above,
  // which takes the last 20.
  expect(convertToEvmAddress(generic)).toBe('0xd43593c715Fdd31c61141ABd04a99FD6822c8558');
  expect(() => convertToEvmAddress('nonsense')).toThrow('no valid address');
  // An EVM address decodes, but to 20 bytes, which `encodeAddress` refuses.
  expect([generic, evm, 'nonsense'].map(isValidSubstrateAddress)).toEqual([true, false, false]);
  // "No address" keeps its capital: only recognised addresses are put in lower case.
  expect([polkadot, evm, 'No address'].map(quickFormatAddressToCompare)).toEqual([
    generic.toLowerCase(),
    evm.toLowerCase(),
    'No address',
  ]);
});
