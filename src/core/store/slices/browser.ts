/*
 * Keeps the tabs, visited sites, bookmarks and desktop-mode lists of the in-app browser. Tabs are
 * found by id, bookmarks by address, and the history is worked on from its newest entry.
 * `activeTab` is only an id, so opening and closing tabs must change it together with `tabs`.
 * Stored data passes through `restoreBrowser` on both its ways in: as `migrate` of the browser's
 * own record, and in the REHYDRATE rule for the root record.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';
import { cutAddress, cutName } from '@/base/siteLimits';
import type {
  BrowserBookmarkEntry,
  BrowserHistoryEntry,
  BrowserTabEntry,
  SiteInfo,
} from '@/core/store/records/browser';
import type { RestoreAction } from '@/core/store/RestoreAction';

/**
 * With 50 entries stored, the next new site pushes out the oldest.
 */
const MAX_HISTORY = 50;

export interface BrowserState {
  /** Id of the shown tab. */
  activeTab: string | null;
  /** Oldest first. */
  tabs: BrowserTabEntry[];
  whitelist: string[];
  /** Newest first. */
  history: BrowserHistoryEntry[];
  /** Newest first, one for each address. */
  bookmarks: BrowserBookmarkEntry[];
  /** Addresses that the published dApp list put into `desktopMode`. */
  defaultDesktopMode: string[];
  /** Addresses that are shown as on a desktop. */
  desktopMode: string[];
}

const initialState: BrowserState = {
  activeTab: null,
  tabs: [],
  whitelist: [],
  history: [],
  bookmarks: [],
  defaultDesktopMode: [],
  desktopMode: [],
};

/** Earlier builds stored whatever pages gave as their address or name, until there was no room for anything else. */
export function restoreBrowser<Stored extends object | undefined>(stored: Stored): Stored {
  // Nothing is stored at the first start, and a record may lack a list. The defaults turn both
  // cases into empty lists.
  const { tabs = [], history = [], bookmarks = [] } = (stored ?? {}) as Partial<BrowserState>;
  const shorten = <Entry extends SiteInfo>(entry: Entry): Entry => ({
    ...entry,
    url: cutAddress(entry.url),
    name: cutName(entry.name),
  });
  // Undefined is handed back as it came, so a missing record isn't taken for an empty browser.
  // Otherwise the copy keeps all other fields, such as `whitelist`.
  return (
    stored && {
      ...stored,
      tabs: tabs.map((tab) => ({ ...tab, url: cutAddress(tab.url) })),
      history: history.map(shorten),
      bookmarks: bookmarks.map(shorten),
    }
  );
}

/**
 * The prefix tells the kinds of entry apart, and the rest is the time in ms, as in
 * "tab-1700000000000".
 */
const makeId = (prefix: 'tab' | 'his' | 'bm') => `${prefix}-${Date.now()}`;

/**
 * Adds the tab at the end, as `tabs` is oldest first, and shows it at once. Addresses are not
 * compared, so the same site can be open twice.
 */
function openTab(state: BrowserState, url: string): void {
  const id = makeId('tab');
  state.activeTab = id;
  state.tabs.push({ url, id });
}

const browser = createSlice({
  name: 'browser',
  initialState,
  reducers: {
    createNewTab: (state, { payload }: PayloadAction<string>) => openTab(state, payload),
    createNewTabIfEmpty: (state, { payload }: PayloadAction<string>) => {
      // With a tab open nothing changes, not even `activeTab`.
      if (state.tabs.length === 0) openTab(state, payload);
    },
    updateActiveTab: (state, { payload }: PayloadAction<string>) => {
      state.activeTab = payload;
    },
    closeTab: (state, { payload }: PayloadAction<string>) => {
      const index = state.tabs.findIndex(({ id }) => id === payload);
      // Needed before the splice: an index of -1 would remove the last tab.
      if (index < 0) return;
      state.tabs.splice(index, 1);
      // After the splice, `index` is the place of the tab that followed. Of a, b and c, closing b
      // leaves c at index 1; closing c leaves nothing at index 2, so b at index 1 is taken.
      const neighbour = state.tabs[index] ?? state.tabs[index - 1];
      // Closing a tab in the background leaves the shown one alone. When no tab is left,
      // `activeTab` becomes null.
      if (!neighbour || state.activeTab === payload) state.activeTab = neighbour?.id ?? null;
    },
    closeAllTab: (state) => {
      state.activeTab = null;
      state.tabs = [];
    },
    updateTab: (state, { payload }: PayloadAction<BrowserTabEntry>) => {
      const index = state.tabs.findIndex(({ id }) => id === payload.id);
      // The entry is replaced as a whole, so a screenshot stays only if the payload brings it
      // along. An unknown id adds no tab.
      if (index >= 0) state.tabs[index] = { ...payload };
    },
    updateTabScreenshot: (state, { payload }: PayloadAction<Pick<BrowserTabEntry, 'id' | 'screenshot'>>) => {
      const tab = state.tabs.find(({ id }) => id === payload.id);
      // A picture for a tab that is already closed is dropped.
      if (tab) tab.screenshot = payload.screenshot;
    },
    clearAllTabScreenshots: (state) => {
      for (const tab of state.tabs) delete tab.screenshot;
    },
    addToHistory: (state, { payload }: PayloadAction<SiteInfo>) => {
      // Only the newest entry is compared: visiting a, a gives one entry, but a, b, a gives three.
      if (state.history[0]?.url === payload.url) return;
      state.history = [{ ...payload, id: makeId('his') }, ...state.history].slice(0, MAX_HISTORY);
    },
    updateLatestItemInHistory: (state, { payload }: PayloadAction<Partial<SiteInfo>>) => {
      // Fields that the payload lacks keep their values, so a name can be filled in later without
      // a new entry. An empty history stays empty.
      if (state.history[0]) Object.assign(state.history[0], payload);
    },
    clearHistory: (state) => {
      state.history = [];
    },
    addBookmark: (state, { payload }: PayloadAction<SiteInfo>) => {
      // Keeps the bookmarks at one for each address; the earlier one stays with its name and
      // place.
      if (state.bookmarks.some(({ url }) => url === payload.url)) return;
      state.bookmarks.unshift({ ...payload, id: makeId('bm') });
    },
    removeBookmark: (state, { payload }: PayloadAction<Pick<SiteInfo, 'url'>>) => {
      state.bookmarks = state.bookmarks.filter(({ url }) => url !== payload.url);
    },
    /** The desktop-mode lists stay. */
    resetBrowserSetting: (state) => {
      state.activeTab = null;
      state.tabs = [];
      state.whitelist = [];
      state.history = [];
      state.bookmarks = [];
    },
    updateDesktopMode: (state, { payload }: PayloadAction<string[]>) => {
      state.desktopMode = payload;
    },
    updateDefaultDesktopMode: (state, { payload }: PayloadAction<string[]>) => {
      state.defaultDesktopMode = payload;
    },
  },
  extraReducers: (builder) =>
    // Earlier builds kept the browser in the root record. Taken over here, it counts as a change of the slice,
    // and so it is written into the browser's own record.
    builder.addCase(REHYDRATE, (state, { payload }: RestoreAction<{ browser: Partial<BrowserState> }>) => {
      // Also runs for records without a `browser` field. `restoreBrowser` then returns undefined,
      // and assigning that changes nothing.
      Object.assign(state, restoreBrowser(payload?.browser));
    }),
});

export const {
  createNewTab,
  createNewTabIfEmpty,
  updateActiveTab,
  closeTab,
  closeAllTab,
  updateTab,
  updateTabScreenshot,
  clearAllTabScreenshots,
  addToHistory,
  updateLatestItemInHistory,
  clearHistory,
  addBookmark,
  removeBookmark,
  resetBrowserSetting,
  updateDesktopMode,
  updateDefaultDesktopMode,
} = browser.actions;
export default browser.reducer;
