import { parseNominations } from '@/earning/rules/validatorKeys';

/** Chosen targets as keys, in the order in which they were picked. */
export interface TargetSelection {
  /** What the account stakes on now. */
  nominated: string[];
  /** What the form has. */
  applied: string[];
  /** What is ticked in the open list. */
  pending: string[];
}

export interface SelectionLimits {
  maximum: number;
  isSingle: boolean;
}

export const noSelection: TargetSelection = { nominated: [], applied: [], pending: [] };

export const splitKeys = (keys: string): string[] => (keys ? keys.split(',') : []);

/** A link may name a target by its address alone, and names change: the address tells. */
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
