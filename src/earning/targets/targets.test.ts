import type { ValidatorInfo } from '@/core/messages/records/earning';
import { getRecommendedPools, PoolSortKey, sortPools } from './pools/sortPools';
import { autoSelectValidatorOptimally } from './validators/autoSelectValidatorOptimally';
import { keepListed, noSelection, toggleTarget } from './validators/selection';
import { sortValidators, ValidatorSortKey } from './validators/sortValidators';

const huge = '9'.repeat(30);
const pools = [
  { id: 7, memberCounter: 5, bondedAmount: `${huge}8` },
  { id: 50, memberCounter: 9, bondedAmount: '1' },
  { id: 8, memberCounter: 5, bondedAmount: `${huge}9` },
  { id: 62, memberCounter: 3, bondedAmount: '1' },
];

test.each([
  ['vara_network', PoolSortKey.DEFAULT, [50, 62, 7, 8]],
  ['vara_network', PoolSortKey.MEMBER, [62, 50, 7, 8]],
  ['vara_network', PoolSortKey.TOTAL_POOLED, [50, 62, 8, 7]],
  ['westend', PoolSortKey.MEMBER, [62, 7, 8, 50]],
])('pools of %s, sorted by %s', (chain, sortKey, ids) => {
  expect(sortPools(pools, getRecommendedPools(chain), sortKey).map(({ id }) => id)).toEqual(ids);
});

const several = { maximum: 2, isSingle: false };
const one = { maximum: 1, isSingle: true };
const ticked = (...pending: string[]) => ({ ...noSelection, pending });

test.each([
  ['another one', ticked('a___A'), 'b___B', several, ['a___A', 'b___B']],
  ['one too many', ticked('a___A', 'b___B'), 'c___C', several, undefined],
  ['a ticked one that was named by its address', ticked('a', 'b___B'), 'a___A', several, ['b___B']],
  ['another one, where only one can be chosen', ticked('a___A'), 'b___B', one, ['b___B']],
  ['the ticked one, where only one can be chosen', ticked('a___A'), 'a___A', one, []],
  ['a new one with no room beside the stake', { ...noSelection, nominated: ['a___A'] }, 'b___B', one, undefined],
  ['the one that has the stake', { ...noSelection, nominated: ['a___A'] }, 'a___A', one, ['a___A']],
])('a press on %s', (_, selection, key, limits, pending) => {
  expect(toggleTarget(selection, key, limits)).toEqual(pending);
});

const good = { address: 'good', identity: 'Good', commission: 5, blocked: false, topQuartile: true } as ValidatorInfo;

test('a target that has stopped takes up no place once the list is there', () => {
  const keys = ['gone___Gone', 'good'];
  expect(keepListed(keys, [])).toBe(keys);
  expect(keepListed(keys, [good])).toEqual(['good___Good']);
});

test('chooses good validators by itself, and leaves bad ones only to those who want them', () => {
  const bad: Partial<ValidatorInfo>[] = [
    { commission: 100 },
    { blocked: true },
    { identity: '' },
    { topQuartile: false },
  ];
  const targets = [good, ...bad.map((fault, index) => ({ ...good, ...fault, address: `bad${index}` }))];
  const choose = (count: number, chosen?: string) =>
    autoSelectValidatorOptimally(targets, count, chosen)
      .map(({ address }) => address)
      .sort();
  expect(choose(5)).toEqual(['good']);
  expect(choose(5, 'bad0,bad2')).toEqual(['bad0', 'bad2', 'good']);
  expect(choose(0)).toEqual([]);
});

test('sorts validators by return, and those with a stake first', () => {
  const targets = [good, { ...good, address: 'best', expectedReturn: 9 }, { ...good, address: 'mine' }];
  const sort = (sortKey: ValidatorSortKey) =>
    sortValidators(targets, sortKey, ['mine___Old name']).map(({ address }) => address);
  expect(sort(ValidatorSortKey.RETURN)).toEqual(['best', 'good', 'mine']);
  expect(sort(ValidatorSortKey.NOMINATING)).toEqual(['mine', 'good', 'best']);
});
