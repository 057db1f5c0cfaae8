import { useEffect, useState } from 'react';
import { getBtcNetworkMode, getEthNetworkMode } from '@/core/messages/requests';

/** "mainnet" stands for the main chain, any other text for its test chain. */
export interface NetworkModes {
  eth: string;
  btc: string;
}

/** The engine's modes, asked for once per screen; "mainnet" until they are known. */
export function useNetworkModes(): NetworkModes {
  const [eth, setEth] = useState('mainnet');
  const [btc, setBtc] = useState('mainnet');
  useEffect(() => {
    getEthNetworkMode().then(setEth, () => undefined);
    getBtcNetworkMode().then(setBtc, () => undefined);
  }, []);
  return { eth, btc };
}
