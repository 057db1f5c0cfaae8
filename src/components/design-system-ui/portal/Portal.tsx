import { useId, useLayoutEffect, type ReactNode } from 'react';
import { portalStore } from './portalStore';

/**
 * Draws its children in the host of that name, above what lies beneath the host. They see the contexts of the host,
 * not those of the place where the portal stands.
 */
export function Portal({ hostName, children }: { hostName: string; children: ReactNode }) {
  const id = useId();
  useLayoutEffect(() => portalStore.set(hostName, id, children), [hostName, id, children]);
  useLayoutEffect(() => () => portalStore.remove(hostName, id), [hostName, id]);
  return null;
}
