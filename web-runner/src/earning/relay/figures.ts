import { MAX_NOMINATIONS } from '@/base/constants';
import { getAvgValidatorEraReward } from '@/earning/rules/stakedReturn';
import { MaxEraRewardPointsEras } from '@/earning/rules/stakingChains';
import type { SocketLink } from '../../substrate/openSocket';
import { askRuntime, readNumber, readStorage } from '../../substrate/readStorage';
import { littleEndian, storageKey, twoxConcat } from '../../substrate/storageKeys';

/** What a staking chain says of itself. Read without its metadata: this is asked at every start. */
export interface StakingFigures {
  era: number;
  totalStake: bigint;
  totalIssuance: bigint;
  /** What recent eras have paid. */
  eraReward: ReturnType<typeof getAvgValidatorEraReward>;
  /** The least that earns; 0 in runtimes without a minimum of their own. */
  leastStake: bigint;
  mostTargets: number;
  nominators: number;
  /** Only where there are nomination pools. */
  pools?: { leastStake: bigint; members: number; totalStake: bigint };
}

const [AMOUNT, COUNT] = [16, 4];
/** As the runtimes write it: the relay chain's staking lives on its asset hub. */
const MOVED = 2;

const MODE = storageKey('StakingAhClient', 'Mode');
export const hasMoved = async (link: SocketLink): Promise<boolean> =>
  (await readStorage(link, [MODE]))[0]?.[0] === MOVED;

export const ACTIVE_ERA = storageKey('Staking', 'ActiveEra');
/** What is read of all stakes can become another with each era, and when the chain moves its staking. */
export const OCCASIONS = [ACTIVE_ERA, MODE];
const eraKey = (item: string, era: number) => storageKey('Staking', item, twoxConcat(littleEndian(BigInt(era), COUNT)));

const firstKeys = [
  ACTIVE_ERA,
  MODE,
  storageKey('Balances', 'TotalIssuance'),
  storageKey('Staking', 'MinNominatorBond'),
  storageKey('Staking', 'MinimumActiveStake'),
  storageKey('Staking', 'CounterForNominators'),
  storageKey('NominationPools', 'LastPoolId'),
  storageKey('NominationPools', 'MinJoinBond'),
  storageKey('NominationPools', 'CounterForPoolMembers'),
  storageKey('NominationPools', 'TotalValueLocked'),
];

const larger = (one: bigint, other: bigint) => (one > other ? one : other);

/** Null where nobody can stake: the chain has no staking, or has moved it elsewhere. */
export async function readFigures(link: SocketLink): Promise<StakingFigures | null> {
  const [activeEra, mode, issuance, bond, active, nominators, pools, ...ofPools] = await readStorage(link, firstKeys);
  if (!activeEra || mode?.[0] === MOVED) return null;
  const era = Number(readNumber(activeEra, COUNT));
  const earlier = Array.from({ length: MaxEraRewardPointsEras }, (_, index) => era - 1 - index).filter(
    (each) => each >= 0,
  );
  const [[totalStake, ...rewards], mostTargets] = await Promise.all([
    readStorage(link, [eraKey('ErasTotalStake', era), ...earlier.map((each) => eraKey('ErasValidatorReward', each))]),
    askRuntime(link, 'StakingApi_nominations_quota', littleEndian(0n, AMOUNT), COUNT).catch(() => 0n), // older runtimes
  ]);
  const [join, members, locked] = ofPools;
  return {
    era,
    totalStake: readNumber(totalStake, AMOUNT),
    totalIssuance: readNumber(issuance, AMOUNT),
    eraReward: getAvgValidatorEraReward(
      rewards.length,
      rewards.map((reward) => (reward ? readNumber(reward, AMOUNT) : '')),
    ),
    leastStake: larger(readNumber(bond, AMOUNT), readNumber(active, AMOUNT)),
    mostTargets: Number(mostTargets) || Number(MAX_NOMINATIONS),
    nominators: Number(readNumber(nominators, COUNT)),
    ...(pools && {
      pools: {
        leastStake: readNumber(join, AMOUNT),
        members: Number(readNumber(members, COUNT)),
        totalStake: readNumber(locked, AMOUNT),
      },
    }),
  };
}
