import { encodeAddress } from '@/base/addresses/codec';
import { YieldPoolType } from '@/base/enums/earning';
import type { NominationPoolInfo, ValidatorInfo, YieldPoolInfo } from '@/core/messages/records/earning';

/** As many as a large chain has. */
const COUNT = 600;

const address = (index: number) =>
  encodeAddress(
    Uint8Array.from({ length: 32 }, (_, place) => ((index + 7) * (place + 3) * 31) % 256),
    2,
  );
const ksm = (amount: number) => `${BigInt(Math.round(amount * 1000)) * 1_000_000_000n}`;

const validators = Array.from({ length: COUNT }, (_, index): ValidatorInfo => {
  const stake = 4000 + ((index * 7919) % 5000);
  return {
    address: address(index),
    chain: 'kusama',
    identity: index % 5 === 4 ? '' : `Validator ${index + 1}`,
    totalStake: ksm(stake + 10),
    ownStake: ksm(10),
    otherStake: ksm(stake),
    minBond: ksm(index % 7),
    nominatorCount: index,
    commission: (index * 13) % 101,
    expectedReturn: 18 - (index % 90) / 10,
    blocked: false,
    isVerified: false,
    isCrowded: false,
    topQuartile: index % 4 === 0,
  };
});

const states = ['Open', 'Open', 'Locked', 'Destroying'] as const;
const pools = Array.from({ length: COUNT }, (_, index): NominationPoolInfo => ({
  id: index + 1,
  name: ['', `Pool of the month ${index + 1}`, 'A pool whose name is much too long for its one line'][index % 3] ?? '',
  address: address(COUNT + index),
  bondedAmount: ksm((index * 7919.321) % 50_000),
  memberCounter: (index * 31) % 400,
  state: states[index % states.length] ?? 'Open',
  isProfitable: index % 4 < 2,
}));

const way = (type: YieldPoolType, maxCandidatePerFarmer: number) =>
  ({
    slug: `KSM_${type}`,
    chain: 'kusama',
    group: 'KSM-Kusama',
    type,
    metadata: { inputAsset: 'kusama-NATIVE-KSM', shortName: 'Kusama', logo: 'kusama' },
    statistic: { maxCandidatePerFarmer },
  }) as unknown as YieldPoolInfo;

const ways = [way(YieldPoolType.NOMINATION_POOL, 1), way(YieldPoolType.NATIVE_STAKING, 5)];
export const [poolWay, validatorWay] = ['KSM_NOMINATION_POOL', 'KSM_NATIVE_STAKING'] as const;
export const sampleWays = Object.fromEntries(ways.map((record) => [record.slug, record]));
export const sampleTargets = { [poolWay]: pools, [validatorWay]: validators };
