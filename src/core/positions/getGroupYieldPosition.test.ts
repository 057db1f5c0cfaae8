/*
 * Feeds one fixed set of positions through the real selection and merging, and varies only the
 * current account. `read` builds the three store slices that the function takes, and the cases
 * compare slug, stake and address. An account sees its own entries, while "ALL" sees one sum for
 * each pool.
 */
import { YieldPoolType } from '@/base/enums/earning';
import type { YieldPositionInfo } from '@/core/messages/records/earning';
import { getGroupYieldPosition } from './getGroupYieldPosition';

const ada = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const bob = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
const eve = '0xf24FF3a9CF04c71Dbc94D0b566f7A27B94566cac';
const position = (slug: string, address: string, totalStake: string, more: Partial<YieldPositionInfo> = {}) => ({
  slug,
  address,
  totalStake,
  activeStake: totalStake,
  unstakeBalance: '0',
  chain: 'polkadot',
  type: YieldPoolType.NATIVE_STAKING,
  nominations: [{}],
  ...more,
});

const read = (address: string, type?: string) => {
  const account = { address, type };
  // Three entries must never show up: "gone" has no pool, bob's second one has no stake, and
  // "constructor" is found on every object by inheritance, so it passes unless the pool lookup is
  // limited to own keys.
  const wallet = {
    accountState: { accounts: [account], currentAccount: account },
    chainStore: {
      chainInfoMap: { polkadot: { slug: 'polkadot' }, moonbeam: { slug: 'moonbeam', evmInfo: { evmChainId: 1284 } } },
    },
    earning: {
      poolInfoMap: { pool: {}, moon: {}, liquid: {} },
      yieldPositions: [
        position('pool', ada, '10'),
        position('gone', ada, '1'),
        position('constructor', ada, '1'),
        position('pool', bob, '5'),
        position('pool', bob, '0'),
        position('moon', eve, '7', { chain: 'moonbeam' }),
        position('liquid', bob, '3', { type: YieldPoolType.LIQUID_STAKING, derivativeToken: 'vDOT' }),
      ],
    },
  };
  return getGroupYieldPosition(wallet as unknown as Parameters<typeof getGroupYieldPosition>[0]);
};

// For "ALL", ada's 10 and bob's 5 in "pool" add up to 15, and the address becomes "ALL" too.
test.each([
  ['an account has its own', ada, 'sr25519', [['pool', '10', ada]]],
  ['an Ethereum account has none on other chains', eve, 'ethereum', [['moon', '7', eve]]],
  [
    'all accounts hold theirs together',
    'ALL',
    undefined,
    [
      ['pool', '15', 'ALL'],
      ['moon', '7', 'ALL'],
      ['liquid', '3', 'ALL'],
    ],
  ],
])('%s', (_, address, type, expected) => {
  expect(read(address, type).map((found) => [found.slug, found.totalStake, found.address])).toEqual(expected);
});

test('what all hold together names no targets, and the derivative token of liquid staking', () => {
  // Index 2 is "liquid", because pools keep the order in which their first position appears: pool,
  // moon, liquid.
  expect(read('ALL')[2]).toMatchObject({ nominations: [], status: 'NOT_STAKING', derivativeToken: 'vDOT' });
});
