/*
 * Checks the three pure functions behind the pool sheet: the offer, the filled cards and the FAQ
 * link. The pools and tokens are partial objects cast to the full types, and the cards come from
 * the app's own instruction content, so a change to those texts can fail a test here.
 */
import type { AssetRegistry, ChainAsset } from '@/chain-registry/types';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { EARNING_POOL_DETAIL_DATA } from '@/earning/content/instructions';
import { fillPoolInstructions } from './fillPoolInstructions';
import { getFaqUrl } from './getFaqUrl';
import { getPoolOffer } from './getPoolOffer';

/**
 * With 10 decimals, 10000000000 is 1 DOT and the default maintainBalance below is 0.15 DOT.
 */
const dot = { slug: 'dot', symbol: 'DOT', decimals: 10 } as ChainAsset;
const assets = { dot, vdot: { symbol: 'vDOT' }, manta: { originChain: 'manta_network' } } as unknown as AssetRegistry;

/**
 * The metadata of a case is spread last, so it can replace a default such as shortName.
 */
const makePool = (type: string, chain: string, statistic?: object, metadata?: object) =>
  ({
    type,
    chain,
    statistic,
    metadata: {
      shortName: 'Polkadot',
      inputAsset: 'dot',
      maintainAsset: 'dot',
      maintainBalance: '1500000000',
      ...metadata,
    },
  }) as unknown as YieldPoolInfo;
const threshold = (join: string) => ({ earningThreshold: { join } });

// When both returns are given totalApy wins, hence 15.12 and not 1; with totalApr alone, 10 turns
// into 10.51.
test.each([
  ['both', { ...threshold('10000000000'), totalApy: 15.1234, totalApr: 1 }, 'up to 15.12% yearly from 1 DOT with'],
  ['no return', threshold('10000000000'), 'yearly from 1 DOT with'],
  ['no threshold', { ...threshold('0'), totalApr: 10 }, 'up to 10.51% yearly with'],
  ['neither', undefined, 'DOT with'],
])('the offer with %s', (_, statistic, text) =>
  expect(getPoolOffer(makePool('NATIVE_STAKING', 'polkadot', statistic), dot)).toBe(`Earn ${text} Polkadot`),
);

// The "<" after "1 day" proves that no plural "s" follows. The second case gives no eraTime, so
// {paidOut} has to stay as written.
test.each([
  ['NATIVE_STAKING', 'polkadot', { maxCandidatePerFarmer: 16, unstakingPeriod: 25 }, ['16 validators', '1 day<']],
  ['NATIVE_STAKING', 'moonbeam', { unstakingPeriod: 24 }, ['0 collators', '24 hours', '0.15 DOT', '{paidOut}']],
  ['NATIVE_STAKING', 'shiden', { maxCandidatePerFarmer: 3, eraTime: 6 }, ['3 dApps', 'unknown time', '6 hours']],
  ['LIQUID_STAKING', 'bifrost_dot', { unstakingPeriod: 48 }, ['Receive vDOT', '2 days', 'in DOT grows']],
])('the cards of %s on "%s"', (type, chain, statistic, texts) => {
  const pool = makePool(type, chain, statistic, { derivativeAssets: ['vdot'] });
  // As one string, a text is found whether it stands in a title or in a description.
  const cards = JSON.stringify(fillPoolInstructions(EARNING_POOL_DETAIL_DATA, pool, assets));
  for (const text of texts) expect(cards).toContain(text);
});

// Plain objects inherit a property called "constructor", so a simple index lookup would take it
// for a known token.
test('no cards while a token that they name is unknown', () => {
  const pool = makePool('LENDING', 'interlay', undefined, { derivativeAssets: ['constructor'] });
  expect(fillPoolInstructions(EARNING_POOL_DETAIL_DATA, pool, assets)).toEqual([]);
});

test.each([
  ['Polkadot', {}, '#polkadot-nomination-pool'],
  ['Bifrost Polkadot', { altInputAssets: 'manta' }, '#vmanta-on-bifrost'],
  ['Bifrost Polkadot', {}, '#bifrost'],
  ['constructor', {}, '/faqs'],
])('the page about "%s"', (shortName, metadata, end) => {
  const pool = makePool('LIQUID_STAKING', 'bifrost_dot', undefined, { shortName, ...metadata });
  expect(getFaqUrl(pool, assets).endsWith(end)).toBe(true);
});
