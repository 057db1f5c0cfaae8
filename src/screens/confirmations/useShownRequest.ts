import { useState } from 'react';

export interface Shown {
  id?: string;
  index: number;
}

/**
 * A request stays in view, by its id, whatever other requests join the queue. When it has left the queue, the one
 * behind it takes its place, or the last one.
 */
export function followQueue({ id, index }: Shown, ids: readonly string[]): Shown {
  const newIndex = id === undefined ? -1 : ids.indexOf(id);
  if (newIndex >= 0) return { id, index: newIndex };
  const nextIndex = Math.max(0, Math.min(index, ids.length - 1));
  return { id: ids[nextIndex], index: nextIndex };
}

/** Which request of the queue the user sees. */
export function useShownRequest(ids: readonly string[]) {
  const [lastShown, setShown] = useState<Shown>({ index: 0 });
  const shown = followQueue(lastShown, ids);
  if (shown.id !== lastShown.id || shown.index !== lastShown.index) setShown(shown);

  const move = (step: 1 | -1) => () => {
    const id = ids[shown.index + step];
    if (id !== undefined) setShown({ id, index: shown.index + step });
  };
  return { index: shown.index, showPrevious: move(-1), showNext: move(1) };
}
