/*
 * Fetches the published dApps and their categories, turns the untyped JSON into records and puts
 * them into the store. After that, the browser's two lists of desktop addresses are compared with
 * the new dApps and both written back. Components get the stored dApps through the hook, together
 * with the function that refreshes them.
 */
import { fetchPublished } from '@/base/fetchPublished';
import { isRecord } from '@/base/isRecord';
import { STATIC_DATA_DOMAIN } from '@/base/settings';
import { getStaticContentByDevMode } from '@/core/devMode';
import type { DAppCategory, DAppInfo } from './records/dApps';
import { updateDefaultDesktopMode, updateDesktopMode } from './slices/browser';
import { updateBrowserDApps } from './slices/settings';
import { dispatch, store, useAppSelector } from './store';
import { withoutFirst } from './useGetDesktopMode';

/**
 * Read once, when the module loads: the file names stay the same until it is loaded again.
 */
const variant = getStaticContentByDevMode();

/** The records of a published list, in the form that `read` gives them. What is no record is left out. */
async function fetchList<Entry>(folder: string, read: (record: Record<string, unknown>) => Entry): Promise<Entry[]> {
  const list = await fetchPublished(`${STATIC_DATA_DOMAIN}/${folder}/${variant}.json`);
  if (!Array.isArray(list)) throw new Error(`There is no list of ${folder}`);
  return list.filter(isRecord).map(read);
}

/**
 * A field that is missing or of another type becomes "", so one bad field does not cost the whole
 * record.
 */
const readText = (value: unknown): string => (typeof value === 'string' ? value : '');

const readDApp = (record: Record<string, unknown>): DAppInfo => ({
  id: readText(record['id']),
  title: readText(record['title']),
  subtitle: readText(record['subtitle']),
  url: readText(record['url']),
  icon: readText(record['icon']),
  categories: Array.isArray(record['categories']) ? record['categories'].map(readText) : [],
  desktop_mode: record['desktop_mode'] === true,
});

const readCategory = (record: Record<string, unknown>): DAppCategory => ({
  slug: readText(record['slug']),
  name: readText(record['name']),
  color: readText(record['color']),
});

export interface DesktopLists {
  /** The user's list. */
  desktopMode: string[];
  /** What the published list has put into it. */
  defaultDesktopMode: string[];
}

/** Follows the published list, and leaves the user's own choices alone. */
export function syncDesktopMode({ desktopMode, defaultDesktopMode }: DesktopLists, dApps: DAppInfo[]): DesktopLists {
  const urlsWith = (isDesktop: boolean) =>
    dApps.filter((dApp) => (dApp.desktop_mode ? isDesktop : !isDesktop)).map(({ url }) => url);
  // An address that is in the default list alone was turned off by the user, so it is not added
  // again.
  const added = urlsWith(true).filter((url) => !desktopMode.includes(url) && !defaultDesktopMode.includes(url));
  const removed = urlsWith(false).filter((url) => desktopMode.includes(url) && defaultDesktopMode.includes(url));
  // Both lists get the same change, which keeps a published address in both. No address is added
  // and removed at once: added ones were in neither list, removed ones in both.
  const change = (list: string[]) => withoutFirst([...list, ...added], removed);
  return { desktopMode: change(desktopMode), defaultDesktopMode: change(defaultDesktopMode) };
}

/** Fetches the published dApps. After a failure the previous ones stay. */
export async function getDAppsData(): Promise<void> {
  // Both fetches end before the first dispatch, so a failure of either rejects with the store
  // untouched.
  const dApps = (await fetchList('dapps', readDApp)).filter(({ url }) => url !== '');
  const dAppCategories = await fetchList('categories', readCategory);
  if (dApps.length === 0) return;
  dispatch(updateBrowserDApps({ dApps, dAppCategories }));
  // Read after the fetches, so that a switch made by the user meanwhile counts.
  const lists = syncDesktopMode(store.getState().browser, dApps);
  dispatch(updateDesktopMode(lists.desktopMode));
  dispatch(updateDefaultDesktopMode(lists.defaultDesktopMode));
}

export const useGetDAppList = () => ({
  browserDApps: useAppSelector(({ settings }) => settings.browserDApps),
  getDAppsData,
});
