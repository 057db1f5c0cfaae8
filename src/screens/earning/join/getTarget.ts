import { YieldPoolType } from '@/base/enums/earning';
import type { NominationInfo, YieldPoolInfo } from '@/core/messages/records/earning';
import { isInStakingGroup } from '@/earning/rules/stakingChains';
import { getRecommendedPools } from '@/earning/targets/pools/sortPools';
import { getNominatedKeys } from '@/earning/targets/validators/selection';

interface TargetOptions {
  /** What the account stakes on now. */
  nominations: readonly NominationInfo[];
  /** By the user, for this account; "" when they want to choose again. */
  chosen: string | undefined;
  /** By the way to the form; "" for nothing. */
  proposed: string;
}

/** What the form stakes on: the id of a nomination pool, or the keys of validators; "" for nothing yet. */
export function getTarget(
  pool: Pick<YieldPoolInfo, 'type' | 'chain'> | undefined,
  { nominations, chosen, proposed }: TargetOptions,
): string {
  switch (pool?.type) {
    case YieldPoolType.NOMINATION_POOL:
      // An account can be in one pool alone.
      return (
        nominations[0]?.validatorAddress ?? chosen ?? (proposed || String(getRecommendedPools(pool.chain)[0] ?? ''))
      );
    case YieldPoolType.NATIVE_STAKING:
      return (
        chosen ?? (proposed || (isInStakingGroup('relay', pool.chain) ? getNominatedKeys(nominations).join() : ''))
      );
  }
  return '';
}
