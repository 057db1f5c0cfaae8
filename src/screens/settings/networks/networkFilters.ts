/*
 * Provides the filters and the name search of the network list. The values in listNetworkFilters
 * have to be keys of matchers, because filterNetworks looks them up there.
 */
import { _isChainEvmCompatible, _isSubstrateChain } from '@/chain-registry/chains';
import { _isCustomChain } from '@/chain-registry/keys';
import type { ChainInfoWithStateAndStatus } from '@/core/chains/useChainInfoWithStateAndStatus';
import { i18n } from '@/i18n/i18n';

type Network = ChainInfoWithStateAndStatus;

/**
 * A network whose active is undefined counts as disabled. A key that is missing here matches no
 * network.
 */
const matchers = new Map<string, (network: Network) => boolean>([
  ['evm', _isChainEvmCompatible],
  ['custom', ({ slug }) => _isCustomChain(slug)],
  ['enabled', ({ active }) => active === true],
  ['disabled', ({ active }) => !active],
  ['substrate', _isSubstrateChain],
]);

export const listNetworkFilters = () => [
  { label: i18n.filterOptions.evmChains, value: 'evm' },
  { label: i18n.filterOptions.customChains, value: 'custom' },
  { label: i18n.filterOptions.enabledChains, value: 'enabled' },
  { label: i18n.filterOptions.disabledChains, value: 'disabled' },
];

/** Those that match any of the chosen filters. */
export const filterNetworks = (networks: Network[], filters: string[]): Network[] =>
  filters.length === 0 ? networks : networks.filter((network) => filters.some((key) => matchers.get(key)?.(network)));

/**
 * Ignores case on both sides; an empty search text keeps the whole list.
 */
export const searchNetworks = (networks: Network[], searchText: string): Network[] =>
  networks.filter(({ name }) => name.toLowerCase().includes(searchText.toLowerCase()));
