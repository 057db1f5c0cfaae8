import { isEthereumAddress } from '@/base/addresses/codec';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { WalletAccount } from '@/base/records/accounts';
import { _getSubstrateGenesisHash, _isChainEvmCompatible } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';

/** Tells which accounts can be used on the chain. */
export const getFilteredAccount =
  (chain: ChainInfo) =>
  ({ address, originGenesisHash }: WalletAccount): boolean => {
    if (isAccountAll(address)) return false;
    if (originGenesisHash && originGenesisHash !== _getSubstrateGenesisHash(chain)) return false;
    return _isChainEvmCompatible(chain) === isEthereumAddress(address);
  };
