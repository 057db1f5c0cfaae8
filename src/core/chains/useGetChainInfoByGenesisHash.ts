/*
 * Finds a chain by its Substrate genesis hash, regardless of letter case, as a plain function and
 * as a hook that feeds it the chains of the store.
 */
import { _getSubstrateGenesisHash } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';
import { useAppSelector } from '@/core/store/store';

/** The whole hash counts. */
export function findChainInfoByGenesisHash(
  chainInfoMap: Record<string, ChainInfo>,
  genesisHash: string | undefined,
): ChainInfo | null {
  const wanted = genesisHash?.toLowerCase();
  // A missing or empty hash finds nothing, before any chain is compared.
  if (!wanted) return null;
  return Object.values(chainInfoMap).find((chain) => _getSubstrateGenesisHash(chain).toLowerCase() === wanted) ?? null;
}

export const useGetChainInfoByGenesisHash = (genesisHash?: string): ChainInfo | null =>
  findChainInfoByGenesisHash(
    useAppSelector(({ chainStore }) => chainStore.chainInfoMap),
    genesisHash,
  );
