import { ownValue } from '@/base/ownValue';
import { _getSubstrateGenesisHash } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';
import { useChainInfoMap } from '../walletState';

/** The chain with this slug; without a slug the first one with this Substrate genesis hash. */
export function useChainInfo(slug?: string, genesisHash?: string | null): ChainInfo | null {
  const chains = useChainInfoMap();
  if (slug) return ownValue(chains, slug) ?? null;
  if (!genesisHash) return null;
  return Object.values(chains).find((chain) => _getSubstrateGenesisHash(chain) === genesisHash) ?? null;
}
