import { useEffect, useState } from 'react';
import { getBtcNetworkMode, getEthNetworkMode } from '@/core/messages/requests';

/** "mainnet" stands for the main chain, any other text for its test chain. */
export interface NetworkModes {
  eth: string;
  btc: string;
}

/** The engine's modes, asked for once per screen. */
export function useNetworkModes(untilKnown: 'mainnet' | 'testnet' = 'mainnet'): NetworkModes {
  const [eth, setEth] = useState<string>(untilKnown);
  const [btc, setBtc] = useState<string>(untilKnown);
  useEffect(() => {
    getEthNetworkMode().then(setEth, () => undefined);
    getBtcNetworkMode().then(setBtc, () => undefined);
  }, []);
  return { eth, btc };
}
