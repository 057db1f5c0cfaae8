import { useEffect, useEffectEvent, useRef } from 'react';

/** Scrolls a list back whenever its items are sorted by something else. */
export function useBackToTop(sortedBy: unknown, scrollToTop: () => void): void {
  const lastSortedBy = useRef(sortedBy);
  const goBack = useEffectEvent(scrollToTop);
  useEffect(() => {
    if (lastSortedBy.current === sortedBy) return;
    lastSortedBy.current = sortedBy;
    goBack();
  }, [sortedBy]);
}
