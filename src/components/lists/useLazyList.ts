import { useEffect, useState } from 'react';

export interface LazyListOptions<Item> {
  itemPerPage?: number;
  /** How long the next page takes to come, in ms. */
  lazyTime?: number;
  onAfterSetLazyList?: (shownItems: Item[]) => void;
  /** There are more items than these: asks for them when the last one is near. */
  onMissing?: () => void;
}

export interface LazyList<Item> {
  isLoading: boolean;
  lazyList: Item[];
  onLoadMore: () => void;
  setPageNumber: (pageNumber: number) => void;
}

/** Shows a long list a page at a time. */
export function useLazyList<Item>(
  items: Item[],
  { itemPerPage = 20, lazyTime = 300, onAfterSetLazyList, onMissing }: LazyListOptions<Item> = {},
): LazyList<Item> {
  const [paging, setPaging] = useState({ pageNumber: 1, isLoading: false });
  const shownCount = itemPerPage * paging.pageNumber;

  useEffect(() => onAfterSetLazyList?.(items.slice(0, shownCount)), [items, shownCount, onAfterSetLazyList]);

  const onLoadMore = () => {
    const isAtEnd = shownCount >= items.length;
    if (paging.isLoading || (isAtEnd && !onMissing)) return;
    if (isAtEnd) onMissing?.();
    const loading = { ...paging, isLoading: true };
    setPaging(loading);
    // A page that was asked for before the list went back to its start is dropped.
    const showNextPage = () =>
      setPaging((current) =>
        current === loading ? { pageNumber: loading.pageNumber + 1, isLoading: false } : current,
      );
    setTimeout(showNextPage, lazyTime);
  };

  return {
    isLoading: paging.isLoading,
    lazyList: items.slice(0, shownCount),
    onLoadMore,
    setPageNumber: (pageNumber) => setPaging({ pageNumber, isLoading: false }),
  };
}
