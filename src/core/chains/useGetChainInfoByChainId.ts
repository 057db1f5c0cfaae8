import { findChainInfoByChainId } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';
import { useAppSelector } from '@/core/store/store';

/** The chain with this EVM chain id. */
export const useGetChainInfoByChainId = (chainId?: number): ChainInfo | null =>
  findChainInfoByChainId(
    useAppSelector(({ chainStore }) => chainStore.chainInfoMap),
    chainId,
  );
