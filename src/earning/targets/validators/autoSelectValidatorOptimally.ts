import { shuffleArray } from '@/base/lists';
import type { ValidatorInfo } from '@/core/messages/records/earning';

const isGood = ({ commission, blocked, identity, topQuartile }: ValidatorInfo): boolean =>
  commission !== 100 && !blocked && !!identity && topQuartile === true;

/** Picks this many good targets at random. Those already chosen need not be good, but may be left out, too. */
export function autoSelectValidatorOptimally<Target extends ValidatorInfo>(
  targets: readonly Target[],
  count = 1,
  chosenAddresses = '',
): Target[] {
  const chosen = chosenAddresses.split(',');
  return shuffleArray([...targets])
    .filter((target) => chosen.includes(target.address) || isGood(target))
    .slice(0, count);
}
