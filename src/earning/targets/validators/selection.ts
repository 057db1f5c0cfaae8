import type { NominationInfo, ValidatorInfo } from '@/core/messages/records/earning';
import { getValidatorKey, parseNominations } from '@/earning/rules/validatorKeys';
import { findTarget } from '../findTarget';

/** Chosen targets as keys, in the order in which they were picked. */
export interface TargetSelection {
  /** What the account stakes on now. */
  nominated: string[];
  /** What is ticked in the open list. */
  pending: string[];
}

export interface SelectionLimits {
  maximum: number;
  isSingle: boolean;
}

export const noSelection: TargetSelection = { nominated: [], pending: [] };

export const splitKeys = (keys: string): string[] => (keys ? keys.split(',') : []);

export const keyOf = ({ address, identity }: Pick<ValidatorInfo, 'address' | 'identity'>): string =>
  getValidatorKey(address, identity);

export const getNominatedKeys = (nominations: readonly NominationInfo[]): string[] =>
  nominations.map(({ validatorAddress, validatorIdentity }) => getValidatorKey(validatorAddress, validatorIdentity));

/** Targets that have stopped take up no place among the chosen ones. Until the list is there, none has stopped. */
export const keepListed = (keys: string[], targets: readonly ValidatorInfo[]): string[] =>
  targets.length === 0
    ? keys
    : keys.flatMap((key) => {
        const target = findTarget(targets, parseNominations(key)[0] ?? '');
        return target ? keyOf(target) : [];
      });

/** A link may name a target by its address alone, and names change: the address decides. */
export function hasTarget(keys: readonly string[], key: string): boolean {
  const [address] = parseNominations(key);
  return keys.some((other) => parseNominations(other)[0] === address);
}

/** The ticked keys after a press on a target; nothing when it can't be chosen. */
export function toggleTarget(
  { nominated, pending }: TargetSelection,
  key: string,
  { maximum, isSingle }: SelectionLimits,
): string[] | undefined {
  if (hasTarget(pending, key)) return isSingle ? [] : pending.filter((other) => !hasTarget([other], key));
  if (isSingle) return nominated.length >= maximum && !hasTarget(nominated, key) ? undefined : [key];
  return pending.length >= maximum ? undefined : [...pending, key];
}
