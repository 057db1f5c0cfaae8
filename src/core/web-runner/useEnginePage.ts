import { useContext, useEffect, useState } from 'react';
import { WebRunnerContext } from './WebRunnerContext';

/**
 * Which load of the engine's page is ready, as a number that grows, or 0 while none is. Subscriptions by `sendMessage` end
 * with their page, so effects that make some depend on it. `isReady` alone is not enough: a page that reloads by itself
 * reports that it is ready twice in a row.
 */
export function useEnginePage(): number {
  const { eventEmitter, isReady = true } = useContext(WebRunnerContext);
  const [load, setLoad] = useState(1);
  useEffect(() => {
    const onReload = () => setLoad((before) => before + 1);
    eventEmitter?.on('reloading', onReload);
    return () => void eventEmitter?.off('reloading', onReload);
  }, [eventEmitter]);
  return isReady ? load : 0;
}
