import { type ReactNode, useContext, useEffect } from 'react';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { allFeeds } from '@/core/feeds/allFeeds';
import { DataContext } from '@/core/feeds/DataContext';
import { persistor, store } from '@/core/store/store';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';

/** Gives the app its store, and the store its feeds. The children come once the stored data are back. */
export function DataContextProvider({ children }: { children: ReactNode }) {
  const { isReady } = useContext(WebRunnerContext);
  const { addHandler } = useContext(DataContext);

  useEffect(() => {
    // After a reload the engine gets the same subscriptions again from the message client: known feeds are ignored here.
    if (isReady) allFeeds.forEach(addHandler);
  }, [isReady, addHandler]);

  return (
    <Provider store={store}>
      <PersistGate persistor={persistor}>{children}</PersistGate>
    </Provider>
  );
}
