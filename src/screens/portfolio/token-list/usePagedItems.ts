import { useState } from 'react';
import { useAppSelector } from '@/core/store/store';

const PAGE_SIZE = 15;

/** The first items of a list, and more with each call of `showMore`. Another account starts at the first page. */
export function usePagedItems<Item>(items: Item[]): { shownItems: Item[]; showMore: () => void } {
  const address = useAppSelector(({ accountState }) => accountState.currentAccount?.address);
  const [shown, setShown] = useState({ address, page: 1 });
  const page = shown.address === address ? shown.page : 1;
  return {
    shownItems: items.slice(0, page * PAGE_SIZE),
    showMore: () => {
      if (page <= Math.ceil(items.length / PAGE_SIZE)) setShown({ address, page: page + 1 });
    },
  };
}
