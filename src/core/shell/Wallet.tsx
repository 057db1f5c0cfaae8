import { useEffect } from 'react';
import { syncUpdate } from '@/platform/updates';
import { App } from './App';
import { DataContextProvider } from './DataContextProvider';

/** All that the user sees. */
export function Wallet() {
  useEffect(() => void syncUpdate(), []);

  return (
    <DataContextProvider>
      <App />
    </DataContextProvider>
  );
}
