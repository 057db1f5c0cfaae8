import { reformatAddress } from '@/base/addresses/reformatAddress';
import { _getChainSubstrateAddressPrefix } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';
import { isAddressOfChain } from '@/core/chains/addressKind';

/**
 * The account's address as the chain writes it. Empty for a chain of another kind: no form of the address would lead
 * to the account there.
 */
export function getReceiveAddress(address: string | undefined, chain: ChainInfo | undefined): string {
  if (!address || !chain) return address ?? '';
  return isAddressOfChain(address, chain) ? reformatAddress(address, _getChainSubstrateAddressPrefix(chain)) : '';
}
