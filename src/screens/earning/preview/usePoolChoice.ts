import { useState } from 'react';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import { useAppSelector } from '@/core/store/store';
import { type AltInputChain, getAltInputChainInfo } from './getAltInputChainInfo';
import { useHandleChainConnection } from './useHandleChainConnection';

interface PoolChoiceOptions {
  /** Goes on with the pool, whose networks are on. */
  start: (pool: YieldPoolInfo) => void;
  /** In ms, after the networks have been switched on. */
  startDelay?: number;
  /** Whether to go on only when the second network is on as well. */
  needsAlternative: boolean;
}

/** What follows from the choice of a pool: its networks are switched on, if the user wants that. */
export function usePoolChoice({ start, startDelay = 0, needsAlternative }: PoolChoiceOptions) {
  const assets = useAppSelector(({ assetRegistry }) => assetRegistry.assetRegistry);
  const [chosenPool, setChosenPool] = useState<YieldPoolInfo>();
  const alternative: AltInputChain | undefined = needsAlternative
    ? getAltInputChainInfo(chosenPool, assets)
    : undefined;
  const { checkChainConnected, turnOnChain, onConnectChain, isLoading, setLoading } = useHandleChainConnection(
    chosenPool?.chain ?? '',
    chosenPool?.metadata.shortName ?? '',
    () => setTimeout(() => chosenPool && start(chosenPool), startDelay),
    alternative,
  );

  const choosePool = (pool: YieldPoolInfo): void => {
    setChosenPool(pool);
    const { chain } = getAltInputChainInfo(pool, assets);
    if (!checkChainConnected(pool.chain)) {
      onConnectChain(pool.chain, chain);
    } else if (chain && !checkChainConnected(chain)) {
      turnOnChain(chain);
      setLoading(true);
    } else {
      start(pool);
    }
  };

  return { choosePool, isLoading };
}
