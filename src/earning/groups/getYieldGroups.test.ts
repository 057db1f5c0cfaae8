/*
 * Runs getYieldGroups on small hand-made tables, once for a relay chain's token and once for a
 * token of another chain. Prices and decimals are chosen so that each pool stands for a few whole
 * tokens and the sums can be done by hand.
 */
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { getYieldGroups, type GroupTables } from './getYieldGroups';

const tables = {
  assetRegistry: {
    dot: { slug: 'dot', originChain: 'polkadot', decimals: 10, priceId: 'dot', symbol: 'DOT', name: 'Polkadot' },
    glmr: { slug: 'glmr', originChain: 'moonbeam', decimals: 10, priceId: 'glmr', symbol: 'GLMR', name: 'Moonbeam' },
  },
  multiChainAssetMap: { 'DOT-Polkadot': { slug: 'DOT-Polkadot', originChainAsset: 'dot', symbol: 'DOT' } },
  chainInfoMap: { westend: { isTestnet: true }, polkadot: {} },
  priceMap: { dot: 5, glmr: 2 },
} as unknown as GroupTables;

/**
 * Without a statistic the pool has no rate, threshold or stake; with one, even {}, it starts from
 * a stake of 1 token (10 decimals) and a threshold of 100.
 */
const pool = (slug: string, group: string, type: string, statistic?: object, chain = 'polkadot') =>
  ({
    slug,
    group,
    type,
    chain,
    metadata: { inputAsset: group === 'glmr' ? 'glmr' : 'dot', description: `About ${slug}` },
    statistic: statistic && { earningThreshold: { join: '100' }, tvl: '10000000000', ...statistic },
  }) as unknown as YieldPoolInfo;

test('a relay chain counts only what is staked on itself, and the rate without compound interest comes first', () => {
  const [row] = getYieldGroups(
    [
      pool('a', 'DOT-Polkadot', 'LIQUID_STAKING', { totalApy: 12, totalApr: 10 }),
      pool('b', 'DOT-Polkadot', 'NATIVE_STAKING', { earningThreshold: { join: '50' }, tvl: '30000000000' }),
      pool('c', 'DOT-Polkadot', 'NOMINATION_POOL', { earningThreshold: { join: '70' } }, 'westend'),
      pool('d', 'DOT-Polkadot', 'LENDING'),
    ],
    tables,
  );
  // The minimum stays that of pool a, but the text comes from the last pool below it: c with 70,
  // although b asks for just 50.
  expect(row).toMatchObject({
    poolSlugs: ['a', 'b', 'c', 'd'],
    minJoin: '100',
    description: 'About c',
    isTestnet: true,
    isRelatedToRelayChain: true,
  });
  // Pool a's rate of 10 compounded daily gives 10.516; its totalApy of 12 is passed over.
  expect(row?.maxApy).toBeCloseTo(10.516);
  // Pool b alone counts: 3 tokens at a price of 5.
  expect(row?.totalValueStaked.toFixed()).toBe('15');
});

test('other chains add up; a group without a token has no row', () => {
  const rows = getYieldGroups(
    [pool('a', 'glmr', 'LENDING', {}), pool('x', 'constructor', 'LENDING'), pool('b', 'glmr', 'LENDING', {}, 'gone')],
    tables,
  );
  // Two pools of 1 token at a price of 2 make 4, and the chain missing from the table does no
  // harm.
  expect(rows.map(({ group, maxApy, totalValueStaked }) => [group, maxApy, totalValueStaked.toFixed()])).toEqual([
    ['glmr', undefined, '4'],
  ]);
});
