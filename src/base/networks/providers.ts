/*
 * Resolves the endpoint a network uses and reconciles the user's own endpoints with a newer
 * predefined record. A provider key starting with "custom" points into the user's map, other keys
 * into the predefined one. Merging compares endpoints by their address, not their key, because the
 * user's keys are renumbered on the way.
 */
import { ownValue } from '@/base/ownValue';
import type { NetworkRecord } from './NetworkRecord';

/** The endpoint in use. */
export function getCurrentProvider(network: NetworkRecord | undefined): string | null {
  if (!network?.currentProvider) return null;
  const { currentProvider, customProviders, providers } = network;
  // A "custom" key on a network without a user map falls back to the predefined providers.
  const known = currentProvider.startsWith('custom') && customProviders ? customProviders : providers;
  return ownValue(known, currentProvider) ?? null;
}

export const getNftProvider = ({ nftProvider, providers }: NetworkRecord): string =>
  (nftProvider && ownValue(providers, nftProvider)) || '';

export interface MergedProviders {
  currentProviderMethod: '' | 'http' | 'ws';
  /** Where the endpoint in use is now found; empty when nowhere. */
  parsedProviderKey: string;
  parsedCustomProviders: Record<string, string>;
}

/** Drops the user's endpoints that the predefined network has by now, and counts the others from "custom_0". */
export function mergeNetworkProviders(network: NetworkRecord, predefined: NetworkRecord): MergedProviders {
  const { customProviders } = network;
  if (!customProviders) return { currentProviderMethod: '', parsedProviderKey: '', parsedCustomProviders: {} };

  // Only the user's map is searched, so a predefined endpoint in use leaves this empty.
  const current = ownValue(customProviders, network.currentProvider ?? '') ?? '';
  const known = Object.entries(predefined.providers ?? {});
  const knownEndpoints = known.map(([, endpoint]) => endpoint);
  const own = Object.values(customProviders).filter((endpoint) => !knownEndpoints.includes(endpoint));
  const parsedCustomProviders = Object.fromEntries(own.map((endpoint, index) => [`custom_${index}`, endpoint]));
  // Keys may have changed, so the endpoint in use is found again by its address; among equal
  // addresses the last entry wins.
  const homes = [...known, ...Object.entries(parsedCustomProviders)].filter(([, endpoint]) => endpoint === current);

  return {
    currentProviderMethod: current.startsWith('http') ? 'http' : 'ws',
    parsedProviderKey: homes.at(-1)?.[0] ?? '',
    parsedCustomProviders,
  };
}
