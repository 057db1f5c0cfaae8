/*
 * Checks in tables who can claim a reward, how an unstaking period reads, and how much of a
 * position can be taken out. The records hold just the fields the functions read, hence the casts.
 */
import { YieldPoolType } from '@/base/enums/earning';
import type { EarningRewardItem, YieldPositionInfo } from '@/core/messages/records/earning';
import { getStakedAmount } from './getStakedAmount';
import { getUnstakingTime } from './getUnstakingTime';
import { hasReward } from './positionFilters';

const ada = '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY';
const bob = '5FHneW46xGXgs5mUiveU4sbTyGBzmstUspZC92UhjJM694ty';
/**
 * All rewards are for the slug 'pool', so the address alone tells the entries apart.
 */
const reward = (address: string, unclaimedReward: string) => ({ slug: 'pool', address, unclaimedReward });

test.each([
  ['a member with a reward', 'NOMINATION_POOL', 'kusama', ada, true],
  ['a member without one', 'NOMINATION_POOL', 'kusama', bob, false],
  ['a validator pays by itself', 'NATIVE_STAKING', 'kusama', ada, false],
  ['a collator whose chain does not', 'NATIVE_STAKING', 'kilt', ada, true],
  ['dApp staking reports no rewards', 'NATIVE_STAKING', 'astar', bob, true],
])('who can claim: %s', (_, type, chain, address, expected) => {
  // Both accounts are in the list, 4 for one and 0 for the other, so a row fails if the wrong
  // entry is picked.
  const rewards = [reward(ada, '4'), reward(bob, '0')] as EarningRewardItem[];
  expect(hasReward(rewards)({ slug: 'pool', type, chain, address } as YieldPositionInfo)).toBe(expected);
});

test.each([
  [undefined, 'unknown time'],
  [12, '12 hours'],
  [24, '1 days'],
  [36, '1 days 12 hours'],
])('%s hours are "%s"', (period, text) => expect(getUnstakingTime(period)).toBe(text));

test.each([
  [YieldPoolType.LENDING, 1.5, '1500'],
  [YieldPoolType.LENDING, undefined, '1000'],
  [YieldPoolType.LIQUID_STAKING, 1.5, '1000'],
])('%s at a rate of %s gives back %s', (type, exchangeRate, expected) => {
  // The slug equals inputAsset, so the rate is found: 1000 × 1.5 = 1500. An undefined rate counts
  // as 1, and liquid staking ignores it.
  const pool = { type, metadata: { inputAsset: 'dot' }, statistic: { assetEarning: [{ slug: 'dot', exchangeRate }] } };
  expect(getStakedAmount(pool as unknown as Parameters<typeof getStakedAmount>[0], { activeStake: '1000' })).toBe(
    expected,
  );
});
