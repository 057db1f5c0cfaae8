/*
 * Chooses the shape of the join request by the pool's kind and by whether a target is set. The fee
 * matters only on the last path.
 */
import { YieldPoolType } from '@/base/enums/earning';
import type {
  NominationPoolInfo,
  ValidatorInfo,
  YieldJoinData,
  YieldPoolInfo,
  YieldPoolTarget,
  YieldTokenFee,
} from '@/core/messages/records/earning';
import { getJoinYieldParams } from '@/earning/rules/getJoinYieldParams';
import type { EarnValues } from './EarnForm';

/** What the engine needs to join the pool. The targets are those that `selectTargets` found for its kind. */
export function getJoinData(
  pool: YieldPoolInfo,
  { from: address, value: amount, target }: Pick<EarnValues, 'from' | 'value' | 'target'>,
  targets: YieldPoolTarget[],
  fee: YieldTokenFee = { slug: '' },
): YieldJoinData {
  const { slug, type } = pool;
  if (target && type === YieldPoolType.NOMINATION_POOL) {
    // Undefined when the chosen id matched no pool.
    return { slug, address, amount, selectedPool: targets[0] as NominationPoolInfo | undefined };
  }
  if (target && type === YieldPoolType.NATIVE_STAKING) {
    return { slug, address, amount, selectedValidators: targets as ValidatorInfo[] };
  }
  // Reached by the other kinds, and by pools and validators while `target` is empty.
  return getJoinYieldParams(pool, address, amount, fee);
}
