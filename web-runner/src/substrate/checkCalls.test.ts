import { TypeRegistry } from '@polkadot/types';
import { ChainInfoMap } from '@/chain-registry/tables';
import { checkCalls } from './checkCalls';

const ADA = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const EVE = `0x${'12'.repeat(20)}`;
const registry = new TypeRegistry();
const polkadot = ChainInfoMap['polkadot']?.substrateInfo?.genesisHash ?? '';
const contract = '{"_enum":{"Evm":"H160","Wasm":"AccountId"}}';

/** What a node makes of a call's name: its numbers, and how its values are written. */
type Described = [callIndex: [number, number], ...types: string[]];

test.each<[what: string, call: string, Described, values: unknown[], chain?: string]>([
  [
    'a token with a large number',
    'assets.transfer',
    [[36, 8], 'u128', 'MultiAddress', 'Compact<u128>'],
    [2n ** 64n, ADA, 5],
  ],
  ['an account in Ethereum’s form', 'balances.transferKeepAlive', [[10, 3], 'AccountId20', 'Compact<u128>'], [EVE, 5]],
  ['a stake on a dApp', 'dappsStaking.bondAndStake', [[34, 3], contract, 'Compact<u128>'], [{ Evm: EVE }, 5]],
  ['Polkadot’s staking', 'staking.unbond', [[7, 2], 'Compact<u128>'], [5], polkadot],
])('%s is taken as honest nodes write it', (_, call, described, values, chain = '') => {
  expect(makeCall(call, described, values, chain)).toMatchObject({ callIndex: described[0] });
});

test.each<[what: string, call: string, Described, values: unknown[], chain?: string]>([
  ['part of an address', 'balances.transferKeepAlive', [[10, 3], 'AccountId20', 'Compact<u128>'], [ADA, 5]],
  ['another call for a stake', 'dappsStaking.bondAndStake', [[31, 4], contract, 'bool'], [{ Wasm: ADA }, 5]],
  ['a dApp’s call with a smaller amount', 'dappsStaking.bondAndStake', [[34, 3], contract, 'u8'], [{ Wasm: ADA }, 5]],
  [
    'a bare address, which Polkadot may read as a shorter one',
    'staking.nominate',
    [[7, 5], 'Vec<AccountId>'],
    [[ADA]],
    polkadot,
  ],
  ['another module’s number', 'staking.unbond', [[39, 2], 'Compact<u128>'], [5], polkadot],
  [
    'a module that the chain lacks',
    'assets.transfer',
    [[0, 8], 'u32', 'MultiAddress', 'Compact<u128>'],
    [1, ADA, 5],
    polkadot,
  ],
])('%s is refused', (_, call, described, values, chain = '') => {
  expect(() => makeCall(call, described, values, chain)).toThrow('falsely');
});

function makeCall(call: string, [callIndex, ...types]: Described, values: unknown[], chain: string): unknown {
  const [module = '', name = ''] = call.split('.');
  const make = (...given: unknown[]) => ({
    callIndex,
    args: types.map((type, index) => registry.createType(type, given[index])),
  });
  const tx = { [module]: { [name]: make } };
  checkCalls(tx as never, chain);
  return tx[module]![name]!(...values);
}
