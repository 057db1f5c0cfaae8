import { useEffect } from 'react';
import { stopSiteServer } from '@/core/web-runner/host';
import { syncUpdate } from '@/platform/updates';
import { App } from './App';
import { DataContextProvider } from './DataContextProvider';

/** All that the user sees. */
export function Wallet() {
  useEffect(() => void syncUpdate(stopSiteServer), []);

  return (
    <DataContextProvider>
      <App />
    </DataContextProvider>
  );
}
