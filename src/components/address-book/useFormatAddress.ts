import { reformatAddress } from '@/base/addresses/reformatAddress';
import { findNetworkJsonByGenesisHash } from '@/chain-registry/chains';
import { useChainInfoMap } from '@/components/design-system-ui/walletState';

/** Returns a function that writes an entry's address: as its own chain writes it, else with the prefix. */
export function useFormatAddress(addressPrefix?: number) {
  const chains = useChainInfoMap();
  return ({ address, originGenesisHash }: { address: string; originGenesisHash?: string | null }): string => {
    const originChain = findNetworkJsonByGenesisHash(chains, originGenesisHash);
    return reformatAddress(address, originChain?.substrateInfo?.addressPrefix ?? addressPrefix);
  };
}
