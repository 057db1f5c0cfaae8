import { ownValue } from '@/base/ownValue';
import type { ChainState } from '@/chain-registry/types';
import { useAppSelector } from '@/core/store/store';

/** Whether the user has switched the chain on, and through whom it is reached. */
export const useFetchChainState = (chainSlug: string): ChainState | undefined =>
  useAppSelector(({ chainStore }) => ownValue(chainStore.chainStateMap, chainSlug));
