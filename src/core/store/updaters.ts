/** Changes of the store as plain functions, for code that is no component. */
import * as appState from './slices/appState';
import * as backgroundService from './slices/backgroundService';
import * as browser from './slices/browser';
import { updater } from './updater';

/**
 * Each function takes the same arguments as its action creator and dispatches at once. Importing
 * them loads the store, which starts the restore.
 */
export const addBookmark = updater(browser.addBookmark);
export const removeBookmark = updater(browser.removeBookmark);
export const addToHistory = updater(browser.addToHistory);
export const updateLatestItemInHistory = updater(browser.updateLatestItemInHistory);
export const clearHistory = updater(browser.clearHistory);

/**
 * Returns nothing, so a caller that needs the id of the new tab has to read it from the store.
 */
export const createNewTab = updater(browser.createNewTab);
export const createNewTabIfEmpty = updater(browser.createNewTabIfEmpty);
export const updateActiveTab = updater(browser.updateActiveTab);
export const updateTab = updater(browser.updateTab);
/**
 * The action takes a single payload, so this packs two plain arguments into one object.
 */
export const updateTabScreenshot = updater((id: string, screenshot: string) =>
  browser.updateTabScreenshot({ id, screenshot }),
);
export const clearAllTabScreenshots = updater(browser.clearAllTabScreenshots);
export const closeTab = updater(browser.closeTab);
export const closeAllTab = updater(browser.closeAllTab);

export const toggleConfirmationDisplayState = updater(appState.toggleConfirmationDisplayState);
/**
 * Named after its slice, as the bare updateActiveState would not tell whose state is meant.
 */
export const updateBackgroundServiceActiveState = updater(backgroundService.updateActiveState);
