import { useEffect, useState } from 'react';
import { keepEqualParts } from '@/base/keepEqualParts';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { followHistory } from './followHistory';
import { filterDuplicateItems } from './shownItems';

/** The history of an account on a chain. The list of before stays until the new one is there. */
export function useHistoryItems(chain: string, address: string, isEvm: boolean) {
  const [items, setItems] = useState<TransactionHistoryItem[]>([]);
  const selection = `${chain} ${address}`;
  const [settled, setSettled] = useState('');
  useEffect(
    () =>
      followHistory(chain, address, {
        // It comes anew every few seconds, mostly the same.
        onItems: (list) => setItems((old) => keepEqualParts(old, isEvm ? filterDuplicateItems(list) : list)),
        onSettled: () => setSettled(selection),
      }),
    [chain, address, isEvm, selection],
  );
  return { items, isLoading: settled !== selection };
}
