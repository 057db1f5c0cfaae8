import * as library from '@polkadot/util-crypto';
import {
  decodeAddress,
  encodeAddress,
  encodeEthereumAddress,
  isAddress,
  isEthereumAddress,
  isSs58Address,
} from './codec';

const alice = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const aliceKey = '0xd43593c715fdd31c61141abd04a99fd6822c8558854ccde39a5684e7a56da27d';
const evm = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

test('addresses are those of the chain library, for one-byte and two-byte prefixes', () => {
  // Prefixes up to 63 take one byte and those from 64 take two, up to 16383. The list covers both
  // sides of that limit, of 255/256 and of the reserved 46 and 47.
  for (const prefix of [0, 2, 42, 45, 48, 63, 64, 172, 255, 256, 1284, 2032, 5234, 16383]) {
    const key = Uint8Array.from({ length: 32 }, (_, index) => (index * 37 + prefix) % 256);
    const address = encodeAddress(key, prefix);
    expect(address).toBe(library.encodeAddress(key, prefix));
    expect(decodeAddress(address)).toEqual(key);
    expect(encodeEthereumAddress(key)).toBe(library.ethereumEncode(key));
  }
});

// A hexadecimal key counts as an address but not as SS58. EVM digits all in one case carry no
// checksum and pass, while changing one letter's case in the mixed form breaks it.
test.each<[text: string, isAddress: boolean, isSs58: boolean, isEvm: boolean]>([
  [alice, true, true, false],
  [alice.replace('Gr', 'Gs'), false, false, false],
  [alice.slice(0, -1), false, false, false],
  ['F7Hs', false, false, false],
  [aliceKey, true, false, false],
  [evm, true, false, true],
  [evm.toLowerCase(), true, false, true],
  [`0x${evm.slice(2).toUpperCase()}`, true, false, true],
  // The rest of the app and the chains know an address by its small "x".
  [evm.toUpperCase(), false, false, false],
  [evm.replace('Fd', 'fd'), false, false, false],
  [evm.slice(0, -1), false, false, false],
  ['1A1zP1eP5QGefi2DMPTfTL5SLmv7DivfNa', false, false, false],
  ['ALL', false, false, false],
  ['', false, false, false],
])('%s', (text, address, ss58, evmAddress) => {
  expect([isAddress(text), isSs58Address(text), isEthereumAddress(text)]).toEqual([address, ss58, evmAddress]);
});

test('refuses what has no address', () => {
  expect(() => decodeAddress('nonsense')).toThrow('no valid address');
  // 20 bytes is the length of an EVM address, which has no SS58 form here; 46 below is a reserved
  // prefix.
  expect(() => encodeAddress(new Uint8Array(20))).toThrow('20 bytes');
  expect(() => encodeAddress(new Uint8Array(32), 46)).toThrow('no SS58 prefix');
});
