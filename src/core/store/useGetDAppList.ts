import { STATIC_DATA_DOMAIN } from '@/base/settings';
import { getStaticContentByDevMode } from '@/core/devMode';
import type { DAppCategory, DAppInfo } from './records/dApps';
import { updateDefaultDesktopMode, updateDesktopMode } from './slices/browser';
import { updateBrowserDApps } from './slices/settings';
import { dispatch, store, useAppSelector } from './store';

const variant = getStaticContentByDevMode();

async function fetchList<Entry>(folder: string): Promise<Entry[]> {
  const response = await fetch(`${STATIC_DATA_DOMAIN}/${folder}/${variant}.json`);
  if (!response.ok) throw new Error(`No list of ${folder}`);
  return (await response.json()) as Entry[];
}

export interface DesktopLists {
  /** The user's list. */
  desktopMode: string[];
  /** What the published list has put into it. */
  defaultDesktopMode: string[];
}

/** Follows the published list, and leaves alone what the user has decided for himself. */
export function syncDesktopMode({ desktopMode, defaultDesktopMode }: DesktopLists, dApps: DAppInfo[]): DesktopLists {
  const urlsWith = (isDesktop: boolean) =>
    dApps.filter((dApp) => (dApp.desktop_mode ? isDesktop : !isDesktop)).map(({ url }) => url);
  const added = urlsWith(true).filter((url) => !desktopMode.includes(url) && !defaultDesktopMode.includes(url));
  const removed = urlsWith(false).filter((url) => desktopMode.includes(url) && defaultDesktopMode.includes(url));
  const change = (list: string[]) => [...list, ...added].filter((url) => !removed.includes(url));
  return { desktopMode: change(desktopMode), defaultDesktopMode: change(defaultDesktopMode) };
}

/** Fetches the published dApps. After a failure those of the last time stay. */
export async function getDAppsData(): Promise<void> {
  const dApps = await fetchList<DAppInfo>('dapps');
  const dAppCategories = await fetchList<DAppCategory>('categories');
  if (dApps.length > 0) dispatch(updateBrowserDApps({ dApps, dAppCategories }));
  const lists = syncDesktopMode(store.getState().browser, dApps);
  dispatch(updateDesktopMode(lists.desktopMode));
  dispatch(updateDefaultDesktopMode(lists.defaultDesktopMode));
}

export const useGetDAppList = () => ({
  browserDApps: useAppSelector(({ settings }) => settings.browserDApps),
  getDAppsData,
});
