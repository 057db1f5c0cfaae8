/*
 * Tells which actions the older staking screens may offer. One function goes by chain and staking
 * type alone; the other looks at what a nominator holds and leaves the work to the rule that the
 * yield screens use too.
 */
import { StakingType } from '@/base/enums/earning';
import type { ValueOf } from '@/base/ValueOf';
import type { NominatorMetadata } from '@/core/messages/records/earning';
import { isInStakingGroup } from './stakingChains';
import { getStakeActions } from './yieldActions';

/** The actions of the older staking screens. */
export const StakingAction = {
  STAKE: 'STAKE',
  UNSTAKE: 'UNSTAKE',
  WITHDRAW: 'WITHDRAW',
  CLAIM_REWARD: 'CLAIM_REWARD',
  CANCEL_UNSTAKE: 'CANCEL_UNSTAKE',
} as const;
export type StakingAction = ValueOf<typeof StakingAction>;

export function getStakingAvailableActionsByChain(chain: string, type: StakingType): StakingAction[] {
  const { STAKE, UNSTAKE, WITHDRAW, CLAIM_REWARD, CANCEL_UNSTAKE } = StakingAction;
  // Pooled staking skips the chain groups and shares the last list with the astar group, the one
  // that has CLAIM_REWARD.
  if (type !== StakingType.POOLED) {
    if (isInStakingGroup('para', chain)) return [STAKE, UNSTAKE, WITHDRAW, CANCEL_UNSTAKE];
    if (isInStakingGroup('amplitude', chain)) return [STAKE, UNSTAKE, WITHDRAW];
    // Chains without a special group end here, and so do slugs that no group knows.
    if (!isInStakingGroup('astar', chain)) return [STAKE, UNSTAKE, WITHDRAW, CANCEL_UNSTAKE];
  }
  return [STAKE, UNSTAKE, WITHDRAW, CLAIM_REWARD];
}

export const getStakingAvailableActionsByNominator = (
  nominator: Pick<NominatorMetadata, 'activeStake' | 'unstakings' | 'chain' | 'type'>,
  unclaimedReward?: string,
): StakingAction[] => getStakeActions(nominator, nominator.type === StakingType.POOLED, unclaimedReward);
