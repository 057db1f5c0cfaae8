/*
 * Decides which actions a user is offered, first for a pool as such and then for a position in it.
 * The pool's answer rests on its type and chain group; the position's also on the active stake,
 * the unstakings and the unclaimed reward. Native staking and nomination pools share
 * getStakeActions, which the older staking screens call as well.
 */
import { UnstakingStatus, YieldPoolType } from '@/base/enums/earning';
import { Decimal } from '@/base/numbers/decimal';
import type { ValueOf } from '@/base/ValueOf';
import type { YieldPoolInfo, YieldPositionInfo } from '@/core/messages/records/earning';
import { isInStakingGroup } from './stakingChains';

/**
 * The first five values equal those of StakingAction, which lets one result serve both types.
 * START_EARNING is the one whose value, 'EARN', differs from its key.
 */
export const YieldAction = {
  STAKE: 'STAKE',
  UNSTAKE: 'UNSTAKE',
  WITHDRAW: 'WITHDRAW',
  CLAIM_REWARD: 'CLAIM_REWARD',
  CANCEL_UNSTAKE: 'CANCEL_UNSTAKE',
  START_EARNING: 'EARN',
  WITHDRAW_EARNING: 'WITHDRAW_EARNING',
  CUSTOM_ACTION: 'CUSTOM_ACTION',
} as const;
export type YieldAction = ValueOf<typeof YieldAction>;

const { STAKE, UNSTAKE, WITHDRAW, CLAIM_REWARD, CANCEL_UNSTAKE, START_EARNING, WITHDRAW_EARNING } = YieldAction;

/** What can be done in a pool at all. */
export function getYieldAvailableActionsByType({ type, chain }: Pick<YieldPoolInfo, 'type' | 'chain'>): YieldAction[] {
  switch (type) {
    case YieldPoolType.NOMINATION_POOL:
      return [STAKE, CLAIM_REWARD, UNSTAKE, WITHDRAW];
    case YieldPoolType.LENDING:
      return [START_EARNING, WITHDRAW_EARNING];
    case YieldPoolType.LIQUID_STAKING:
      return [START_EARNING, UNSTAKE, WITHDRAW];
    case YieldPoolType.NATIVE_STAKING:
      // Leaves the switch for the common list at the end, the one with CANCEL_UNSTAKE.
      if (isInStakingGroup('para', chain)) break;
      if (isInStakingGroup('astar', chain)) return [STAKE, CLAIM_REWARD, UNSTAKE, WITHDRAW];
      if (isInStakingGroup('amplitude', chain)) return [STAKE, UNSTAKE, WITHDRAW];
  }
  return [STAKE, UNSTAKE, WITHDRAW, CANCEL_UNSTAKE];
}

/**
 * A missing amount counts as 0, and a text that is no number compares as false, so neither offers
 * an action.
 */
const isPositive = (amount: string | undefined): boolean => new Decimal(amount ?? 0).gt(0);

type Stake = Pick<YieldPositionInfo, 'activeStake' | 'unstakings' | 'chain'>;

/** Of native staking and nomination pools; both generations of screens name these actions alike. */
export function getStakeActions(stake: Stake, isPooled: boolean, unclaimedReward?: string) {
  const { activeStake, unstakings, chain } = stake;
  // The astar group may claim without a known reward. Elsewhere it takes a reward above 0 and
  // either a pool or a chain of the amplitude group: native staking on Kusama with a reward of '1'
  // gets no claim.
  const canClaim =
    isInStakingGroup('astar', chain) ||
    (isPositive(unclaimedReward) && (isPooled || isInStakingGroup('amplitude', chain)));
  // Claiming hangs on an active stake, so a reward alone doesn't offer it. An unstaking in any
  // state brings CANCEL_UNSTAKE, but WITHDRAW needs one that is claimable.
  return [
    STAKE,
    ...(isPositive(activeStake) ? [UNSTAKE, ...(canClaim ? [CLAIM_REWARD] : [])] : []),
    ...(unstakings.length ? [CANCEL_UNSTAKE] : []),
    ...(hasClaimable(stake) ? [WITHDRAW] : []),
  ];
}

const hasClaimable = ({ unstakings }: Pick<Stake, 'unstakings'>): boolean =>
  unstakings.some(({ status }) => status === UnstakingStatus.CLAIMABLE);

/** What can be done with what an account has in a pool. */
export function getYieldAvailableActionsByPosition(
  position: Stake & Pick<YieldPositionInfo, 'type'>,
  pool: Pick<YieldPoolInfo, 'type'>,
  unclaimedReward?: string,
): YieldAction[] {
  // The pool's type picks the branch; the position's type just tells whether the stake is pooled.
  switch (pool.type) {
    case YieldPoolType.NATIVE_STAKING:
    case YieldPoolType.NOMINATION_POOL:
      return getStakeActions(position, position.type === YieldPoolType.NOMINATION_POOL, unclaimedReward);
    case YieldPoolType.LIQUID_STAKING:
      return [
        START_EARNING,
        ...(isPositive(position.activeStake) ? [UNSTAKE] : []),
        ...(hasClaimable(position) ? [WITHDRAW] : []),
      ];
    default:
      return [START_EARNING, WITHDRAW_EARNING];
  }
}
