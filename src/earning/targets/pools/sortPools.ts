import { PREDEFINED_EARNING_POOL } from '@/base/constants';
import { Decimal } from '@/base/numbers/decimal';
import { ownValue } from '@/base/ownValue';
import type { ValueOf } from '@/base/ValueOf';
import type { NominationPoolInfo } from '@/core/messages/records/earning';

export const PoolSortKey = { MEMBER: 'member', TOTAL_POOLED: 'total-pooled', DEFAULT: 'default' } as const;
export type PoolSortKey = ValueOf<typeof PoolSortKey>;

export const PoolListGroup = { RECOMMEND: 'recommend', OTHERS: 'others' } as const;
export type PoolListGroup = ValueOf<typeof PoolListGroup>;

/** The recommended pools of a chain, the best first. */
export const getRecommendedPools = (chain: string): readonly number[] => ownValue(PREDEFINED_EARNING_POOL, chain) ?? [];

type Pool = Pick<NominationPoolInfo, 'id' | 'memberCounter' | 'bondedAmount'>;

const comparisons: Record<PoolSortKey, (first: Pool, second: Pool) => number> = {
  [PoolSortKey.MEMBER]: (first, second) => first.memberCounter - second.memberCounter,
  [PoolSortKey.TOTAL_POOLED]: (first, second) => new Decimal(second.bondedAmount).comparedTo(first.bondedAmount) ?? 0,
  [PoolSortKey.DEFAULT]: () => 0,
};

/** The recommended pools come first under every order. Equal ones stay as they came. */
export function sortPools<Item extends Pool>(
  pools: Item[],
  recommendedPools: readonly number[],
  sortKey: PoolSortKey,
): (Item & { group: PoolListGroup })[] {
  const compare = comparisons[sortKey];
  const rows = pools
    .map((pool) => ({
      ...pool,
      group: recommendedPools.includes(pool.id) ? PoolListGroup.RECOMMEND : PoolListGroup.OTHERS,
    }))
    .sort(compare);
  const inGroup = (group: PoolListGroup) => rows.filter((row) => row.group === group);
  return [...inGroup(PoolListGroup.RECOMMEND), ...inGroup(PoolListGroup.OTHERS)];
}
