/*
 * Narrows the known chains to one development network plus one Ethereum and one Bitcoin network
 * chosen by mode, then sorts them by the state the user wants.
 */
import { ownValue } from '@/base/ownValue';
import type { ChainInfoWithStateAndStatus } from '@/core/chains/useChainInfoWithStateAndStatus';
import type { PendingNetworkMap } from './networkSwitch';

/**
 * A pending false also wins over a stored true, because ?? passes over only null and undefined.
 */
export const isSwitchedOn = ({ slug, active = false }: ChainInfoWithStateAndStatus, pending: PendingNetworkMap) =>
  ownValue(pending, slug) ?? active;

/** The networks of this build that can be reached, those that are (or will soon be) on first. */
export function processChainMap(
  chains: Record<string, ChainInfoWithStateAndStatus>,
  ethMode: string,
  btcMode: string,
  pending: PendingNetworkMap,
): ChainInfoWithStateAndStatus[] {
  // Each mode is compared with 'mainnet' alone; any other value selects the test network.
  const slugs = [
    'halvernDevelopment',
    ethMode === 'mainnet' ? 'ethereum' : 'sepolia_ethereum',
    btcMode === 'mainnet' ? 'bitcoin' : 'btc_test',
  ];
  const networks = Object.values(chains).filter(
    ({ slug, providers }) => slugs.includes(slug) && Object.keys(providers).length > 0,
  );
  // The booleans count as 1 and 0, so b minus a puts the switched-on first. Ties keep the map's
  // order, and filter has already made a new array, so the sort leaves chains as it was.
  return networks.sort((a, b) => Number(isSwitchedOn(b, pending)) - Number(isSwitchedOn(a, pending)));
}
