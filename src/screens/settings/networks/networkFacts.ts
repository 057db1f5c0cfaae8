import { beginsLikeUrl } from '@/base/networks/beginsLikeUrl';
import { _isChainEvmCompatible, _isSubstrateChain } from '@/chain-registry/chains';
import { _generateCustomProviderKey, _isCustomProvider } from '@/chain-registry/keys';
import type { ChainInfo } from '@/chain-registry/types';

/** The kinds of network that a chain is. */
export const getChainTypeText = (chain: ChainInfo): string =>
  [
    _isSubstrateChain(chain) && 'Substrate',
    _isChainEvmCompatible(chain) && 'EVM',
    chain.bitcoinInfo != null && 'Bitcoin',
  ]
    .filter(Boolean)
    .join(', ');

/** Puts a user's address beside a chain's other providers, under a key that none of them has. */
export function parseProviders(address: string, providers: Record<string, string>) {
  let count = Object.keys(providers).filter(_isCustomProvider).length;
  while (Object.hasOwn(providers, _generateCustomProviderKey(count))) count += 1;
  const newProviderKey = _generateCustomProviderKey(count);
  return { newProviderKey, newProviders: { ...providers, [newProviderKey]: address } };
}

/** Pages about a network are named by their address, or not at all. */
export const isPageAddress = (address: string): boolean => address === '' || beginsLikeUrl(address);
