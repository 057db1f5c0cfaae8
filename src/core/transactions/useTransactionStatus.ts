import { useEffect, useState } from 'react';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { cancelSubscription, subscribeTransactionHistory } from '@/core/messages/requests';
import { useEnginePage } from '@/core/web-runner/useEnginePage';

/** What is known of one transaction. */
export interface TransactionStatusInfo extends Pick<
  TransactionHistoryItem,
  'extrinsicHash' | 'blockNumber' | 'blockHash'
> {
  /** Empty when no transaction is followed. */
  internalId: string;
  /** Absent until the history has the transaction. */
  status?: TransactionHistoryItem['status'];
  isLoading: boolean;
}

/** Follows a transaction through the history of its sender, by the id that the engine has answered. */
export function useTransactionStatus(internalId = '', chain = '', address = '', enabled = true): TransactionStatusInfo {
  const [info, setInfo] = useState<TransactionStatusInfo>({ internalId, isLoading: true });
  // A status always belongs to the id beside it.
  if (info.internalId !== internalId) setInfo({ internalId, isLoading: true });

  // The engine forgets its subscriptions when its page restarts.
  const enginePage = useEnginePage();
  const canFollow = enabled && !!internalId && !!chain && !!address;
  useEffect(() => {
    if (!canFollow || !enginePage) return undefined;
    let isOver = false;
    const read = (items: TransactionHistoryItem[]) => {
      const entry = items.find((item) => item.transactionId === internalId || item.extrinsicHash === internalId);
      if (!entry || isOver) return;
      const { extrinsicHash, status, blockNumber, blockHash } = entry;
      setInfo({ internalId, extrinsicHash, status, blockNumber, blockHash, isLoading: false });
    };
    const subscription = subscribeTransactionHistory(chain, address, read);
    subscription.then(
      ({ items }) => read(items),
      () => isOver || setInfo((old) => ({ ...old, isLoading: false })),
    );
    return () => {
      isOver = true;
      // Only the first answer contains the id, and it may still come.
      subscription.then(({ id }) => cancelSubscription(id)).catch(() => undefined);
    };
  }, [canFollow, enginePage, internalId, chain, address]);

  return info;
}
