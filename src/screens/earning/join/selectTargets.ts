import { YieldPoolType } from '@/base/enums/earning';
import type { YieldPoolTarget } from '@/core/messages/records/earning';
import { parseNominations } from '@/earning/rules/validatorKeys';
import { findTarget } from '@/earning/targets/findTarget';

/** The records behind the form's choice. What the pool doesn't list, a target out of a link say, has none. */
export function selectTargets(
  type: YieldPoolType | undefined,
  targets: readonly YieldPoolTarget[],
  choice: string,
): YieldPoolTarget[] {
  if (!choice) return [];
  if (type === YieldPoolType.NOMINATION_POOL) {
    return targets.filter((target) => 'id' in target && String(target.id) === choice).slice(0, 1);
  }
  if (type !== YieldPoolType.NATIVE_STAKING) return [];
  return parseNominations(choice).flatMap((address) => findTarget(targets, address) ?? []);
}

export const needsTarget = (type: YieldPoolType | undefined): boolean =>
  type === YieldPoolType.NATIVE_STAKING || type === YieldPoolType.NOMINATION_POOL;
