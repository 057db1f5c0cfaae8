import { getDomainFromUrl } from '@/base/links/getDomainFromUrl';
import { getScanExplorerAddressInfoUrl } from '@/base/networks/explorers';
import { _getBlockExplorerFromChain, _isChainEvmCompatible } from '@/chain-registry/chains';
import type { ChainInfo } from '@/chain-registry/types';

const isSubscan = (explorer: string) => /(^|\.)subscan\.io(:\d+)?$/i.test(getDomainFromUrl(explorer));

/** The address on the chain's block explorer. Empty without one, and on chains without an EVM part. */
export function getAddressPageLink(address: string, chain: ChainInfo | undefined): string {
  if (!address || !chain || !_isChainEvmCompatible(chain)) return '';
  const explorer = _getBlockExplorerFromChain(chain);
  const link = explorer
    ? `${explorer}${isSubscan(explorer) ? 'account' : 'address'}/${address}`
    : getScanExplorerAddressInfoUrl(chain.slug, address);
  // Sites can add chains, and so name what is opened here.
  return /^https?:\/\//i.test(link) ? link : '';
}
