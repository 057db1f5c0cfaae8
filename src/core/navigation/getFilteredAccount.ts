import type { WalletAccount } from '@/base/records/accounts';
import { _getSubstrateGenesisHash } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';
import { isAddressOfChain } from '@/core/chains/addressKind';

/** Makes a filter for the accounts that can be used on the chain. */
export const getFilteredAccount =
  (chain: ChainInfo) =>
  ({ address, originGenesisHash }: WalletAccount): boolean =>
    (!originGenesisHash || originGenesisHash === _getSubstrateGenesisHash(chain)) && isAddressOfChain(address, chain);
