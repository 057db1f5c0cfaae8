import { useEffect, useState } from 'react';
import { keepEqualParts } from '@/base/keepEqualParts';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { HISTORY_PAGE } from '@/core/messages/requests';
import { followHistory } from './followHistory';
import { filterDuplicateItems } from './shownItems';

/** More than anybody has. */
const ALL = 1_000_000;

/**
 * The history of an account on a chain: the newest entries, and older ones with `loadOlder`, which is absent when there
 * are none. The previous list stays until the new one is there.
 */
export function useHistoryItems(chain: string, address: string, isEvm: boolean, wantsAll: boolean) {
  const [list, setList] = useState<TransactionHistoryItem[]>([]);
  const selection = `${chain} ${address}`;
  const [settled, setSettled] = useState('');
  const [paging, setPaging] = useState({ selection, count: HISTORY_PAGE });
  const count = paging.selection === selection ? paging.count : HISTORY_PAGE;
  const most = wantsAll ? ALL : count;
  useEffect(
    () =>
      followHistory(chain, address, most, {
        // It comes again every few seconds, mostly unchanged.
        onItems: (items) => setList((old) => keepEqualParts(old, items)),
        onSettled: () => setSettled(selection),
      }),
    [chain, address, most, selection],
  );
  return {
    items: isEvm ? filterDuplicateItems(list) : list,
    isLoading: settled !== selection,
    loadOlder: list.length < most ? undefined : () => setPaging({ selection, count: count + HISTORY_PAGE }),
  };
}
