import type { ChainInfoWithState } from '@/chain-registry/types';
import { useAppSelector } from '@/core/store/store';
import { getChainInfoWithState } from './getChainInfoWithState';

/** The chains with the user's state of each; with `filterStatus` only those in operation. */
export function useChainInfoWithState({ filterStatus = true } = {}): Record<string, ChainInfoWithState> {
  const { chainInfoMap, chainStateMap } = useAppSelector(({ chainStore }) => chainStore);
  return getChainInfoWithState(chainInfoMap, chainStateMap, filterStatus);
}
