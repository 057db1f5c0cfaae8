import { useState } from 'react';

/** A record of the store, also after it has left the store. */
export function useLastKnown<T>(current: T | undefined): T | undefined {
  const [last, setLast] = useState(current);
  if (current !== undefined && current !== last) setLast(current);
  return current ?? last;
}
