/*
 * Selects one chain's info from the store; undefined for an unknown slug.
 */
import { ownValue } from '@/base/ownValue';
import type { ChainInfo } from '@/chain-registry/types';
import { useAppSelector } from '@/core/store/store';

export const useFetchChainInfo = (chainSlug = ''): ChainInfo | undefined =>
  useAppSelector(({ chainStore }) => ownValue(chainStore.chainInfoMap, chainSlug));
