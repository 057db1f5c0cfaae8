/*
 * Feeds two slices: staking, whose updates dispatch directly, and earning, where pools, positions,
 * rewards and history go through addLazy to spare the store during bursts. Several messages wrap
 * their content in details or data, which the update functions unwrap before they dispatch.
 */
import { addLazy } from '@/base/addLazy';
import { isEmptyObject } from '@/base/isEmptyObject';
import type {
  EarningRewardHistoryItem,
  EarningRewardItem,
  YieldPoolInfo,
  YieldPositionInfo,
} from '@/core/messages/records/earning';
import * as earning from '@/core/store/slices/earning';
import * as staking from '@/core/store/slices/staking';
import { dispatch } from '@/core/store/store';
import { updater } from '@/core/store/updater';
import { makeFeed } from './makeFeed';

export const updateStaking = updater(({ details }: { details: unknown[] }) => staking.updateStaking(details));
export const subscribeStaking = makeFeed('subscribeStaking', 'staking', 'pri(staking.getSubscription)', updateStaking);

/**
 * The slice takes a list, so the keys of the record are dropped here.
 */
export const updateStakingReward = updater(({ data }: { data: Record<string, unknown> }) =>
  staking.updateStakingReward(Object.values(data)),
);
export const subscribeStakingReward = makeFeed(
  'subscribeStakingReward',
  'staking',
  'pri(stakingReward.getSubscription)',
  updateStakingReward,
);

export const updateChainStakingMetadata = updater(staking.updateChainStakingMetadata);
export const subscribeChainStakingMetadata = makeFeed(
  'subscribeChainStakingMetadata',
  'staking',
  'pri(bonding.subscribeChainStakingMetadata)',
  updateChainStakingMetadata,
);

export const updateStakingNominatorMetadata = updater(staking.updateNominatorMetadata);
export const subscribeStakingNominatorMetadata = makeFeed(
  'subscribeStakingNominatorMetadata',
  'staking',
  'pri(bonding.subscribeNominatorMetadata)',
  updateStakingNominatorMetadata,
);

/**
 * With 900, the first call of a burst dispatches at once and the last one after 900 ms of quiet,
 * as the balance test shows. Values in between are skipped, which is fine because each push brings
 * a list that stands for itself.
 */
export const updateYieldPoolInfo = (pools: YieldPoolInfo[]): void =>
  addLazy('updateYieldPoolInfo', () => dispatch(earning.updateYieldPoolInfo(pools)), 900);
export const subscribeYieldPoolInfo = makeFeed(
  'subscribeYieldPoolInfo',
  'earning',
  'pri(yield.subscribePoolInfo)',
  updateYieldPoolInfo,
);

/**
 * An empty list is passed on here, unlike an empty reward history below.
 */
export const updateYieldPositionInfo = (positions: YieldPositionInfo[]): void =>
  addLazy('updateYieldPositionInfo', () => dispatch(earning.updateYieldPositionInfo(positions)), 900);
export const subscribeYieldPositionInfo = makeFeed(
  'subscribeYieldPositionInfo',
  'earning',
  'pri(yield.subscribeYieldPosition)',
  updateYieldPositionInfo,
);

/**
 * The key must differ from those of the other lazy updates: calls with the same key replace each
 * other, and a pool update could then push out a reward.
 */
export const updateYieldReward = ({ data }: { data: Record<string, EarningRewardItem> }): void =>
  addLazy('updateYieldReward', () => dispatch(earning.updateYieldReward(Object.values(data))), 900);
export const subscribeYieldReward = makeFeed(
  'subscribeYieldReward',
  'earning',
  'pri(yield.subscribeYieldReward)',
  updateYieldReward,
);

/**
 * The check comes before addLazy, so an empty record can't take the place of a filled one that
 * still waits under this key. The slice then keeps its old history.
 */
export function updateRewardHistory(rewards: Record<string, EarningRewardHistoryItem>): void {
  if (isEmptyObject(rewards)) return;
  addLazy('updateRewardHistory', () => dispatch(earning.updateRewardHistory(Object.values(rewards))), 900);
}
export const subscribeRewardHistory = makeFeed(
  'subscribeRewardHistory',
  'earning',
  'pri(yield.subscribeRewardHistory)',
  updateRewardHistory,
);

/**
 * Goes straight to the store, though it shares the earning slice with the four lazy updates above.
 */
export const updateMinAmountPercent = updater(earning.updateMinAmountPercent);
export const subscribeYieldMinAmountPercent = makeFeed(
  'subscribeYieldMinAmountPercent',
  'earning',
  'pri(yield.minAmountPercent)',
  updateMinAmountPercent,
);
