/*
 * Watches the causes around `useLazyList` and sets its page number back to one.
 */
import { useState } from 'react';
import { useLazyList, type LazyList, type LazyListOptions } from './useLazyList';

/** Pages that start again whenever one of the given values changes. */
export function useRestartingLazyList<Item>(
  items: Item[],
  restartCauses: readonly unknown[],
  options?: LazyListOptions<Item>,
): LazyList<Item> {
  const lazyList = useLazyList(items, options);
  const [lastCauses, setLastCauses] = useState(restartCauses);
  if (restartCauses.some((cause, index) => cause !== lastCauses[index])) {
    // Without this the next pass would find the same change, and rendering would never settle.
    setLastCauses(restartCauses);
    lazyList.setPageNumber(1);
  }
  return lazyList;
}
