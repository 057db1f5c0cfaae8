import { isEthereumAddress } from '@/base/addresses/codec';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import { _isChainEvmCompatible } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';

/** Keys of one kind own nothing on the chains of another: what is sent across is lost. */
export type AddressKind = 'BITCOIN' | 'ETHEREUM' | 'SUBSTRATE';

const BITCOIN_CHAINS = ['bitcoin', 'btc_test'];

/** Null for "ALL" and an absent address. */
export function getAddressKind(address: string | null | undefined): AddressKind | null {
  if (!address || isAccountAll(address)) return null;
  if (isEthereumAddress(address)) return 'ETHEREUM';
  return isBitcoinAddress(address) ? 'BITCOIN' : 'SUBSTRATE';
}

/** A Substrate chain with an EVM part has EVM addresses. */
export function getChainKind(chain: ChainInfo): AddressKind {
  if (BITCOIN_CHAINS.includes(chain.slug)) return 'BITCOIN';
  return _isChainEvmCompatible(chain) ? 'ETHEREUM' : 'SUBSTRATE';
}

/** Whether the owner of the address also owns what the chain holds under it. */
export const isAddressOfChain = (address: string | null | undefined, chain: ChainInfo | undefined): boolean =>
  chain !== undefined && getAddressKind(address) === getChainKind(chain);
