import { u8aConcat } from '@polkadot/util';
import {
  assetAccountKeys,
  readAssetAccount,
  readSystemAccount,
  readTokenAccount,
  systemAccountKey,
} from './substrateStorage';

const ALICE = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const aliceKey = 'de1e86a9a8c739864cf3cc5ec2bea59fd43593c715fdd31c61141abd04a99fd6822c8558854ccde39a5684e7a56da27d';

test('the keys are those that the chains use', () => {
  const system = '26aa394eea5630e07c48ae0c9558cef7b99d880ec681799c0cf30e8886371da9';
  expect(systemAccountKey(ALICE)).toBe(`0x${system}${aliceKey}`);
  expect(systemAccountKey('15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5')).toBe(systemAccountKey(ALICE));
  const [short = '', long = ''] = assetAccountKeys('1', ALICE);
  expect(short.endsWith(`01000000${aliceKey}`)).toBe(true);
  expect(long.endsWith(`01${'00'.repeat(15)}${aliceKey}`)).toBe(true);
  expect(assetAccountKeys('42259045809535163221576417993425387648', ALICE)).toHaveLength(1);
});

const amounts = (...values: bigint[]) =>
  u8aConcat(
    ...values.map((value) => Uint8Array.from({ length: 16 }, (_, i) => Number((value >> BigInt(8 * i)) & 255n))),
  );
const counters = new Uint8Array(16);
const NEW = 1n << 127n;

test.each<[string, Uint8Array | null, bigint, bigint]>([
  ['no record', null, 0n, 0n],
  ['all free', u8aConcat(counters, amounts(100n, 0n, 0n, 0n)), 100n, 0n],
  ['older chains: the larger lock counts', u8aConcat(counters, amounts(100n, 5n, 30n, 40n)), 60n, 45n],
  ['newer chains: reserved coins bear a part of the lock', u8aConcat(counters, amounts(100n, 50n, 70n, NEW)), 80n, 70n],
  ['a lock above the balance', u8aConcat(counters, amounts(10n, 0n, 70n, NEW)), 0n, 10n],
  ['longer counters', u8aConcat(new Uint8Array(20), amounts(2n ** 100n, 0n, 0n, 0n)), 2n ** 100n, 0n],
])('an account with %s', (_, value, free, locked) => {
  expect(readSystemAccount(value)).toMatchObject({ free, locked });
});

test('tokens: a frozen account can move nothing, a locked part stays', () => {
  expect(readAssetAccount(u8aConcat(amounts(7n), [0, 1]))).toEqual({ free: 7n, locked: 0n });
  expect(readAssetAccount(u8aConcat(amounts(7n), [1, 1]))).toEqual({ free: 0n, locked: 7n });
  expect(readTokenAccount(amounts(10n, 2n, 3n))).toEqual({ free: 7n, locked: 5n });
});
