import { useSyncExternalStore, type ReactNode } from 'react';
import { Layer } from './Layer';
import { PortalHostContext } from './PortalHostContext';
import { portalStore } from './portalStore';

/** Its children, and in layers above them what their portals hold. */
export function PortalHost({ name, children }: { name: string; children?: ReactNode }) {
  const portals = useSyncExternalStore(portalStore.subscribe, () => portalStore.getPortals(name));
  return (
    <PortalHostContext value={name}>
      <Layer isCovered={portals.size > 0}>{children}</Layer>
      {Array.from(portals, ([id, node], place) => (
        <Layer key={id} isCovered={place < portals.size - 1}>
          {node}
        </Layer>
      ))}
    </PortalHostContext>
  );
}
