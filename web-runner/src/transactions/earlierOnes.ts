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

/** Keeps an equal transaction from paying a second time. */
export function createEarlierOnes(own: OwnTransactions, follower: Follower) {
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
      for (const { item } of arrived) await own.update(item.transactionId, { isNews: false });
      throw new FinalError('The earlier transaction went through after all');
    }
    const late = current().filter(isLate);
    const isRival = (other: Rival) => late.some((one) => areRivals(one, other));
    // Another payment may have their number or coins by now: it must not be pushed out, and they may still beat it.
    const isTaken = own.list.get().some((other) => isWaiting(other) && isRival(other));
    // The repeat has found their number or coins used. Unless one of the others has them, they may have got through
    // themselves: nodes count a transaction some time before they can find it.
    const isSecond = repeat && ![repeat, ...own.list.get().filter(isInBlock)].some(isRival);
    if (isTaken || (isSecond && late.some((one) => ageOf(one) < NEWS_LIMIT)))
      throw problem(BasicTxErrorType.DUPLICATE_TRANSACTION);
    return late;
  }

  /**
   * Equal ones that got into no block in time. Throws when nothing may take their place, and, unless the same may be
   * wanted more than once, while one may still get through in its time.
   */
  async function findReplaced(marks: readonly string[], isOnce: boolean): Promise<OwnTransaction[]> {
    const equal = own.list.get().filter((each) => each.marks.some((mark) => marks.includes(mark)));
    if (isOnce && equal.some(isWaiting)) throw problem(BasicTxErrorType.DUPLICATE_TRANSACTION);
    return checkLate(equal.filter((each) => isLate(each) || each.isNews));
  }

  return { checkLate, findReplaced };
}
