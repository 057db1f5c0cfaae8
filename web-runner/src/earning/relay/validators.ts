import { hexToU8a, u8aToHex } from '@polkadot/util';
import { decodeAddress } from '@polkadot/util-crypto';
import { Decimal } from '@/base/numbers/decimal';
import { getTopValidatorByPoints, getValidatorPointsMap } from '@/earning/rules/rewardPoints';
import type { SocketLink } from '../../substrate/openSocket';
import { readScale } from '../../substrate/readScale';
import { readKeys, readStorage } from '../../substrate/readStorage';
import { littleEndian, storageKey, twoxConcat } from '../../substrate/storageKeys';

/** A validator as the chain knows it, by public key. */
export interface Validator {
  key: Uint8Array;
  /** Percent. */
  commission: number;
  blocked: boolean;
  /** Nothing is on one that was not elected for this era. */
  total: bigint;
  own: bigint;
  nominators: number;
  /** More stand behind it than the chain pays. */
  isCrowded: boolean;
  /** It belongs to the better half of those who worked recently. */
  isGood: boolean;
}

const KEY = 32;
const PERCENT = 1e7;
/** Enough to recognise the good ones, without keeping phones busy. */
const JUDGED_ERAS = 4;

const VALIDATORS = storageKey('Staking', 'Validators');
/** There only for accounts that offer to validate. */
export const validatorKey = (address: string): string =>
  storageKey('Staking', 'Validators', twoxConcat(decodeAddress(address)));
const eraBytes = (era: number) => twoxConcat(littleEndian(BigInt(era), 4));

interface Exposure {
  total: bigint;
  own: bigint;
  nominators: number;
}

function readOverview(bytes: Uint8Array): Exposure {
  const overview = readScale(bytes);
  return { total: overview.compact(), own: overview.compact(), nominators: overview.count() };
}

/** Older runtimes list all who stand behind a validator; whoever is left out of the clipped list gets nothing. */
function readExposure(bytes: Uint8Array): Exposure {
  const exposure = readScale(bytes);
  return { total: exposure.compact(), own: exposure.compact(), nominators: Number(exposure.compact()) };
}

function readPoints(bytes: Uint8Array | null): { individual: Record<string, string> } {
  if (!bytes) return { individual: {} };
  const points = readScale(bytes);
  points.count();
  return { individual: Object.fromEntries(points.list(() => [u8aToHex(points.account()), String(points.count())])) };
}

/** Older runtimes can't say so. */
function readPreferences(bytes: Uint8Array): Pick<Validator, 'commission' | 'blocked'> {
  const preferences = readScale(bytes);
  return {
    commission: new Decimal(preferences.compact().toString()).div(PERCENT).toNumber(),
    blocked: preferences.left() > 0 && preferences.number(1) === 1n,
  };
}

/** Those of some validators who still work and take new stakes. */
export async function pickOpenValidators(link: SocketLink, addresses: readonly string[]): Promise<string[]> {
  const offers = await readStorage(link, addresses.map(validatorKey));
  return addresses.filter((_, index) => {
    const offer = offers[index];
    return offer && !readPreferences(offer).blocked;
  });
}

/** All who offer to validate, with their figures of an era. The number of requests does not grow with theirs. */
export async function readValidators(link: SocketLink, era: number): Promise<Validator[]> {
  const slots = await readKeys(link, VALIDATORS);
  const eras = Array.from({ length: JUDGED_ERAS }, (_, index) => era - index).filter((each) => each >= 0);
  const keys = slots.map((slot) => hexToU8a(slot).subarray(-KEY));
  const keysIn = (item: string) => keys.map((key) => storageKey('Staking', item, eraBytes(era), twoxConcat(key)));
  const [preferences, overviews, points] = await Promise.all([
    readStorage(link, slots),
    readStorage(link, keysIn('ErasStakersOverview')),
    readStorage(
      link,
      eras.map((each) => storageKey('Staking', 'ErasRewardPoints', eraBytes(each))),
    ),
  ]);
  const isOlder = !overviews.some(Boolean);
  const [exposures, clipped] = isOlder
    ? await Promise.all([readStorage(link, keysIn('ErasStakers')), readStorage(link, keysIn('ErasStakersClipped'))])
    : [overviews, []];
  const good = new Set(
    getTopValidatorByPoints(getValidatorPointsMap(Object.fromEntries(points.map(readPoints).entries()))),
  );

  return keys.map((key, index): Validator => {
    const found = exposures[index];
    const exposure = found ? (isOlder ? readExposure : readOverview)(found) : { total: 0n, own: 0n, nominators: 0 };
    const paid = clipped[index] ? readExposure(clipped[index]).nominators : exposure.nominators;
    return {
      key,
      ...readPreferences(preferences[index] ?? Uint8Array.of(0)),
      ...exposure,
      isCrowded: paid < exposure.nominators,
      isGood: good.size === 0 || good.has(u8aToHex(key)), // a new chain has judged nobody yet
    };
  });
}
