import { useEffect, useState } from 'react';
import { dismissKeyboard } from '@/platform/keyboard';
import { getHistoryItemKey, hasId, type ShownItem } from './shownItems';

/** In ms: the keyboard has gone by then. */
const OPEN_DELAY = 200;
/** In ms: the list is drawn by then. */
const LINK_DELAY = 300;

interface Wanted {
  chain?: string;
  transactionId?: string;
}

/** The entry whose details are open. It follows the list, and one that the route names opens by itself, once. */
export function useHistoryDetail(items: ShownItem[], currentAddress: string, { chain, transactionId }: Wanted) {
  const [opened, setOpened] = useState<ShownItem | null>(null);
  const [isVisible, setIsVisible] = useState(false);
  const [isLinkFollowed, setIsLinkFollowed] = useState(!chain || !transactionId);

  const close = () => {
    setIsVisible(false);
    setOpened(null);
  };

  const [lastAddress, setLastAddress] = useState(currentAddress);
  if (lastAddress !== currentAddress) {
    setLastAddress(currentAddress);
    close();
  }

  useEffect(() => {
    const item = isLinkFollowed ? undefined : items.find((each) => each.chain === chain && hasId(each, transactionId!));
    if (!item) return undefined;
    const opening = setTimeout(() => {
      setOpened(item);
      setIsVisible(true);
      setIsLinkFollowed(true);
    }, LINK_DELAY);
    return () => clearTimeout(opening);
  }, [items, chain, transactionId, isLinkFollowed]);

  const key = opened && getHistoryItemKey(opened);
  return {
    item: key === null ? null : (items.find((each) => getHistoryItemKey(each) === key) ?? opened),
    isVisible,
    setIsVisible,
    open: (item: ShownItem) => {
      dismissKeyboard();
      setOpened(item);
      setTimeout(() => setIsVisible(true), OPEN_DELAY);
    },
    close,
  };
}
