import { Decimal } from '@/base/numbers/decimal';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import type { YieldGroupInfo } from '@/earning/groups/getYieldGroups';
import { getStartEarningUrl } from './getStartEarningUrl';
import { filterGroups, sortGroups } from './groupList';
import { searchPools, sortPreviewPools } from './poolList';

const group = (name: string, maxApy?: number, isTestnet = false) =>
  ({ group: name, maxApy, isTestnet, balance: { value: new Decimal(0) } }) as YieldGroupInfo;
const groups = [group('A'), group('T', 90, true), group('B', 5), group('KSM-Kusama'), group('DOT-Polkadot', 1, true)];
const namesOf = (list: YieldGroupInfo[]) => list.map((row) => row.group).join(' ');

test('the groups of the relay chains lead, then main networks by return', () => {
  expect(namesOf(sortGroups(groups))).toBe('DOT-Polkadot KSM-Kusama B A T');
});

test.each([
  [[], 5],
  [['MAIN_NETWORK'], 3],
  [['TEST_NETWORK'], 2],
  [['TEST_NETWORK', 'MAIN_NETWORK'], 5],
])('the filters %j leave %i groups', (filters, count) => {
  expect(filterGroups(groups, filters)).toHaveLength(count);
});

const pool = (slug: string, tvl?: string, type = 'NATIVE_STAKING') =>
  ({
    slug,
    type,
    chain: 'polkadot',
    statistic: tvl && { tvl },
    metadata: { shortName: slug },
  }) as unknown as YieldPoolInfo;

test('pools are sorted by their size, nomination pools first among equals', () => {
  const pools = [pool('none'), pool('small', '900'), pool('native', '5000'), pool('pool', '5000', 'NOMINATION_POOL')];
  expect(sortPreviewPools(pools).map(({ slug }) => slug)).toEqual(['pool', 'native', 'small', 'none']);
});

test.each([
  ['POLKA', 1],
  ['relay', 0],
  ['own na', 1],
])('the search for "%s" finds %i pools', (text, count) => {
  const chains = { polkadot: { name: 'Polkadot Relay Chain' } } as unknown as Parameters<typeof searchPools>[2];
  expect(searchPools([pool('Own name')], text, chains)).toHaveLength(count);
});

test.each([
  ['DOT___native_staking___polkadot', undefined, '?slug=DOT___native_staking___polkadot&redirectFromPreview=true'],
  ['pool', '12', '?slug=pool&target=12&redirectFromPreview=true'],
  ['pool', 'a___Ada & Co&slug=evil', '?slug=pool&target=a___Ada%20%26%20Co%26slug%3Devil&redirectFromPreview=true'],
])('the link to "%s" with the target %s', (slug, target, query) => {
  expect(getStartEarningUrl(slug, target)).toBe(`quillet://drawer/transaction-action/earning${query}`);
});
