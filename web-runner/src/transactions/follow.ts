import { ExtrinsicStatus } from '@/base/enums/transaction';
import { within } from '@/base/within';
import type { ChainSide, FamilyName, Sighting } from './family';
import { createOutbox, payerOf, SUBMIT_LIMIT } from './outbox';
import type { OwnTransaction, OwnTransactions } from './ownTransactions';

const { PROCESSING, SUCCESS, FAIL, TIMEOUT, UNKNOWN } = ExtrinsicStatus;

/** A transaction without an end of its own counts as lost after this time. It may still get through. */
const BLOCK_TIMEOUT = 30 * 60_000;
/** No node keeps a transaction for longer. */
const FORGOTTEN_AFTER = 14 * 24 * 60 * 60_000;
/** Its network may have ended, and would be called all the time. */
const ABANDONED_AFTER = 90 * 24 * 60 * 60_000;
/** By then all nodes have heard of what one of them has taken. */
export const NEWS_LIMIT = 10 * 60_000;
/** Nodes drop old blocks and their indexes: what was in a block for so long stays what it became there. */
const SETTLED_AFTER = 24 * 60 * 60_000;
const LOOK_LIMIT = 20_000;
/** Of a block. It is kept with the payment: endless ones, which a node can make up, would leave no room for the next. */
const HASH = /^(0x)?[\da-f]{64}$/i;
/** The next payment waits no longer than this for those before it. */
const HURRY_LIMIT = 3_000;
const MINUTE = 60_000;

export const ageOf = ({ item }: Pick<OwnTransaction, 'item'>): number => Date.now() - (item.time ?? 0);

/** How long a transaction is left alone between two looks: the user watches the new ones. */
export function pauseFor(age: number): number {
  if (age < 2 * MINUTE) return 1_000;
  return age < BLOCK_TIMEOUT ? 15_000 : 5 * MINUTE;
}

/** What a look at the chain says of a transaction. */
export function judge(
  { item, outcome, isRefused }: OwnTransaction,
  sighting: Exclude<Sighting, { status: 'dead' }>,
  age: number,
): Partial<OwnTransaction> {
  if (sighting.status === 'inBlock') {
    const { blockNumber, isFinal, isSuccess, fee } = sighting;
    const blockHash = HASH.test(sighting.blockHash) ? sighting.blockHash : '';
    // Nodes forget what has become of old blocks.
    const isTold = isSuccess === null && item.blockHash === blockHash;
    const status = isTold ? item.status : isSuccess === null ? UNKNOWN : isSuccess ? (outcome ?? SUCCESS) : FAIL;
    const paid = item.fee && fee !== undefined && { fee: { ...item.fee, value: fee.toString() } };
    return {
      item: { ...item, ...paid, status, blockNumber, blockHash },
      isOpen: !isFinal,
      ...(isRefused && { isRefused: false }),
      ...(item.status === TIMEOUT && status !== FAIL && { isUntold: true }),
    };
  }
  const isLost = item.status === TIMEOUT || age >= BLOCK_TIMEOUT;
  // A block that held it may have been taken back.
  const { blockNumber: _number, blockHash: _hash, ...waiting } = item;
  return { item: { ...waiting, status: isLost ? TIMEOUT : PROCESSING }, isOpen: true };
}

/** What takes up numbers and coins, as soon as it is signed. */
export type Rival = Pick<OwnTransaction, 'item' | 'trace'>;

/** Whether only one of the two can ever get into the chain. */
export function areRivals(one: Rival, other: Rival): boolean {
  if (one.item.transactionId === other.item.transactionId || one.item.chain !== other.item.chain) return false;
  const { nonce, coins = [] } = one.trace;
  const isSameNumber = nonce !== undefined && nonce === other.trace.nonce && one.item.address === other.item.address;
  return isSameNumber || coins.some((coin) => other.trace.coins?.includes(coin));
}

/**
 * Follows every unfinished transaction to its end, also those of earlier runs. They are looked up by their hash; only
 * bytes that no node has confirmed are sent once more.
 */
export function createFollower(own: OwnTransactions, open: (chain: string, family: FamilyName) => Promise<ChainSide>) {
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  const searched = new Map<string, number>();
  const outbox = createOutbox();

  /** It can't get into any block any more. With UNKNOWN it may be in one that the nodes have forgotten. */
  async function giveUp({ item, isRefused }: OwnTransaction, status: ExtrinsicStatus = TIMEOUT): Promise<void> {
    const id = item.transactionId;
    outbox.drop(id);
    await (isRefused ? own.remove(id) : own.update(id, { item: { ...item, status }, isOpen: false }));
  }

  /** Writes down what the chain says. Returns whether it is in a block. */
  async function look(id: string): Promise<boolean> {
    const known = own.find(id)!;
    const { item, family, trace, isRefused } = known;
    const side = await open(item.chain, family);
    const sighting = await side.look({ ...trace, birth: searched.get(id) ?? trace.birth });
    const current = own.find(id);
    if (!current) return false;
    if (sighting.status !== 'inBlock' && current.item.blockNumber !== undefined && ageOf(current) >= SETTLED_AFTER) {
      await own.update(id, { isOpen: false });
      return true;
    }
    if (sighting.status === 'nowhere' && sighting.searchedTo !== undefined) searched.set(id, sighting.searchedTo);
    // Not without a look: the page may have been away all the time, and what is waiting can still get through.
    const isOld = ageOf(known) >= (isRefused ? NEWS_LIMIT : FORGOTTEN_AFTER);
    const isForgotten = sighting.status === 'nowhere' && isOld && !(await side.isWaiting(trace));
    if (sighting.status === 'dead' || isForgotten) {
      // Nobody has looked for it in its time, and nodes of EVM chains forget what old blocks hold.
      const isUntraced = family === 'evm' && current.item.status !== TIMEOUT;
      await giveUp(current, isUntraced ? UNKNOWN : TIMEOUT);
      return false;
    }
    const next = judge(current, sighting, ageOf(known));
    if (JSON.stringify({ ...current, ...next }) !== JSON.stringify(current)) await own.update(id, next);
    if (sighting.status !== 'inBlock') return false;
    outbox.arrive(id);
    for (const lost of own.list.get().filter((other) => other.isOpen && areRivals(current, other))) await giveUp(lost);
    return true;
  }

  /** Whether a node knows it, in a block or waiting for one. Throws when nobody answers. */
  async function isKnown(id: string): Promise<boolean> {
    const { item, family, trace } = own.find(id)!;
    const isThere = (await look(id)) || (await (await open(item.chain, family)).isWaiting(trace));
    if (isThere) outbox.arrive(id);
    return isThere;
  }

  /** Looks for it, and sends it again while no node is known to have it. */
  async function goOn(id: string): Promise<void> {
    if (!outbox.isOnTheWay(id)) {
      await look(id);
      return;
    }
    const { item, family } = own.find(id)!;
    const side = await open(item.chain, family);
    const isThere = await isKnown(id).catch(() => undefined);
    const current = own.find(id);
    // The user reads that it has not got through, or soon will, and may send it again.
    if (!current || current.item.status === TIMEOUT || ageOf(current) >= BLOCK_TIMEOUT) outbox.drop(id);
    // It may still be somewhere: who repeats it takes its number or coins, so that only one of the two can count.
    else if (!isThere && (await outbox.sendAgain(id, side, isThere === false)))
      await own.update(id, { item: { ...current.item, status: TIMEOUT } });
  }

  /** From now on its bytes go out until a node has them. They stay on disk only that long. */
  async function entrust({ item, trace }: OwnTransaction, bytes: string): Promise<void> {
    const id = item.transactionId;
    outbox.put(id, payerOf(item), { bytes, trace });
    await outbox.whenSettled(id);
    if (own.find(id)?.bytes) await own.update(id, { bytes: undefined }).catch(() => undefined);
  }

  function plan(pause = pauseFor): void {
    for (const each of own.list.get()) {
      const id = each.item.transactionId;
      if (!each.isOpen || timers.has(id)) continue;
      const planNext = () => {
        timers.delete(id);
        if (!own.find(id)?.isOpen) searched.delete(id);
        plan();
      };
      // An old one whose network does not answer keeps its timer, which has run: the next run of the page looks again.
      // Until then it keeps no equal one waiting.
      const tryAgain = async () => {
        const { item } = own.find(id) ?? each;
        if (ageOf(each) < ABANDONED_AFTER) planNext();
        else if (item.blockNumber === undefined) await own.update(id, { item: { ...item, status: UNKNOWN } });
      };
      const run = () =>
        void within(LOOK_LIMIT, goOn(id))
          .then(planNext, tryAgain)
          .catch(() => undefined);
      timers.set(id, setTimeout(run, pause(ageOf(each))));
    }
  }

  for (const each of own.list.get()) if (each.isOpen && each.bytes) void entrust(each, each.bytes);
  own.list.watch(() => plan());
  plan(() => 0); // the user has come back to see what has become of them

  return {
    outbox,
    entrust,
    /** Looks at once. */
    look: (id: string) => within(LOOK_LIMIT, look(id)),
    isKnown: (id: string) => within(SUBMIT_LIMIT, isKnown(id)),
    /** Sends at once what no node is known to have. */
    async hurry(payer: string): Promise<void> {
      const sent = Promise.allSettled(outbox.listOnTheWay(payer).map(goOn));
      await within(HURRY_LIMIT, sent).catch(() => undefined);
    },
  };
}

export type Follower = ReturnType<typeof createFollower>;
