import { findDApp } from '@/core/dapps/findDApp';
import type { BrowserBookmarkEntry } from '@/core/store/records/browser';
import type { DAppInfo } from '@/core/store/records/dApps';

export const ALL_CATEGORIES = 'all';

export interface ListItem {
  id: string;
  /** As the list shows it. */
  title: string;
  /** The name under which it opens. */
  name: string;
  url: string;
  icon?: string;
  categories: string[];
}

const isIn = (category: string) => (item: ListItem) =>
  category === ALL_CATEGORIES || item.categories.includes(category);

/** The published dApps of a category. */
export const findRecommended = (dApps: readonly DAppInfo[], category: string): ListItem[] =>
  dApps.map((dApp) => ({ ...dApp, name: dApp.title })).filter(isIn(category));

/** The favourites in a category: a published dApp lends them its title, picture and categories. */
export function findFavourites(
  bookmarks: readonly BrowserBookmarkEntry[],
  dApps: readonly DAppInfo[],
  category: string,
): ListItem[] {
  if (dApps.length === 0) return [];
  return bookmarks
    .map((bookmark) => {
      const { title = bookmark.name, icon, categories = [] } = findDApp(bookmark.url, dApps) ?? {};
      return { ...bookmark, title, icon, categories };
    })
    .filter(isIn(category));
}
