import { configureStore } from '@reduxjs/toolkit';
import { setupListeners } from '@reduxjs/toolkit/query/react';
import { useDispatch, useSelector } from 'react-redux';
import { FLUSH, PAUSE, PERSIST, persistReducer, persistStore, PURGE, REGISTER, REHYDRATE } from 'redux-persist';
import { isDevMode } from '@/base/settings';
import { rootRecord } from './persistence';
import { browserDAPPs, tokenConfig } from './queries';
import { rootReducer } from './rootReducer';
import { updateIsDeepLinkConnect } from './slices/settings';

/** Thousands of records: walking through them at every action would take longer than the action. */
const largeSlices = ['assetRegistry', 'balance', 'chainInfoMap', 'chainStore', 'earning', 'logoMaps', 'price'];

// Made apart from `configureStore`, which would lose the type of the state.
const reducer = persistReducer<ReturnType<typeof rootReducer>>(rootRecord, rootReducer);

export const store = configureStore({
  reducer,
  // Release builds hold neither check.
  middleware: (getDefaultMiddleware) =>
    getDefaultMiddleware({
      immutableCheck: !isDevMode && { ignoredPaths: largeSlices },
      serializableCheck: !isDevMode && {
        ignoredPaths: largeSlices,
        ignoredActions: [FLUSH, REHYDRATE, PAUSE, PERSIST, PURGE, REGISTER],
      },
    }).concat(browserDAPPs.middleware, tokenConfig.middleware),
});

export type RootState = ReturnType<typeof store.getState>;
export type AppDispatch = typeof store.dispatch;

export const { dispatch } = store;
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();

setupListeners(dispatch);

export const persistor = persistStore(store, null, () => {
  // A link that was open when the app was closed has nobody left who waits for it.
  dispatch(updateIsDeepLinkConnect(false));
});
