/*
 * Chooses the handler for a pool from its type and chain. `createHandler` is the way in: it takes
 * the choice of `findHandler`, then checks it against the record's slug.
 */
import { YieldPoolType } from '@/base/enums/earning';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { isInStakingGroup } from '@/earning/rules/stakingChains';
import { AstarNativeStakingPoolHandler } from './handlers/AstarNativeStakingPoolHandler';
import type { BasePoolHandler } from './handlers/BasePoolHandler';
import { NominationPoolHandler } from './handlers/NominationPoolHandler';
import type { PoolHandlerState } from './handlers/PoolHandlerState';
import { RelayNativeStakingPoolHandler } from './handlers/RelayNativeStakingPoolHandler';
import { UnservedPoolHandler } from './handlers/UnservedPoolHandler';

/** The handler of each way to earn. Collators, liquid staking and lending have none: they can't be tried anywhere. */
function findHandler(state: PoolHandlerState, pool: YieldPoolInfo): BasePoolHandler {
  const { type, chain } = pool;
  if (type === YieldPoolType.NOMINATION_POOL) return new NominationPoolHandler(state, pool);
  // Nomination pools have returned by now, so the chain groups decide about native staking only.
  if (type !== YieldPoolType.NATIVE_STAKING || isInStakingGroup('para', chain) || isInStakingGroup('amplitude', chain))
    return new UnservedPoolHandler(state, pool);
  return isInStakingGroup('astar', chain)
    ? new AstarNativeStakingPoolHandler(state, chain)
    : new RelayNativeStakingPoolHandler(state, chain);
}

export function createHandler(state: PoolHandlerState, pool: YieldPoolInfo): BasePoolHandler {
  const handler = findHandler(state, pool);
  // The native staking handlers get just the chain, not the record. If the slug they arrive at
  // differs from the listed one, they would answer for another pool, so the record gets the
  // unserved handler, which copies its slug.
  return handler.slug === pool.slug ? handler : new UnservedPoolHandler(state, pool);
}
