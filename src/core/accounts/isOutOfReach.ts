import { isEthereumAddress } from '@/base/addresses/codec';
import type { WalletAccount } from '@/base/records/accounts';
import { _getSubstrateGenesisHash } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';

/** A hardware account only answers for the chains that it was connected for; all EVM chains are one to it. */
export function isOutOfReach(account: WalletAccount | null, chain: ChainInfo): boolean {
  if (!account?.isHardware || isEthereumAddress(account.address)) return false;
  return !account.availableGenesisHashes?.includes(_getSubstrateGenesisHash(chain));
}
