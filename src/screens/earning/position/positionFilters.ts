/*
 * Decides which positions a screen can act on: those with active stake, with unstaking requests,
 * with ready ones or with a reward to claim. The filters take a position alone, so
 * usePositionAction can apply them to a list; hasReward is first given the rewards and then
 * returns such a filter.
 */
import { isSameAddress } from '@/base/addresses/isSameAddress';
import { UnstakingStatus, YieldPoolType } from '@/base/enums/earning';
import { Decimal } from '@/base/numbers/decimal';
import type { EarningRewardItem, YieldPositionInfo } from '@/core/messages/records/earning';
import { isInStakingGroup } from '@/earning/rules/stakingChains';

/** Whether a screen has something to do for a position. */
export type PositionFilter = (position: YieldPositionInfo) => boolean;

/**
 * A missing amount counts as zero, which covers a position without a reward entry.
 */
const isPositive = (amount = '0'): boolean => new Decimal(amount).gt(0);

export const hasActiveStake = ({ activeStake }: { activeStake: string }): boolean => isPositive(activeStake);
export const hasRequests: PositionFilter = ({ unstakings }) => unstakings.length > 0;
export const hasReadyRequests: PositionFilter = ({ unstakings }) =>
  unstakings.some(({ status }) => status === UnstakingStatus.CLAIMABLE);

/**
 * The first entry with the same slug wins; addresses go through isSameAddress instead of being
 * compared as text.
 */
export const findReward = (
  rewards: EarningRewardItem[],
  slug: string,
  address: string,
): EarningRewardItem | undefined =>
  rewards.find((reward) => reward.slug === slug && isSameAddress(reward.address, address));

/** On the chains of dApp staking nobody knows the reward before it is claimed. */
export const hasReward =
  (rewards: EarningRewardItem[]): PositionFilter =>
  ({ slug, address, chain, type }) =>
    isInStakingGroup('astar', chain) ||
    ((type === YieldPoolType.NOMINATION_POOL || isInStakingGroup('amplitude', chain)) &&
      isPositive(findReward(rewards, slug, address)?.unclaimedReward));
