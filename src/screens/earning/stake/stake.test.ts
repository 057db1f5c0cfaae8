/*
 * Checks the pure functions behind the staking screen, mostly with tables of inputs and expected
 * results. The account and token tests share one small wallet of three chains and six accounts,
 * built so that each rule has an entry that fails it.
 */
import { StakingType } from '@/base/enums/earning';
import type { WalletAccount } from '@/base/records/accounts';
import type { AssetRegistry, ChainInfoMap } from '@/chain-registry/types';
import type { ValidatorInfo } from '@/core/messages/records/earning';
import { accountFilterFunc } from './accountFilterFunc';
import { getSupportedStakingTokens } from './getSupportedStakingTokens';
import { getUnstakingPeriod } from './getUnstakingPeriod';
import { getWaitingTime } from './getWaitingTime';
import { checkStakeAmount, getMinimumActive } from './stakeAmount';

const { NOMINATED, POOLED } = StakingType;
const ada = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const bob = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const eve = '0xf24FF3a9CF04c71Dbc94D0b566f7A27B94566cac';
const satoshi = 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq';

/**
 * An evmInfo object makes a chain EVM compatible, null does not. The genesis hash is built from
 * the slug, so an account can be bound to a chain by a readable value.
 */
const chain = (slug: string, evmInfo: object | null = null) => ({
  slug,
  evmInfo,
  substrateInfo: { supportStaking: true, symbol: slug, genesisHash: `0x${slug}` },
});
const chainInfoMap = {
  moonbeam: chain('moonbeam', {}),
  astar: chain('astar'),
  kusama: chain('kusama'),
} as unknown as ChainInfoMap;
const assets = Object.fromEntries(
  Object.keys(chainInfoMap).map((slug) => [`${slug}-NATIVE-${slug}`, { originChain: slug }]),
) as unknown as AssetRegistry;
/**
 * Besides the plain accounts there is one bound to kusama, one whose address fits none of the
 * chains, and one that is only watched.
 */
const accounts = [
  { address: 'ALL' },
  { address: ada },
  { address: bob, originGenesisHash: '0xkusama' },
  { address: eve },
  { address: satoshi },
  { address: '5Watched', isReadOnly: true },
] as WalletAccount[];

// Only kusama is active, so it leads the first two lists although it is the last chain in the map.
// Of the two chains open to a Substrate address, only kusama has pools.
test.each([
  [NOMINATED, 'ALL', undefined, ['kusama', 'moonbeam', 'astar']],
  [NOMINATED, ada, 'all', ['kusama', 'astar']],
  [NOMINATED, ada, 'astar', ['astar']],
  [NOMINATED, bob, undefined, ['kusama']],
  [NOMINATED, eve, undefined, ['moonbeam']],
  [NOMINATED, satoshi, undefined, []],
  [NOMINATED, '', undefined, []],
  [POOLED, ada, undefined, ['kusama']],
])('%s: what "%s" can stake on "%s"', (type, address, slug, chains) => {
  const wallet = { chainInfoMap, assets, accounts, isChainActive: (name: string) => name === 'kusama' };
  const tokens = getSupportedStakingTokens(wallet, type, address, slug);
  expect(tokens.map(({ originChain }) => originChain)).toEqual(chains);
});

// `constructor` exists on every plain object by inheritance and must not pass for a chain.
test.each([
  [NOMINATED, 'astar', [ada]],
  [NOMINATED, 'kusama', [ada, bob]],
  [NOMINATED, 'moonbeam', [eve]],
  [NOMINATED, 'constructor', []],
  [POOLED, 'all', [ada, bob]],
  [NOMINATED, undefined, [ada, bob, eve]],
])('%s: who can stake on "%s"', (type, slug, addresses) => {
  const found = accounts.filter(accountFilterFunc(chainInfoMap, type, slug));
  expect(found.map(({ address }) => address)).toEqual(addresses);
});

// With 10 decimals the balance is 1.5, so staking all of it passes and one unit more fails.
test.each([
  ['', false, undefined],
  ['0', false, 'Value must be greater than 0'],
  ['0', true, undefined],
  ['15000000000', false, undefined],
  ['15000000001', false, 'Value must be equal or lesser than 1.500000'],
])('the amount "%s"', (amount, isZeroAllowed, message) => {
  expect(checkStakeAmount(amount, { freeBalance: '15000000000', decimals: 10, isZeroAllowed })).toBe(message);
});

// The bond of 90 must not count in the first case, as that validator is not chosen: the larger of
// 5 and 7 is 7. For pools the validators are ignored altogether.
test('the least stake is that of the chain or of the most demanding validator', () => {
  const validators = [
    { address: ada, minBond: '7' },
    { address: bob, minBond: '90' },
  ] as ValidatorInfo[];
  const figures = { minStake: '5', minJoinNominationPool: '1' };
  expect(getMinimumActive(figures, NOMINATED, validators, [ada])).toBe('7');
  expect(getMinimumActive(figures, NOMINATED, validators, [])).toBe('5');
  expect(getMinimumActive(figures, POOLED, validators, [bob])).toBe('1');
  expect(getMinimumActive(undefined, POOLED, validators, [])).toBe('0');
});

test.each([
  [undefined, ''],
  [23, '23 hours'],
  [24, '1 days'],
  [36, '1.5 days'],
])('%s hours of unstaking', (hours, text) => expect(getUnstakingPeriod(hours)).toBe(text));

// The clock stands at 1000, so 999 is already past. Of 30.5 hours, one day leaves 6.5, rounded up
// to 7.
test.each([
  [undefined, undefined, 'Automatic withdrawal'],
  [999, undefined, 'Available for withdrawal'],
  [undefined, -2, 'Available for withdrawal'],
  [undefined, 30.5, 'Withdrawable in 1 d 7 hr'],
  [undefined, 1.5, 'Withdrawable in 1 hr 30 m'],
])('a withdrawal at %s or in %s hours', (time, hours, text) => expect(getWaitingTime(1000, time, hours)).toBe(text));
