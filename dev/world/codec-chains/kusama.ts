/*
 * Plays staking and nomination pools on top of plain storage. A rule reads a whole record into
 * bigints, changes it and writes it back, and the money stays in its owner's account, moved
 * between free and reserved. A pool is also a staker: its stash has a ledger and nominates, so
 * `elect` treats it like any other. Eras do not pass by themselves: `kusamaControls.era` pays for
 * the current one and elects the next. `stakers`, shared by all of this, tells which accounts to
 * look at.
 */
import type { u128, u32, Vec } from '@polkadot/types';
import type {
  PalletNominationPoolsBondedPoolInner,
  PalletNominationPoolsBondExtra,
  PalletNominationPoolsPoolMember,
  PalletStakingNominations,
  PalletStakingStakingLedger,
} from '@polkadot/types/lookup';
import type { Codec } from '@polkadot/types/types';
import { bnToU8a, stringToU8a, u8aConcat } from '@polkadot/util';
import { blake2AsU8a, encodeAddress } from '@polkadot/util-crypto';
import { amountOf, commonRules } from './commonRules.ts';
import { CallError, changeAccount, type Context, type Rules } from './runtime.ts';

// Staking and nomination pools in the form of the live network. The rules are ours: no slashes, no commissions, and
// every nominator's whole stake goes to the first of their validators.

const KSM = 1_000_000_000_000n;
const PREFIX = 2;
const UNBONDING = 28; // eras
const FIRST_ERA = 8000;
/**
 * The floor of 0.1 KSM for bonding, for nominating and for joining a pool.
 */
const LEAST = KSM / 10n;
const OWN_STAKE = 10_000n * KSM;
/** What a stake earns in an era of six hours, at 15 % a year. */
const rewardOf = (stake: bigint) => (stake * 15n) / (100n * 1460n);

const { rules: common, addressOf } = commonRules(PREFIX, 333_333_333n);
const validators = Array.from({ length: 600 }, (_, index) => encodeAddress(blake2AsU8a(`validator ${index}`), PREFIX));
/**
 * The address follows from the pool's id alone: 12 bytes of text, a zero, the id in 4 bytes and 15
 * zeros make the 32 bytes of an account.
 */
const stashOf = (pool: number) =>
  encodeAddress(
    u8aConcat(stringToU8a('modlpy/nopls'), [0], bnToU8a(pool, { bitLength: 32 }), new Uint8Array(15)),
    PREFIX,
  );
/**
 * The ids also pick each pool's depositor from `validators`, so they must stay below 600. Only an
 * open pool can be joined.
 */
const pools = [
  { id: 80, name: 'Harbour', state: 'Open' },
  { id: 12, name: 'Lighthouse', state: 'Open' },
  { id: 7, name: 'Closed Shop', state: 'Blocked' },
];

/** A member's reward: their points times what the pool's counter has grown since their last claim, in parts of this. */
const COUNTER_UNIT = 10n ** 18n;
/**
 * The pool's counter stands still. A reward lowers the member's own counter instead, which opens
 * the same gap, and the high start leaves room for that.
 */
const POOL_COUNTER = 1_000_000n * COUNTER_UNIT;

/**
 * `total` is `active` plus all that is unlocking. Every rule that changes one part has to keep
 * this sum.
 */
type Ledger = { total: bigint; active: bigint; unlocking: { value: bigint; era: number }[] };
/**
 * Storage is not searched for stakers, so their addresses are gathered here. Nothing is taken out
 * again, even when a ledger is removed: whoever loops over this set first has to ask storage
 * whether the account still nominates.
 */
const stakers = new Set<string>();

const currentEra = ({ read }: Context) => (read('staking', 'currentEra') as u32).toNumber();

/**
 * Gives plain numbers instead of codec values, so that callers can calculate and spread. An
 * account without a stake is an error here, which spares the rules a check of their own.
 */
function readLedger({ has, read }: Context, stash: string): Ledger {
  if (!has('staking', 'ledger', stash)) throw new CallError('staking', 'NotStash');
  const { total, active, unlocking } = read('staking', 'ledger', stash) as PalletStakingStakingLedger;
  return {
    total: amountOf(total),
    active: amountOf(active),
    unlocking: unlocking.map(({ value, era }) => ({ value: amountOf(value), era: Number(era.toString()) })),
  };
}
/**
 * An empty ledger is not kept: all four entries go, and the account can bond afresh. Otherwise the
 * stash is entered as its own controller.
 */
function writeLedger({ write, remove }: Context, stash: string, ledger: Ledger) {
  if (ledger.total > 0n) {
    write('staking', 'bonded', [stash], stash);
    write('staking', 'ledger', [stash], { stash, ...ledger, legacyClaimedRewards: [] });
    stakers.add(stash);
  } else for (const item of ['bonded', 'ledger', 'nominators', 'payee']) remove('staking', item, stash);
}
/**
 * Moves money within one account, so its sum stays the same. Each stake that comes from a free
 * balance passes through here.
 */
const take = (context: Context, address: string, amount: bigint) =>
  changeAccount(context, address, { free: -amount, reserved: amount });

/**
 * Changes the ledger only. The caller has to bring the same amount into the account's reserved
 * balance.
 */
function addStake(context: Context, stash: string, value: bigint) {
  const ledger = readLedger(context, stash);
  writeLedger(context, stash, { ...ledger, total: ledger.total + value, active: ledger.active + value });
}

const stakingRules: Rules = {
  'staking.bond'(context, value: Codec, payee: Codec) {
    const { origin, has, write, emit } = context;
    const amount = amountOf(value);
    // All checks come before the first change. An account whose whole stake is unlocking still
    // counts as bonded and has to use the other calls.
    if (has('staking', 'bonded', origin)) throw new CallError('staking', 'AlreadyBonded');
    if (amount < LEAST) throw new CallError('staking', 'InsufficientBond');
    take(context, origin, amount);
    writeLedger(context, origin, { total: amount, active: amount, unlocking: [] });
    write('staking', 'payee', [origin], payee);
    emit('staking', 'Bonded', origin, amount);
  },
  'staking.bondExtra'(context, value: Codec) {
    // An account without a stake fails only in `addStake`, after this change, so the error counts
    // on its catcher to undo it.
    take(context, context.origin, amountOf(value));
    addStake(context, context.origin, amountOf(value));
    context.emit('staking', 'Bonded', context.origin, amountOf(value));
  },
  'staking.nominate'(context, targets: Vec<Codec>) {
    const chosen = targets.map(addressOf);
    if (readLedger(context, context.origin).active < LEAST) throw new CallError('staking', 'InsufficientBond');
    if (chosen.length > 24) throw new CallError('staking', 'TooManyTargets');
    // An empty list needs its own test, because `some` finds nothing wrong in it. The line below
    // then tells the two errors apart.
    if (!chosen.length || chosen.some((target) => !context.has('staking', 'validators', target)))
      throw new CallError('staking', chosen.length ? 'BadTarget' : 'EmptyTargets');
    // The era is kept because a nomination earns nothing in the era in which it was made.
    const record = { targets: chosen, submittedIn: currentEra(context), suppressed: false };
    context.write('staking', 'nominators', [context.origin], record);
  },
  'staking.chill': ({ origin, remove }) => remove('staking', 'nominators', origin),
  'staking.unbond'(context, value: Codec) {
    const ledger = readLedger(context, context.origin);
    // Asking for more than is active takes all of it, without an error.
    const amount = amountOf(value) < ledger.active ? amountOf(value) : ledger.active;
    // Who nominates must keep the least stake active. To take out everything, an account has to
    // chill first.
    if (context.has('staking', 'nominators', context.origin) && ledger.active - amount < LEAST)
      throw new CallError('staking', 'InsufficientBond');
    // Each call adds a chunk of its own at the end, so the list stays in the order of unbonding.
    // What is unbonded in era 8000 is ripe in era 8028. The total stays, since the money is still
    // reserved.
    const unlocking = [...ledger.unlocking, { value: amount, era: currentEra(context) + UNBONDING }];
    writeLedger(context, context.origin, { ...ledger, active: ledger.active - amount, unlocking });
    context.emit('staking', 'Unbonded', context.origin, amount);
  },
  'staking.rebond'(context, value: Codec) {
    const ledger = readLedger(context, context.origin);
    if (ledger.unlocking.length === 0) throw new CallError('staking', 'NoUnlockChunk');
    let rest = amountOf(value);
    // The newest chunk goes back first, as it would have had the longest wait. With chunks of 5
    // and 3, a rebond of 4 takes the whole 3 and 1 of the 5, and leaves one chunk of 4.
    const unlocking = ledger.unlocking.toReversed().map((chunk) => {
      const back = rest < chunk.value ? rest : chunk.value;
      rest -= back;
      return { ...chunk, value: chunk.value - back };
    });
    // Only what was found in the chunks counts: asking for 10 where 8 are unlocking brings back 8.
    const amount = amountOf(value) - rest;
    // Turned round again, so that the oldest chunk is first as before, and without the emptied
    // ones.
    const left = unlocking.toReversed().filter((chunk) => chunk.value > 0n);
    writeLedger(context, context.origin, { ...ledger, active: ledger.active + amount, unlocking: left });
    context.emit('staking', 'Bonded', context.origin, amount);
  },
  'staking.withdrawUnbonded'(context) {
    const ledger = readLedger(context, context.origin);
    const isRipe = ({ era }: { era: number }) => era <= currentEra(context);
    const amount = ledger.unlocking.filter(isRipe).reduce((sum, { value }) => sum + value, 0n);
    if (amount === 0n) return; // as the real chain: no error, nothing done
    changeAccount(context, context.origin, { free: amount, reserved: -amount });
    const unlocking = ledger.unlocking.filter((chunk) => !isRipe(chunk));
    // If nothing else is staked the total is now zero, and `writeLedger` removes the stake
    // altogether.
    writeLedger(context, context.origin, { ...ledger, total: ledger.total - amount, unlocking });
    context.emit('staking', 'Withdrawn', context.origin, amount);
  },
};

/**
 * A member's part in a pool. `points` is what still earns, one point for each unit of money.
 * `counter` is where the last claim left off.
 */
interface Member {
  poolId: number;
  points: bigint;
  counter: bigint;
  /** Points by the eras in which they can be withdrawn. */
  unbonding: Map<number, bigint>;
}
function readMember({ has, read }: Context, address: string): Member {
  if (!has('nominationPools', 'poolMembers', address)) throw new CallError('nominationPools', 'PoolMemberNotFound');
  const member = read('nominationPools', 'poolMembers', address) as PalletNominationPoolsPoolMember;
  return {
    poolId: member.poolId.toNumber(),
    points: amountOf(member.points),
    counter: amountOf(member.lastRecordedRewardCounter),
    unbonding: new Map([...member.unbondingEras].map(([era, points]) => [Number(era.toString()), amountOf(points)])),
  };
}
function writeMember({ write, remove }: Context, address: string, { poolId, points, counter, unbonding }: Member) {
  const record = { poolId, points, lastRecordedRewardCounter: counter, unbondingEras: unbonding };
  // A member without points stays as long as something is unbonding, or it could not be withdrawn.
  // Once the record is gone, the account can join a pool again.
  if (points > 0n || unbonding.size > 0) write('nominationPools', 'poolMembers', [address], record);
  else remove('nominationPools', 'poolMembers', address);
}
/**
 * With 1000 points and a counter half a COUNTER_UNIT below the pool's, 500 units are due.
 * Fractions of a unit are dropped.
 */
const pendingOf = ({ points, counter }: Member) => (points * (POOL_COUNTER - counter)) / COUNTER_UNIT;

/**
 * A pool's points are kept twice, in its own record and in its stash's ledger, and this changes
 * both by the same signed amount. Taking points out lowers the ledger's total at once: what is
 * unbonding is noted with the member, not in the pool's ledger.
 */
function changePool(context: Context, id: number, points: bigint, members = 0) {
  const pool = context.read('nominationPools', 'bondedPools', id) as PalletNominationPoolsBondedPoolInner;
  const { state, commission, roles } = pool;
  const changed = { points: amountOf(pool.points) + points, memberCounter: pool.memberCounter.toNumber() + members };
  context.write('nominationPools', 'bondedPools', [id], { state, commission, roles, ...changed });
  const ledger = readLedger(context, stashOf(id));
  writeLedger(context, stashOf(id), { ...ledger, total: ledger.total + points, active: ledger.active + points });
}

/** Pays out a member's reward, and returns its amount. */
function claim(context: Context, address: string): bigint {
  // The reward depends on the points of now, so a claim must come before any change to them.
  // Otherwise new points would be paid for growth from before they were there. The money is added
  // to the member without being taken from another account.
  const member = readMember(context, address);
  const amount = pendingOf(member);
  writeMember(context, address, { ...member, counter: POOL_COUNTER });
  if (amount === 0n) return 0n;
  changeAccount(context, address, { free: amount });
  context.emit('nominationPools', 'PaidOut', address, member.poolId, amount);
  return amount;
}

const poolRules: Rules = {
  'nominationPools.join'(context, value: Codec, id: u32) {
    const { origin, has, read, emit } = context;
    const [amount, poolId] = [amountOf(value), id.toNumber()];
    if (!has('nominationPools', 'bondedPools', poolId)) throw new CallError('nominationPools', 'PoolNotFound');
    const pool = read('nominationPools', 'bondedPools', poolId) as PalletNominationPoolsBondedPoolInner;
    if (!pool.state.isOpen) throw new CallError('nominationPools', 'NotOpen');
    if (has('nominationPools', 'poolMembers', origin))
      throw new CallError('nominationPools', 'AccountBelongsToOtherPool');
    if (amount < LEAST) throw new CallError('nominationPools', 'MinimumBondNotMet');
    take(context, origin, amount);
    // Starting at the pool's counter means that a new member has nothing to claim yet.
    writeMember(context, origin, { poolId, points: amount, counter: POOL_COUNTER, unbonding: new Map() });
    changePool(context, poolId, amount, 1);
    emit('nominationPools', 'Bonded', origin, poolId, amount, true);
  },
  'nominationPools.bondExtra'(context, extra: PalletNominationPoolsBondExtra) {
    // The claim puts the reward into the free balance first, from where `take` can then reserve it
    // as new stake.
    const claimed = claim(context, context.origin);
    const amount = extra.isFreeBalance ? amountOf(extra.asFreeBalance) : claimed;
    // Read after the claim: a record from before it would bring back the old counter, and the same
    // reward could be claimed twice.
    const member = readMember(context, context.origin);
    take(context, context.origin, amount);
    writeMember(context, context.origin, { ...member, points: member.points + amount });
    changePool(context, member.poolId, amount);
    context.emit('nominationPools', 'Bonded', context.origin, member.poolId, amount, false);
  },
  'nominationPools.claimPayout': (context) => void claim(context, context.origin),
  'nominationPools.unbond'(context, account: Codec, value: Codec) {
    const address = addressOf(account);
    claim(context, address);
    const member = readMember(context, address);
    const points = amountOf(value);
    if (points > member.points) throw new CallError('nominationPools', 'MinimumBondNotMet');
    const era = currentEra(context) + UNBONDING;
    // Unlike a staker's chunks, points unbonded in the same era are added up in one entry. After 3
    // and then 4 in era 8000, the entry for 8028 holds 7.
    const unbonding = new Map(member.unbonding).set(era, (member.unbonding.get(era) ?? 0n) + points);
    writeMember(context, address, { ...member, points: member.points - points, unbonding });
    changePool(context, member.poolId, -points);
    context.emit('nominationPools', 'Unbonded', address, member.poolId, points, points, era);
  },
  'nominationPools.withdrawUnbonded'(context, account: Codec) {
    const address = addressOf(account);
    const member = readMember(context, address);
    const ripe = [...member.unbonding].filter(([era]) => era <= currentEra(context));
    const amount = ripe.reduce((sum, [, points]) => sum + points, 0n);
    // Here an early withdrawal is an error, while `staking.withdrawUnbonded` lets it pass.
    if (amount === 0n) throw new CallError('nominationPools', 'CannotWithdrawAny');
    const unbonding = new Map([...member.unbonding].filter(([era]) => era > currentEra(context)));
    writeMember(context, address, { ...member, unbonding });
    // The stake was reserved in the member's own account when it went in, so it is freed there and
    // the pool's account is not touched.
    changeAccount(context, address, { free: amount, reserved: -amount });
    context.emit('nominationPools', 'Withdrawn', address, member.poolId, amount, amount);
  },
};

export const kusamaRules: Rules = { ...common, ...stakingRules, ...poolRules };

/** Gives every nominator's stake to the first of their validators, from this era on. */
function elect(context: Context, era: number) {
  const { has, read, write } = context;
  // Collects the nominators of each validator first, so that the loop over the validators below
  // can write complete records.
  const behind = new Map<string, { who: string; value: bigint }[]>();
  for (const who of stakers) {
    // Passes over accounts that have chilled or withdrawn, whose addresses are still in the set.
    if (!has('staking', 'nominators', who)) continue;
    const [target] = (read('staking', 'nominators', who) as PalletStakingNominations).targets;
    const value = readLedger(context, who).active;
    if (target && value > 0n) behind.set(addressOf(target), [...(behind.get(addressOf(target)) ?? []), { who, value }]);
  }
  let sum = 0n;
  for (const [index, validator] of validators.entries()) {
    const others = behind.get(validator) ?? [];
    const pageTotal = others.reduce((total, { value }) => total + value, 0n);
    // Own stakes rise by 1 KSM from one validator to the next, so no two are alike. Number 16 has
    // 10,016 KSM of its own.
    const own = OWN_STAKE + BigInt(index) * KSM;
    // All nominators fit on one page, and without any there is no page. The overview and the paged
    // entry must agree on this.
    const pageCount = others.length > 0 ? 1 : 0;
    write('staking', 'erasStakersOverview', [era, validator], {
      total: own + pageTotal,
      own,
      nominatorCount: others.length,
      pageCount,
    });
    // Commissions are in billionths, so they run from 0 % to 9 % and start over after ten
    // validators.
    write('staking', 'erasValidatorPrefs', [era, validator], { commission: (index % 10) * 10_000_000, blocked: false });
    if (pageCount) write('staking', 'erasStakersPaged', [era, validator, 0], { pageTotal, others });
    sum += own + pageTotal;
  }
  write('staking', 'erasTotalStake', [era], sum);
  // From here on `currentEra` gives the new era, so whatever concerns the old one has to be done
  // before.
  write('staking', 'currentEra', [], era);
  write('staking', 'activeEra', [], { index: era, start: Date.now() });
  // Six sessions to an era: era 8000 begins with session 48000.
  write('staking', 'erasStartSessionIndex', [era], era * 6);
  write('session', 'currentIndex', [], era * 6);
}

/** What an era has earned. */
function reward({ read, write }: Context, era: number) {
  // Needs the total stake that `elect` wrote for the same era. A stake of 1,460 KSM earns 0.15 KSM
  // in it.
  write('staking', 'erasValidatorReward', [era], rewardOf(amountOf(read('staking', 'erasTotalStake', era) as u128)));
  // Between 1000 and 1600 points each, in a pattern of seven. The total is summed from them so
  // that the shares add up.
  const individual = new Map(validators.map((validator, index) => [validator, 1000 + (index % 7) * 100]));
  const total = [...individual.values()].reduce((sum, points) => sum + points, 0);
  write('staking', 'erasRewardPoints', [era], { total, individual });
}

export function kusamaGenesis(context: Context) {
  const { write } = context;
  for (const [index, validator] of validators.entries())
    write('staking', 'validators', [validator], { commission: (index % 10) * 10_000_000, blocked: index % 50 === 49 });
  write('session', 'validators', [], validators);
  for (const [item, value] of [
    ['validatorCount', 600],
    ['counterForValidators', 600],
    ['counterForNominators', pools.length],
    ['minNominatorBond', LEAST],
    ['minimumActiveStake', LEAST],
  ] as const)
    write('staking', item, [], value);
  write('balances', 'totalIssuance', [], 12_000_000n * KSM);
  write('nominationPools', 'minJoinBond', [], LEAST);
  write('nominationPools', 'lastPoolId', [], 80);
  write('nominationPools', 'counterForBondedPools', [], pools.length);
  for (const [index, { id, name, state }] of pools.entries()) {
    const stash = stashOf(id);
    const depositor = validators[id]!;
    const points = BigInt(5 + index) * 1000n * KSM;
    // This also enters the stash into `stakers`, without which the elections below would miss the
    // pool. No payee is written, and so `era` pays pools nothing.
    writeLedger(context, stash, { total: points, active: points, unlocking: [] });
    // Sixteen validators for each pool, none of them shared: the first pool takes 0 to 15, the
    // second 16 to 31.
    const targets = validators.slice(index * 16, index * 16 + 16);
    write('staking', 'nominators', [stash], { targets, submittedIn: FIRST_ERA - 10, suppressed: false });
    const roles = { depositor, root: depositor, nominator: depositor, bouncer: depositor };
    write('nominationPools', 'bondedPools', [id], { commission: {}, memberCounter: 20 + index, points, roles, state });
    write('nominationPools', 'rewardPools', [id], { lastRecordedRewardCounter: POOL_COUNTER });
    write('nominationPools', 'metadata', [id], name);
    write('nominationPools', 'reversePoolIdLookup', [stash], id);
  }
  // Elects eras 7996 to 8000, so that there is a past to look at. The last has no reward yet, as
  // it is still running, and being elected last it becomes the current one.
  for (let era = FIRST_ERA - 4; era <= FIRST_ERA; era += 1) {
    elect(context, era);
    if (era < FIRST_ERA) reward(context, era);
  }
}

/** What journeys can make happen. */
export const kusamaControls = {
  // The order matters: the ending era is paid by its own total, then the stakers' rewards join
  // their stakes, and only then the next era is elected with these larger stakes.
  era(context: Context) {
    const era = currentEra(context);
    reward(context, era);
    for (const who of stakers) {
      if (!context.has('staking', 'nominators', who) || !context.has('staking', 'payee', who)) continue;
      const { submittedIn } = context.read('staking', 'nominators', who) as PalletStakingNominations;
      // A nomination made in era 8000 first counts in the election for 8001, so its first reward
      // comes when 8001 ends.
      if (submittedIn.toNumber() >= era) continue;
      const amount = rewardOf(readLedger(context, who).active);
      // The reward is new money that goes straight to the reserved balance, and the next line adds
      // it to the ledger, so it earns from the next era on.
      changeAccount(context, who, { reserved: amount });
      addStake(context, who, amount);
      context.emit('staking', 'Rewarded', who, 'Staked', amount);
    }
    elect(context, era + 1);
  },
  /** What an account has taken out of its stake or pool can be withdrawn from now on. */
  ripen(context: Context, { address: who }: { address: string }) {
    // Era 0 lies behind every current era, so the chunks are ripe without any era having to pass.
    if (context.has('staking', 'ledger', who)) {
      const ledger = readLedger(context, who);
      writeLedger(context, who, { ...ledger, unlocking: ledger.unlocking.map(({ value }) => ({ value, era: 0 })) });
    }
    if (!context.has('nominationPools', 'poolMembers', who)) return;
    const member = readMember(context, who);
    // All entries become one: 3 for era 8028 and 4 for era 8030 turn into 7 for era 0. A sum of
    // zero leaves no entry at all.
    const sum = [...member.unbonding.values()].reduce((total, points) => total + points, 0n);
    writeMember(context, who, { ...member, unbonding: new Map(sum ? [[0, sum]] : []) });
  },
  /** A pool has earned something for one of its members. */
  reward(context: Context, { address, amount }: { address: string; amount: string }) {
    const member = readMember(context, address);
    // Rounded up, because `pendingOf` rounds down. For an amount of 1 and 3 points, the growth is
    // 333333333333333334 and exactly 1 is due; rounded down, it would be 0. The member must have
    // points, as a division by zero throws.
    const growth = (BigInt(amount) * COUNTER_UNIT + member.points - 1n) / member.points;
    writeMember(context, address, { ...member, counter: member.counter - growth });
  },
};

/** Answers of the runtime's own interfaces, which take and give bare bytes. */
export function kusamaCalls(open: (storage: Map<string, Uint8Array>) => Context) {
  // Numbers leave as bytes of a fixed width, the lowest first, as the codec expects them.
  const number = (value: bigint | number, bitLength: number) => bnToU8a(value, { bitLength });
  // Skips the 4 bytes of the pool's id and returns the 16 bytes of the amount unchanged, which
  // serves both directions.
  const same = (_: Map<string, Uint8Array>, parameters: Uint8Array) => parameters.slice(4, 20); // a point is a unit
  return {
    NominationPoolsApi_pending_rewards(storage: Map<string, Uint8Array>, account: Uint8Array) {
      const context = open(storage);
      const address = encodeAddress(account, PREFIX);
      // An account outside of any pool has nothing pending. Without this test `readMember` would
      // throw.
      const isMember = context.has('nominationPools', 'poolMembers', address);
      return number(isMember ? pendingOf(readMember(context, address)) : 0n, 128);
    },
    NominationPoolsApi_points_to_balance: same,
    NominationPoolsApi_balance_to_points: same,
    // Has to match the limit in `staking.nominate`, as clients may ask here how many targets they
    // can choose.
    StakingApi_nominations_quota: () => number(24, 32),
    StakingApi_eras_stakers_page_count: () => number(1, 32),
  };
}
