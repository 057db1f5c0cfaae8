/*
 * Keeps the settings of the interface, some sent by the engine and some known only to the app,
 * along with passing facts such as the current route. An answer of the engine and a bulk update
 * both turn the status to READY, while the reducers written here for single fields leave it alone.
 * The language has an action of the same name in the mobile settings, but the slice name in the
 * action type keeps the two apart.
 */
import type { Route } from '@react-navigation/native';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ThemeNames } from '@/base/enums/data';
import type { AuthUrls } from '@/core/messages/records/pages';
import type { LanguageCode, UiSettings } from '@/core/messages/records/settings';
import type { DAppCategory, DAppInfo } from '@/core/store/records/dApps';
import { StoreStatus } from '@/core/store/StoreStatus';
import { fieldReplacer } from './fieldReplacer';

export interface SettingsState extends UiSettings {
  isShowZeroBalance: boolean;
  theme: ThemeNames;
  currentRoute?: Route<string>;
  /** By site id. */
  authUrls: AuthUrls;
  mediaAllowed: boolean;
  /** A link of another app waits for a signature or a connection. */
  isDeepLinkConnect: boolean;
  isShowBuyToken: boolean;
  browserDApps: { dApps?: DAppInfo[]; dAppCategories?: DAppCategory[] };
  storeStatus: StoreStatus;
}

const initialState: SettingsState = {
  isShowBalance: false,
  isShowZeroBalance: true,
  accountAllLogo: '',
  theme: ThemeNames.DARK,
  language: 'en',
  browserConfirmationType: 'extension',
  authUrls: {},
  mediaAllowed: false,
  isDeepLinkConnect: false,
  isShowBuyToken: false,
  browserDApps: {},
  storeStatus: StoreStatus.INIT,
};

const replace = fieldReplacer<SettingsState>();

const settings = createSlice({
  name: 'settings',
  initialState,
  reducers: {
    // Copies field by field, so whatever else the payload carries stays out of the state.
    updateUiSettings: (state, { payload }: PayloadAction<UiSettings & { isShowZeroBalance?: boolean }>) => {
      state.language = payload.language;
      state.browserConfirmationType = payload.browserConfirmationType;
      state.isShowBalance = payload.isShowBalance;
      state.accountAllLogo = payload.accountAllLogo;
      // Falls back only on null or undefined: a false that was sent is stored, and a missing value
      // keeps the present one.
      state.isShowZeroBalance = payload.isShowZeroBalance ?? state.isShowZeroBalance;
      state.storeStatus = StoreStatus.READY;
    },
    updateAppSettings: (state, { payload }: PayloadAction<Partial<SettingsState>>) => {
      // READY comes last and so wins over a storeStatus in the payload. Fields not in the payload
      // stay as they are.
      Object.assign(state, payload, { storeStatus: StoreStatus.READY });
    },
    updateAuthUrls: replace('authUrls'),
    updateMediaAllowance: replace('mediaAllowed'),
    // Sending undefined clears the route.
    updateCurrentRoute: (state, { payload }: PayloadAction<Route<string> | undefined>) => {
      state.currentRoute = payload;
    },
    // Flips whatever is stored, so sending it twice brings back the first value. It does not set
    // READY, since the engine has not answered by it.
    updateToggleBalance: (state) => {
      state.isShowBalance = !state.isShowBalance;
    },
    updateTheme: (state, { payload }: PayloadAction<ThemeNames>) => {
      state.theme = payload;
    },
    updateShowZeroBalanceState: (state, { payload }: PayloadAction<boolean>) => {
      state.isShowZeroBalance = payload;
    },
    updateLanguage: (state, { payload }: PayloadAction<LanguageCode>) => {
      state.language = payload;
    },
    updateBrowserConfirmationType: (state, { payload }: PayloadAction<string>) => {
      state.browserConfirmationType = payload;
    },
    // The store also sends this with false once the saved state is restored, so a true does not
    // outlive a restart.
    updateIsDeepLinkConnect: (state, { payload }: PayloadAction<boolean>) => {
      state.isDeepLinkConnect = payload;
    },
    updateIsShowByToken: (state, { payload }: PayloadAction<boolean>) => {
      state.isShowBuyToken = payload;
    },
    // Replaces both lists together: a payload with dApps alone drops the stored dAppCategories.
    updateBrowserDApps: (state, { payload }: PayloadAction<SettingsState['browserDApps']>) => {
      state.browserDApps = { ...payload };
    },
  },
});

export const {
  updateUiSettings,
  updateAppSettings,
  updateAuthUrls,
  updateMediaAllowance,
  updateCurrentRoute,
  updateToggleBalance,
  updateTheme,
  updateShowZeroBalanceState,
  updateLanguage,
  updateBrowserConfirmationType,
  updateIsDeepLinkConnect,
  updateIsShowByToken,
  updateBrowserDApps,
} = settings.actions;
export default settings.reducer;
