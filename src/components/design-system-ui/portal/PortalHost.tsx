import { useSyncExternalStore, type ReactNode } from 'react';
import { Layer } from './Layer';
import { PortalHostContext } from './PortalHostContext';
import { portalStore } from './portalStore';

/** Draws its children, and the content of their portals in layers above them. */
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
