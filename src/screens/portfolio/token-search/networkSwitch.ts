import { ownValue } from '@/base/ownValue';
import type { ChainInfoWithState } from '@/chain-registry/types';
import { updateChainActiveState } from '@/core/messages/requests';

/** Chain slug → what the user has asked for and the store does not show yet. */
export type PendingNetworkMap = Readonly<Record<string, boolean>>;

let pendingNetworkMap: PendingNetworkMap = {};
const listeners = new Set<() => void>();

function keep(isKept: (slug: string) => boolean): void {
  const entries = Object.entries(pendingNetworkMap);
  const kept = entries.filter(([slug]) => isKept(slug));
  if (kept.length < entries.length) replace(Object.fromEntries(kept));
}

function replace(next: PendingNetworkMap): void {
  pendingNetworkMap = next;
  listeners.forEach((listener) => listener());
}

/** The switches that wait. They outlive the sheet that shows them, as their requests do. */
export const networkSwitch = {
  getPending: (): PendingNetworkMap => pendingNetworkMap,
  subscribe: (listener: () => void): (() => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  /** A refusal gives back this switch alone; after a consent it waits for the store. */
  flip: async ({ slug, active = false }: Pick<ChainInfoWithState, 'slug' | 'active'>): Promise<void> => {
    replace({ ...pendingNetworkMap, [slug]: !active });
    const isDone = await updateChainActiveState(slug, !active).catch(() => false);
    if (!isDone) keep((other) => other !== slug);
  },
  /** Ends the waiting for chains that have come to the wanted state, or are gone. */
  settle: (chains: Record<string, Pick<ChainInfoWithState, 'active'>>): void =>
    keep((slug) => {
      const chain = ownValue(chains, slug);
      return chain !== undefined && (chain.active ?? false) !== pendingNetworkMap[slug];
    }),
};
