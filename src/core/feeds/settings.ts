/*
 * Keeps the settings slice in step with the engine through two feeds, the UI settings and the
 * authorized URLs. The remaining functions have no feed here; callers use them to change a single
 * setting in the store directly.
 */
import * as settings from '@/core/store/slices/settings';
import { updater } from '@/core/store/updater';
import { makeFeed } from './makeFeed';

export const updateUiSettings = updater(settings.updateUiSettings);
export const subscribeUiSettings = makeFeed(
  'subscribeUiSettings',
  'settings',
  'pri(settings.subscribe)',
  updateUiSettings,
);

export const updateAuthUrls = updater(settings.updateAuthUrls);
export const subscribeAuthUrls = makeFeed('subscribeAuthUrls', 'settings', 'pri(authorize.subscribe)', updateAuthUrls);

/**
 * From here on the functions change the store alone: they send nothing to the engine.
 */
export const updateTheme = updater(settings.updateTheme);
export const updateShowZeroBalanceState = updater(settings.updateShowZeroBalanceState);
export const updateLanguage = updater(settings.updateLanguage);
export const updateBrowserConfirmationType = updater(settings.updateBrowserConfirmationType);
export const updateCurrentRoute = updater(settings.updateCurrentRoute);
