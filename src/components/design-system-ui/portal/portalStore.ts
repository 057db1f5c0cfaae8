import type { ReactNode } from 'react';

type Portals = ReadonlyMap<string, ReactNode>;

const NONE: Portals = new Map();
const portalsOfHosts = new Map<string, Portals>();
const listeners = new Set<() => void>();

function replace(hostName: string, change: (portals: Map<string, ReactNode>) => void): void {
  const portals = new Map(portalsOfHosts.get(hostName));
  change(portals);
  portalsOfHosts.set(hostName, portals);
  listeners.forEach((listener) => listener());
}

/** What is drawn in each portal host, in the order in which it came. */
export const portalStore = {
  subscribe: (listener: () => void): (() => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  getPortals: (hostName: string): Portals => portalsOfHosts.get(hostName) ?? NONE,
  set: (hostName: string, id: string, node: ReactNode): void => replace(hostName, (portals) => portals.set(id, node)),
  remove: (hostName: string, id: string): void => replace(hostName, (portals) => portals.delete(id)),
};
