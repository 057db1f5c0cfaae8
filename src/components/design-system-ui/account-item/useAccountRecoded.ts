import { recodeAddress, type Recoded } from '@/core/accounts/recodeAddress';
import { useAccounts } from '../walletState';
import { useChainInfo } from './useChainInfo';

/** An address as its account's own chain writes it, else as the chain with the given genesis hash does. */
export function useAccountRecoded(address: string, genesisHash?: string | null): Recoded {
  const accounts = useAccounts();
  const account = accounts.find((candidate) => candidate.address === address);
  const chain = useChainInfo(undefined, account?.originGenesisHash || genesisHash || account?.genesisHash);
  return recodeAddress(address, accounts, chain);
}
