/*
 * Picks and orders the networks to list from the full chain map. A switch that is still pending
 * counts before the stored state, both for the order and for callers of isSwitchedOn.
 */
import { ownValue } from '@/base/ownValue';
import type { PendingSwitches } from '@/core/switches/createSwitches';
import type { ChainInfoWithStateAndStatus } from './useChainInfoWithStateAndStatus';

/**
 * A pending isOn of false also wins over an active chain, since ?? passes on only null and
 * undefined.
 */
export const isSwitchedOn = ({ slug, active = false }: ChainInfoWithStateAndStatus, pending: PendingSwitches) =>
  ownValue(pending, slug)?.isOn ?? active;

/** The networks of this build that can be reached, those that are (or will soon be) on first. */
export function processChainMap(
  chains: Record<string, ChainInfoWithStateAndStatus>,
  ethMode: string,
  btcMode: string,
  pending: PendingSwitches,
): ChainInfoWithStateAndStatus[] {
  const slugs = [
    'halvernDevelopment',
    ethMode === 'mainnet' ? 'ethereum' : 'sepolia_ethereum',
    btcMode === 'mainnet' ? 'bitcoin' : 'btc_test',
  ];
  const networks = Object.values(chains).filter(
    ({ slug, providers }) => slugs.includes(slug) && Object.keys(providers).length > 0,
  );
  // Sorting is stable, so networks in the same state keep their order; filter has made a new
  // array, so the map stays as it was.
  return networks.sort((a, b) => Number(isSwitchedOn(b, pending)) - Number(isSwitchedOn(a, pending)));
}
