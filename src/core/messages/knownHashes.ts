import { NETWORK_STATUS } from '@/base/enums/chain';

export interface NetworkJson {
  chain: string;
  genesisHash?: string;
  icon?: string;
  ss58Format: number;
  groups: string[];
  isEthereum?: boolean;
  paraId?: number;
  active: boolean;
  apiStatus?: NETWORK_STATUS;
}

export interface KnownHash extends NetworkJson {
  networkKey: string;
  icon: string;
  isEthereum: boolean;
  isAvailable: boolean;
  apiStatus: NETWORK_STATUS;
}

/** The networks of a map that are switched on, in the map's order. */
export const _getKnownHashes = (networkMap: Record<string, NetworkJson>): KnownHash[] =>
  Object.entries(networkMap)
    .filter(([, { active }]) => active)
    .map(([networkKey, network]) => ({
      ...network,
      networkKey,
      icon: network.isEthereum ? 'ethereum' : network.icon || 'polkadot',
      isEthereum: Boolean(network.isEthereum),
      isAvailable: Boolean(network.genesisHash) && network.genesisHash?.toLowerCase() !== 'unknown',
      apiStatus: network.apiStatus ?? NETWORK_STATUS.DISCONNECTED,
    }));

export const knownHashes = _getKnownHashes({});
