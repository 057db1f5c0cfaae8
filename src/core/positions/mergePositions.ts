import { ALL_ACCOUNT_KEY } from '@/base/constants';
import { EarningStatus, YieldPoolType } from '@/base/enums/earning';
import { Decimal } from '@/base/numbers/decimal';
import type { YieldPositionInfo } from '@/core/messages/records/earning';

const derivativeTypes: readonly YieldPoolType[] = [YieldPoolType.LENDING, YieldPoolType.LIQUID_STAKING];
const stakingTypes: readonly YieldPoolType[] = [YieldPoolType.NATIVE_STAKING, YieldPoolType.NOMINATION_POOL];

/**
 * The stakes of several accounts in one pool as one. Whose nominations are whose would be lost, so they are left out;
 * kinds of pool that can't be summed up have none.
 */
export function mergePositions(positions: YieldPositionInfo[]): YieldPositionInfo | undefined {
  const [first] = positions;
  if (!first || ![...stakingTypes, ...derivativeTypes].includes(first.type)) return undefined;
  const sum = (field: 'totalStake' | 'activeStake' | 'unstakeBalance') =>
    positions.reduce((total, position) => total.plus(position[field]), new Decimal(0)).toFixed(0);

  return {
    slug: first.slug,
    chain: first.chain,
    type: first.type,
    group: first.group,
    balanceToken: first.balanceToken,
    address: ALL_ACCOUNT_KEY,
    totalStake: sum('totalStake'),
    activeStake: sum('activeStake'),
    unstakeBalance: sum('unstakeBalance'),
    status: EarningStatus.NOT_STAKING,
    isBondedBefore: positions.some(({ isBondedBefore }) => isBondedBefore),
    nominations: [],
    unstakings: [],
    ...(derivativeTypes.includes(first.type) && { derivativeToken: first.derivativeToken }),
  };
}
