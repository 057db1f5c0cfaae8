import { u8aToHex } from '@polkadot/util';
import { EarningStatus, UnstakingStatus } from '@/base/enums/earning';
import type { NominationInfo, UnstakingInfo, YieldPositionInfo } from '@/core/messages/records/earning';
import { getEraHours } from '@/earning/rules/getEraHours';
import type { SocketLink } from '../../substrate/openSocket';
import { readStorage } from '../../substrate/readStorage';
import { hasMoved } from './figures';
import { type Chunk, type Eras, type Ledger, readEras, readLedger } from './ledger';
import { readMembership, readPoolName, stashOf } from './pools';
import { readShares } from './shares';

/** What the chain alone knows of a position. */
export type RelayStake = Pick<
  YieldPositionInfo,
  'status' | 'totalStake' | 'activeStake' | 'unstakeBalance' | 'isBondedBefore' | 'nominations' | 'unstakings'
>;

export const noStake: RelayStake = {
  status: EarningStatus.NOT_STAKING,
  totalStake: '0',
  activeStake: '0',
  unstakeBalance: '0',
  isBondedBefore: false,
  nominations: [],
  unstakings: [],
};

const { EARNING_REWARD, NOT_EARNING, WAITING } = EarningStatus;

/** A request counts as ready one era later than the chain would pay it: eras don't end at the same moment for everybody. */
export function toUnstaking(chain: string, { amount, era }: Chunk, currentEra: number): UnstakingInfo {
  const eras = era - currentEra;
  return {
    chain,
    status: eras < 0 ? UnstakingStatus.CLAIMABLE : UnstakingStatus.UNLOCKING,
    claimable: amount.toString(),
    waitingTime: eras * getEraHours(chain),
  };
}

const sumOf = (chunks: readonly Chunk[]): bigint => chunks.reduce((sum, { amount }) => sum + amount, 0n);

/** All that the chain pays out at the next withdrawal, as one request; undefined when that is nothing. */
export function readyOf(chain: string, unlocking: readonly Chunk[], { current }: Eras): UnstakingInfo | undefined {
  const ready = sumOf(unlocking.filter(({ era }) => era <= current));
  return ready > 0n ? { chain, status: UnstakingStatus.CLAIMABLE, claimable: ready.toString() } : undefined;
}

function makeStake(
  chain: string,
  active: bigint,
  chunks: readonly Chunk[],
  nominations: NominationInfo[],
  { current }: Eras,
): RelayStake {
  const unstaked = sumOf(chunks);
  const isAny = (status: EarningStatus) => nominations.some((each) => each.status === status);
  // The chain puts the whole stake on those targets that were elected: one that pays is enough.
  const earning = isAny(EARNING_REWARD) ? EARNING_REWARD : isAny(WAITING) ? WAITING : NOT_EARNING;
  return {
    status: active === 0n ? NOT_EARNING : earning,
    totalStake: (active + unstaked).toString(),
    activeStake: active.toString(),
    unstakeBalance: unstaked.toString(),
    isBondedBefore: active + unstaked > 0n,
    nominations,
    unstakings: chunks.map((chunk) => toUnstaking(chain, chunk, current)),
  };
}

/**
 * Whether the chain has held an election that knew of a nomination. The one for the next era may have begun before: then
 * another era goes by.
 */
function wasJudged({ submittedIn }: Ledger, { active }: Eras, isPaid: boolean): boolean {
  return active > submittedIn + (isPaid ? 0 : 1);
}

/** All nominated validators are listed, also those that got none of the stake: staking more must not drop them. */
export async function readNativeStake(
  link: SocketLink,
  chain: string,
  address: string,
  toTarget: (key: Uint8Array) => Pick<NominationInfo, 'validatorAddress' | 'validatorIdentity'>,
): Promise<RelayStake> {
  const [ledger, eras] = await Promise.all([readLedger(link, address), readEras(link)]);
  if (!ledger) return noStake;
  const { active, unlocking, targets } = ledger;
  // The stake may have grown since the election.
  const shares = targets.length > 0 ? await readShares(link, eras.active, address, targets, (active * 9n) / 10n) : [];
  const isJudged = wasJudged(
    ledger,
    eras,
    shares.some((share) => share > 0n),
  );
  const nominations = targets.map((target, index): NominationInfo => {
    const share = shares[index] ?? 0n;
    return {
      chain,
      status: share > 0n ? EARNING_REWARD : isJudged ? NOT_EARNING : WAITING,
      ...toTarget(target),
      activeStake: share.toString(),
      validatorMinStake: '0',
      hasUnstaking: false,
    };
  });
  return makeStake(chain, active, unlocking, nominations, eras);
}

/** A member earns with the pool, from the first day on. */
export async function readPoolStake(link: SocketLink, chain: string, address: string): Promise<RelayStake> {
  const [member, eras] = await Promise.all([readMembership(link, address), readEras(link)]);
  if (!member) return noStake;
  const { poolId, active, unlocking } = member;
  const stash = u8aToHex(stashOf(poolId));
  const readStatus = async (): Promise<EarningStatus> => {
    if (active === 0n) return NOT_EARNING; // on the way out
    const ledger = await readLedger(link, stash);
    const shares = ledger?.targets.length ? await readShares(link, eras.active, stash, ledger.targets, 1n) : [];
    if (shares.some((share) => share > 0n)) return EARNING_REWARD;
    return ledger && !wasJudged(ledger, eras, false) ? WAITING : NOT_EARNING;
  };
  const [status, name] = await Promise.all([readStatus(), readPoolName(link, poolId)]);
  const pool: NominationInfo = {
    chain,
    status,
    validatorAddress: String(poolId),
    validatorIdentity: name,
    activeStake: active.toString(),
    validatorMinStake: '0',
    hasUnstaking: unlocking.length > 0,
  };
  return makeStake(chain, active, unlocking, [pool], eras);
}

/**
 * The stakes of some accounts. Most have none: one request shows which. A chain that has moved its staking reports
 * nothing about anybody: it must not look as if the stakes were gone.
 */
export async function readStakes(
  link: SocketLink,
  addresses: readonly string[],
  keyOf: (address: string) => string,
  read: (address: string) => Promise<RelayStake>,
): Promise<Map<string, RelayStake>> {
  const [found, isElsewhere] = await Promise.all([readStorage(link, addresses.map(keyOf)), hasMoved(link)]);
  if (isElsewhere) return new Map();
  const stakes = await Promise.all(addresses.map(async (address, index) => (found[index] ? read(address) : noStake)));
  return new Map(addresses.map((address, index) => [address, stakes[index]!]));
}
