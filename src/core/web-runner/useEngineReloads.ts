import { useContext, useEffect, useState } from 'react';
import { WebRunnerContext } from './WebRunnerContext';

/**
 * Grows whenever the engine's page has been loaded again. Subscriptions by `sendMessage` end with the old page, and
 * `isReady` may not show it: a page that reloads by itself reports that it is ready twice in a row.
 */
export function useEngineReloads(): number {
  const { eventEmitter } = useContext(WebRunnerContext);
  const [count, setCount] = useState(0);
  useEffect(() => {
    const onReload = () => setCount((before) => before + 1);
    eventEmitter?.on('reloading', onReload);
    return () => void eventEmitter?.off('reloading', onReload);
  }, [eventEmitter]);
  return count;
}
