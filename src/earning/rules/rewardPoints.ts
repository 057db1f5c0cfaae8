import type { BigNumber } from 'bignumber.js';
import { BN_ZERO } from '@/base/numbers/decimal';

/** Sums the points that each validator has earned; the eras as the chain's codec writes them for people. */
export function getValidatorPointsMap(
  eras: Readonly<Record<string, { individual: Readonly<Record<string, string>> }>>,
): Record<string, BigNumber> {
  const points: Record<string, BigNumber> = {};
  for (const { individual } of Object.values(eras)) {
    for (const [address, text] of Object.entries(individual)) {
      points[address] = (points[address] ?? BN_ZERO).plus(text.replaceAll(',', ''));
    }
  }
  return points;
}

/** The better half, the best first; of equal ones the later. */
export function getTopValidatorByPoints(points: Readonly<Record<string, BigNumber>>): string[] {
  const ranked = Object.entries(points)
    .map(([address, sum], place) => ({ address, sum, place }))
    .sort((one, other) => other.sum.comparedTo(one.sum) || other.place - one.place);
  return ranked.slice(0, Math.ceil(ranked.length / 2)).map(({ address }) => address);
}
