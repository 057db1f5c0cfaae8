/*
 * Joins all slices into the state of the app and decides for each how it outlives a restart. Some
 * slices are wrapped by redux-persist and have a record of their own, others belong to the root
 * record, and the rest begin with their initial state. Where a record needs repair, `migrate`
 * works on the stored data before it is merged into the slice.
 */
import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { persistReducer } from 'redux-persist';
import { restoreContent } from '@/core/remote-content/readContent';
import { ownRecord } from './persistence';
import { browserDAPPs, tokenConfig } from './queries';
import accountState from './slices/accountState';
import appState from './slices/appState';
import appVersion from './slices/appVersion';
import assetRegistry from './slices/assetRegistry';
import backgroundService from './slices/backgroundService';
import balance from './slices/balance';
import bonding from './slices/bonding';
import browser, { restoreBrowser } from './slices/browser';
import buyService from './slices/buyService';
import campaign from './slices/campaign';
import chainInfoMap from './slices/chainInfoMap';
import chainStore from './slices/chainStore';
import crowdloan from './slices/crowdloan';
import earning from './slices/earning';
import logoMaps from './slices/logoMaps';
import missionPool from './slices/missionPool';
import mobileSettings from './slices/mobileSettings';
import nft from './slices/nft';
import passwordModalState from './slices/passwordModalState';
import price from './slices/price';
import requestState from './slices/requestState';
import settings from './slices/settings';
import staking from './slices/staking';
import staticContent from './slices/staticContent';
import swap from './slices/swap';
import transactionHistory from './slices/transactionHistory';
import walletConnect from './slices/walletConnect';

/**
 * The wrapped reducer still receives the REHYDRATE actions of other records, so a slice can take
 * over data from them.
 */
const persisted = <State>(key: string, reducer: Reducer<State>) => persistReducer<State>(ownRecord(key), reducer);

/** In ms. The engine sends these again at each start, and some change many times a second while networks connect. */
const MIRROR_WRITE_INTERVAL = 500;
/**
 * `throttle` comes after the spread so that it wins over a value from `ownRecord`. In
 * redux-persist it is the pause before each changed field is handled, so two changed fields are
 * written after about 1000 ms.
 */
const mirrored = <State>(key: string, reducer: Reducer<State>) =>
  persistReducer<State>({ ...ownRecord(key), throttle: MIRROR_WRITE_INTERVAL }, reducer);

/**
 * The keys are the field names of the state; those of the two APIs must equal their `reducerPath`.
 * `migrate` runs at every start and gets undefined when nothing is stored, so the restore
 * functions have to accept that.
 */
export const rootReducer = combineReducers({
  // Kept in a record of their own.
  assetRegistry: mirrored('assetRegistry', assetRegistry),
  balance: mirrored('balance', balance),
  browser: persistReducer({ ...ownRecord('browser'), migrate: async (stored) => restoreBrowser(stored) }, browser),
  chainInfoMap: mirrored('chainInfoMap', chainInfoMap),
  chainStore: mirrored('chainStore', chainStore),
  dApps: persisted('dApps', browserDAPPs.reducer),
  price: mirrored('price', price),
  staticContent: persistReducer(
    { ...ownRecord('staticContent'), migrate: async (stored) => restoreContent(stored) },
    staticContent,
  ),
  tokenConfig: persisted('tokenConfig', tokenConfig.reducer),

  // Kept in the root record.
  accountState,
  appVersion,
  campaign,
  mobileSettings,
  settings,

  // New at every start.
  appState,
  backgroundService,
  bonding,
  buyService,
  crowdloan,
  earning,
  logoMaps,
  missionPool,
  nft,
  passwordModalState,
  requestState,
  staking,
  swap,
  transactionHistory,
  walletConnect,
});
