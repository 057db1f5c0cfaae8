import { useEffect, useState, useSyncExternalStore } from 'react';
import { ownValue } from '@/base/ownValue';
import { getBtcNetworkMode, getEthNetworkMode } from '@/core/messages/requests';
import { networkSwitch } from './networkSwitch';
import { processChainMap } from './processChainMap';
import useChainInfoWithStateAndStatus from './useChainInfoWithStateAndStatus';

/** The networks of this build, all chains that are in operation, and the switches that wait for the engine. */
export function useListedNetworks() {
  // Not those of `useNetworkModes`: until the engine has answered, lists of networks show the test networks.
  const [ethMode, setEthMode] = useState('testnet');
  const [btcMode, setBtcMode] = useState('testnet');
  useEffect(() => {
    getEthNetworkMode().then(setEthMode, () => undefined);
    getBtcNetworkMode().then(setBtcMode, () => undefined);
  }, []);

  const chains = useChainInfoWithStateAndStatus();
  const pending = useSyncExternalStore(networkSwitch.subscribe, networkSwitch.getPending);
  useEffect(
    () =>
      networkSwitch.settle((slug) => {
        const chain = ownValue(chains, slug);
        return chain && (chain.active ?? false);
      }),
    [chains],
  );
  return { networks: processChainMap(chains, ethMode, btcMode, pending), chains, pending };
}
