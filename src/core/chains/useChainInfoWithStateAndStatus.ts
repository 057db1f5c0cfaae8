import { ownValue } from '@/base/ownValue';
import type { ChainInfoWithState, ChainStatusEntry } from '@/chain-registry/types';
import { useAppSelector } from '@/core/store/store';
import { useChainInfoWithState } from './useChainInfoWithState';

export type ChainInfoWithStateAndStatus = ChainInfoWithState & Partial<ChainStatusEntry>;

/** The chains with the user's state and the connection of each; with `filterStatus` only those in operation. */
export default function useChainInfoWithStateAndStatus({ filterStatus = true } = {}): Record<
  string,
  ChainInfoWithStateAndStatus
> {
  const chains = useChainInfoWithState({ filterStatus });
  const chainStatusMap = useAppSelector(({ chainStore }) => chainStore.chainStatusMap);
  return Object.fromEntries(
    Object.entries(chains).map(([slug, chain]) => [slug, { ...chain, ...ownValue(chainStatusMap, slug) }]),
  );
}
