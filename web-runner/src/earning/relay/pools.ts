/*
 * Reads nomination pools from raw storage and runtime calls, both for one account's membership and
 * for the list of all pools. Keys are built from a pool's id or an address, and the bytes found
 * there are decoded by a reader that moves forward, so fields must be read in the order in which
 * the chain stores them. `readMembership` joins a member's points with the pool's unbonding funds;
 * `readPools` fetches in batches whose results are matched by index. Only the latter needs the API
 * with its metadata.
 */
import type { ApiPromise } from '@polkadot/api';
import { hexToU8a, stringToU8a, u8aConcat, u8aToHex, u8aToString } from '@polkadot/util';
import { decodeAddress } from '@polkadot/util-crypto';
import type { NominationPoolInfo } from '@/core/messages/records/earning';
import { getPoolStashKey } from '@/earning/rules/parsePoolStashAddress';
import type { SocketLink } from '../../substrate/openSocket';
import { readScale } from '../../substrate/readScale';
import { askRuntime, readKeys, readNumber, readStorage } from '../../substrate/readStorage';
import { blake2Concat, littleEndian, storageKey, twoxConcat } from '../../substrate/storageKeys';
import { type Chunk, readActive } from './ledger';
import { findElected } from './shares';

/** An account's part in a nomination pool. */
export interface Membership {
  poolId: number;
  /**
   * A share in the pool, not a sum of tokens; `active` is what these points are worth.
   */
  points: bigint;
  active: bigint;
  unlocking: readonly Chunk[];
}

const AMOUNT = 16;
const idBytes = (id: number) => littleEndian(BigInt(id), 4);
const poolKey = (item: string, id: number) => storageKey('NominationPools', item, twoxConcat(idBytes(id)));

export const memberKey = (address: string): string =>
  storageKey('NominationPools', 'PoolMembers', twoxConcat(decodeAddress(address)));

/** What a number of a pool's points is worth, and the other way round. */
export const toAmount = (link: SocketLink, poolId: number, points: bigint): Promise<bigint> =>
  askRuntime(
    link,
    'NominationPoolsApi_points_to_balance',
    u8aConcat(idBytes(poolId), littleEndian(points, AMOUNT)),
    AMOUNT,
  );
/**
 * The arguments are joined without separators: 4 bytes of id, then 16 of amount. Their order and
 * widths must stay.
 */
export const toPoints = (link: SocketLink, poolId: number, amount: bigint): Promise<bigint> =>
  askRuntime(
    link,
    'NominationPoolsApi_balance_to_points',
    u8aConcat(idBytes(poolId), littleEndian(amount, AMOUNT)),
    AMOUNT,
  );

export const readReward = (link: SocketLink, address: string): Promise<bigint> =>
  askRuntime(link, 'NominationPoolsApi_pending_rewards', decodeAddress(address), AMOUNT);

interface Fund {
  points: bigint;
  amount: bigint;
}

/** What a pool has taken out of its stake for its members: by era, and all that is older. */
async function readFunds(link: SocketLink, poolId: number): Promise<(era: number) => Fund | undefined> {
  const [value] = await readStorage(link, [poolKey('SubPoolsStorage', poolId)]);
  // Without a record the caller finds no fund and counts points one to one.
  if (!value) return () => undefined;
  const record = readScale(value);
  // Properties are evaluated in written order, so swapping them would swap the two values.
  const readFund = (): Fund => ({ points: record.number(AMOUNT), amount: record.number(AMOUNT) });
  const older = readFund();
  const byEra = new Map(record.list(() => [record.count(), readFund()]));
  // An era without a fund of its own falls under the merged older one.
  return (era) => byEra.get(era) ?? older;
}

/** Null for an account in no pool. */
export async function readMembership(link: SocketLink, address: string): Promise<Membership | null> {
  const [value] = await readStorage(link, [memberKey(address)]);
  if (!value) return null;
  const record = readScale(value);
  const poolId = record.count();
  const points = record.number(AMOUNT);
  // Skipping these 16 bytes puts the reader at the start of the list; without it the list's length
  // would be read from the wrong place.
  record.take(AMOUNT); // how far the rewards were paid
  const unbonding = record.list((): [era: number, points: bigint] => [record.count(), record.number(AMOUNT)]);
  // The runtime is not asked about zero points, and the funds are read only if something is
  // unbonding.
  const [active, fundOf] = await Promise.all([
    points === 0n ? 0n : toAmount(link, poolId, points),
    unbonding.length > 0 ? readFunds(link, poolId) : () => undefined,
  ]);
  const unlocking = unbonding.map(([era, taken]): Chunk => {
    const fund = fundOf(era);
    // A share of 50 points in a fund of 200 points holding 180 is 50 * 180 / 200 = 45. Multiplying
    // first matters, as bigint division drops the fraction: 50 / 200 would be 0. A missing or
    // empty fund gives the points themselves and avoids dividing by zero.
    return { era, amount: fund?.points ? (taken * fund.amount) / fund.points : taken };
  });
  return { poolId, points, active, unlocking };
}

function readName(value: Uint8Array | null | undefined): string {
  if (!value) return '';
  const record = readScale(value);
  // The name is stored as a compact length followed by that many bytes.
  return u8aToString(record.take(Number(record.compact())));
}

export async function readPoolName(link: SocketLink, poolId: number): Promise<string> {
  const [value] = await readStorage(link, [poolKey('Metadata', poolId)]);
  return readName(value);
}

/** The account that stakes for a pool. */
export const stashOf = (poolId: number): Uint8Array => getPoolStashKey(0, poolId, stringToU8a('py/nopls'));

/**
 * The position in this list is the number the chain stores, so the order must not change.
 */
const states: readonly NominationPoolInfo['state'][] = ['Open', 'Locked', 'Destroying'];

/** Null for a pool that does not exist. */
export async function readPoolState(link: SocketLink, poolId: number): Promise<NominationPoolInfo['state'] | null> {
  const [pool] = await readStorage(link, [poolKey('BondedPools', poolId)]);
  // The state is the record's last byte, so nothing before it has to be decoded. A number not in
  // the list counts as being destroyed.
  return pool ? (states[pool.at(-1)!] ?? 'Destroying') : null;
}

/** All pools, with what they earn in an era. */
export async function readPools(link: SocketLink, api: ApiPromise, era: number): Promise<NominationPoolInfo[]> {
  const slots = await readKeys(link, storageKey('NominationPools', 'BondedPools'));
  // The hashed part of a key is followed by the plain id, so its last four bytes give the id back.
  const ids = slots.map((slot) => Number(readNumber(hexToU8a(slot).subarray(-4), 4)));
  const stashes = ids.map(stashOf);
  // The two maps hash their keys differently; with the wrong hash the lookup finds nothing.
  const ofStashes = (item: string, hash: typeof twoxConcat) =>
    readStorage(
      link,
      stashes.map((stash) => storageKey('Staking', item, hash(stash))),
    );
  const [pools, names, ledgers, nominations] = await Promise.all([
    readStorage(link, slots),
    readStorage(
      link,
      ids.map((id) => poolKey('Metadata', id)),
    ),
    ofStashes('Ledger', blake2Concat),
    ofStashes('Nominators', twoxConcat),
  ]);
  const chosen = nominations.map((record) => {
    // A pool that nominates nobody keeps an empty list, so the indexes still match `ids`.
    if (!record) return [];
    const nominator = readScale(record);
    // Hex strings compare by content, which the sets below rely on; byte arrays would compare by
    // identity.
    return nominator.list(() => u8aToHex(nominator.account()));
  });
  // Pools often share validators, so each is asked about once, in a single lookup for all pools.
  const elected = await findElected(link, era, [...new Set(chosen.flat())]);
  return ids.map((id, index): NominationPoolInfo => {
    const { memberCounter, state } = api.createType('PalletNominationPoolsBondedPoolInner', pools[index]);
    return {
      id,
      name: readName(names[index]),
      address: api.createType('AccountId32', stashes[index]).toString(),
      bondedAmount: readActive(ledgers[index]).toString(),
      memberCounter: memberCounter.toNumber(),
      state: states[state.index] ?? 'Destroying',
      isProfitable: chosen[index]!.some((target) => elected.has(target)),
    };
  });
}
