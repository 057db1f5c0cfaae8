/*
 * Gives components their view of the redux store through selector hooks, typed by just the slices
 * that are read here.
 */
import { useSelector } from 'react-redux';
import type { AccountState } from '@/core/store/slices/accountState';
import type { ChainStoreState } from '@/core/store/slices/chainStore';
import type { LogoMapsState } from '@/core/store/slices/logoMaps';
import { findLogo, type LogoKeys } from './logo/findLogo';

/** What the kit reads of the store. */
export interface KitState {
  logoMaps: LogoMapsState;
  accountState: Pick<AccountState, 'accounts' | 'contacts' | 'recent' | 'currentAccount'>;
  chainStore: Pick<ChainStoreState, 'chainInfoMap'>;
}

/**
 * `useSelector` compares results by reference: a lookup that built a new object on each call would
 * draw the component again after each change of the store.
 */
export const useLogo = (keys: LogoKeys) => useSelector((state: KitState) => findLogo(state.logoMaps, keys));
export const useAccounts = () => useSelector((state: KitState) => state.accountState.accounts);
export const useCurrentAccount = () => useSelector((state: KitState) => state.accountState.currentAccount);
export const useChainInfoMap = () => useSelector((state: KitState) => state.chainStore.chainInfoMap);
