import type { SubscribedHistory, TransactionHistoryItem } from '@/core/messages/records/history';
import { cancelSubscription, subscribeTransactionHistory } from '@/core/messages/requests';

const ASK_EVERY = 5000;
/** The list is on the screen by then. */
const SETTLE_DELAY = 400;

interface HistoryListener {
  onItems: (items: TransactionHistoryItem[]) => void;
  /** The history has come, or can't be fetched. */
  onSettled: () => void;
}

/**
 * Follows the newest entries of one account on one chain, and asks for it again from time to time: the engine forgets
 * its subscriptions when it restarts. Returns the function that ends all this.
 */
export function followHistory(
  chain: string,
  address: string,
  most: number,
  { onItems, onSettled }: HistoryListener,
): () => void {
  const timers = new Set<ReturnType<typeof setTimeout>>();
  let isOver = false;

  const onPush = (items: TransactionHistoryItem[]) => {
    if (isOver) return;
    onItems(items);
    if (timers.size === 0) timers.add(setTimeout(onSettled, SETTLE_DELAY));
  };

  function subscribe(onReply?: (items: TransactionHistoryItem[]) => void): () => void {
    let id: string | undefined;
    let isEnded = false;
    const cancel = () => void (id && cancelSubscription(id).catch(() => undefined));
    const receive = (reply: SubscribedHistory) => {
      id = reply.id;
      if (isEnded) cancel();
      else onReply?.(reply.items);
    };
    subscribeTransactionHistory(chain, address, onPush, most).then(receive, () => isEnded || onSettled());
    return () => {
      isEnded = true;
      cancel();
    };
  }

  const endFirst = subscribe(onItems);
  let endLast = () => {};
  const asking = setInterval(() => {
    endLast();
    endLast = subscribe();
  }, ASK_EVERY);

  return () => {
    isOver = true;
    clearInterval(asking);
    timers.forEach(clearTimeout);
    endFirst();
    endLast();
  };
}
