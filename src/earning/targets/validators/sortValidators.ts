import { Decimal } from '@/base/numbers/decimal';
import type { ValueOf } from '@/base/ValueOf';
import type { ValidatorInfo } from '@/core/messages/records/earning';
import { getValidatorKey } from '@/earning/rules/validatorKeys';
import { hasTarget } from './selection';

export const ValidatorSortKey = {
  COMMISSION: 'commission',
  RETURN: 'return',
  MIN_STAKE: 'min-stake',
  NOMINATING: 'nominating',
  DEFAULT: 'default',
} as const;
export type ValidatorSortKey = ValueOf<typeof ValidatorSortKey>;

const comparisons: Partial<Record<ValidatorSortKey, (first: ValidatorInfo, second: ValidatorInfo) => number>> = {
  [ValidatorSortKey.COMMISSION]: (first, second) => first.commission - second.commission,
  [ValidatorSortKey.RETURN]: (first, second) => (second.expectedReturn ?? 0) - (first.expectedReturn ?? 0),
  [ValidatorSortKey.MIN_STAKE]: (first, second) => new Decimal(first.minBond).comparedTo(second.minBond) ?? 0,
};

/** Equal targets stay as they came. */
export function sortValidators<Target extends ValidatorInfo>(
  targets: Target[],
  sortKey: ValidatorSortKey,
  nominatedKeys: string[],
): Target[] {
  if (sortKey === ValidatorSortKey.NOMINATING) {
    const isNominated = ({ address, identity }: Target) => hasTarget(nominatedKeys, getValidatorKey(address, identity));
    return [...targets.filter(isNominated), ...targets.filter((target) => !isNominated(target))];
  }
  const compare = comparisons[sortKey];
  return compare ? [...targets].sort(compare) : targets;
}
