import { BasicTxErrorType } from '@/base/enums/errorTypes';
import { ExtrinsicStatus } from '@/base/enums/transaction';
import { FinalError } from '../confirmations/queue';
import { areRivals, type Follower } from './follow';
import type { OwnTransaction, OwnTransactions } from './ownTransactions';
import { problem } from './problems';

const { QUEUED, SUBMITTING, PROCESSING, TIMEOUT } = ExtrinsicStatus;
const waitingStatuses: readonly string[] = [QUEUED, SUBMITTING, PROCESSING];

const isWaiting = ({ item: { status, blockNumber } }: OwnTransaction) =>
  waitingStatuses.includes(status) && blockNumber === undefined;

/** Keeps an equal transaction from paying a second time. */
export function createEarlierOnes(own: OwnTransactions, follower: Follower) {
  /** Looks for transactions that got into no block in time, and throws when nothing may take their place. */
  async function checkLate(late: readonly OwnTransaction[]): Promise<OwnTransaction[]> {
    const ids = new Set(late.map(({ item }) => item.transactionId));
    const current = () => own.list.get().filter(({ item }) => ids.has(item.transactionId));
    const unsettled = current().filter(({ isOpen }) => isOpen);
    await Promise.all(unsettled.map(({ item }) => follower.look(item.transactionId)));
    if (current().some(({ item }) => item.status !== TIMEOUT))
      throw new FinalError('The earlier transaction went through after all');
    const open = current().filter(({ isOpen }) => isOpen);
    // Another payment may have their number or coins by now: it must not be pushed out, and they may still beat it.
    const isTaken = own.list.get().some((other) => isWaiting(other) && open.some((one) => areRivals(one, other)));
    if (isTaken) throw problem(BasicTxErrorType.DUPLICATE_TRANSACTION);
    return open;
  }

  /**
   * Equal ones that got into no block in time. Throws when nothing may take their place, and, unless the same may be
   * wanted more than once, while one may still get through in its time.
   */
  async function findReplaced(marks: readonly string[], isOnce: boolean): Promise<OwnTransaction[]> {
    const equal = own.list.get().filter((each) => each.isOpen && each.marks.some((mark) => marks.includes(mark)));
    if (isOnce && equal.some(isWaiting)) throw problem(BasicTxErrorType.DUPLICATE_TRANSACTION);
    return checkLate(equal.filter(({ item }) => item.status === TIMEOUT));
  }

  return { checkLate, findReplaced };
}
