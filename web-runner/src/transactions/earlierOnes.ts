import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { ExtrinsicStatus } from '@/base/enums/transaction';
import { FinalError } from '../confirmations/queue';
import { ageOf, areRivals, type Follower, NEWS_LIMIT, type Rival } from './follow';
import type { OwnTransaction, OwnTransactions } from './ownTransactions';
import { problem } from './problems';

const { QUEUED, SUBMITTING, PROCESSING, TIMEOUT, FAIL } = ExtrinsicStatus;
const waitingStatuses: readonly string[] = [QUEUED, SUBMITTING, PROCESSING];
const fruitlessStatuses: readonly string[] = [TIMEOUT, FAIL];

const isInBlock = ({ item }: OwnTransaction) => item.blockNumber !== undefined;
const isWaiting = (each: OwnTransaction) => waitingStatuses.includes(each.item.status) && !isInBlock(each);
/** It got into no block in time, and still may. */
const isLate = ({ item, isOpen }: OwnTransaction) => isOpen && item.status === TIMEOUT;

/** In ms. What has just come into a block can be found by then. */
const FOUND_AFTER = 60_000;
/** In ms. Nobody repeats a failed payment later: an equal one is another one by then. */
const REPEATED_WITHIN = 24 * 60 * 60_000;

/** Keeps an equal transaction from paying a second time. */
export function createEarlierOnes(own: OwnTransactions, follower: Follower) {
  /** When a repeat first found the number or coins of a late one used, by the late one's id. */
  const usedSince = new Map<string, number>();

  /** Nodes count a transaction some time before they can find it. */
  function mayHaveArrived(late: OwnTransaction): boolean {
    const id = late.item.transactionId;
    if (!usedSince.has(id)) usedSince.set(id, Date.now());
    return ageOf(late) < NEWS_LIMIT || Date.now() - usedSince.get(id)! < FOUND_AFTER;
  }

  /**
   * Looks for earlier ones that were late. Returns those that still are: the next one takes their place. Throws when
   * nothing may do that, or not `repeat`, which is signed already.
   */
  async function checkLate(earlier: readonly OwnTransaction[], repeat?: Rival): Promise<OwnTransaction[]> {
    const ids = new Set(earlier.map(({ item }) => item.transactionId));
    const current = () => own.list.get().filter(({ item }) => ids.has(item.transactionId));
    const unsettled = current().filter(({ isOpen }) => isOpen);
    await Promise.all(unsettled.map(({ item }) => follower.look(item.transactionId)));
    const arrived = current().filter(({ item }) => !fruitlessStatuses.includes(item.status));
    if (arrived.length > 0) {
      // Who has read this may want another one.
      for (const { item } of arrived) await own.update(item.transactionId, { isUntold: false });
      throw new FinalError('The earlier transaction went through after all');
    }
    const late = current().filter(isLate);
    // Another payment may have their number or coins by now: it must not be pushed out, and they may still beat it.
    const isTaken = own.list.get().some((other) => isWaiting(other) && late.some((one) => areRivals(one, other)));
    // The repeat has found their number or coins used. Those whose place nobody else has may have got through.
    const others = [...own.list.get().filter(isInBlock), ...(repeat ? [repeat] : [])];
    const lost = late.filter((one) => !others.some((other) => areRivals(one, other)));
    const unclear = repeat ? lost.filter(mayHaveArrived) : [];
    if (isTaken || unclear.length > 0) throw problem(BasicTxErrorType.DUPLICATE_TRANSACTION);
    return late;
  }

  /**
   * Equal ones that got into no block in time. Throws when nothing may take their place, and, unless the same may be
   * wanted more than once, while one may still get through in its time.
   */
  async function findReplaced(marks: readonly string[], isOnce: boolean): Promise<OwnTransaction[]> {
    const equal = own.list.get().filter((each) => each.marks.some((mark) => marks.includes(mark)));
    if (isOnce && equal.some(isWaiting)) throw problem(BasicTxErrorType.DUPLICATE_TRANSACTION);
    return checkLate(equal.filter((each) => isLate(each) || (each.isUntold && ageOf(each) < REPEATED_WITHIN)));
  }

  return { checkLate, findReplaced };
}
