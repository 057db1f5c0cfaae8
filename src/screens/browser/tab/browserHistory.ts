import { getHostName } from '@/base/links/getHostName';
import { searchDomain } from '@/core/links/getValidURL';
import type { SiteInfo } from '@/core/store/records/browser';
import { addToHistory, updateLatestItemInHistory } from '@/core/store/slices/browser';
import { dispatch, store } from '@/core/store/store';

/** In ms: a page may still redirect, and name itself. */
const NAMING_DELAY = 800;

const isSearch = ({ url }: SiteInfo) => getHostName(url) === searchDomain;
const readNewest = () => store.getState().browser.history[0];

export function noteVisit(site: SiteInfo): void {
  if (!isSearch(site)) dispatch(addToHistory(site));
}

/** The newest entry takes the address and the name with which its page has ended. */
export function noteArrival(site: SiteInfo): void {
  const entry = readNewest();
  if (isSearch(site) || !entry || (entry.url === site.url && entry.name === site.name)) return;
  setTimeout(() => {
    // Another page may have been opened meanwhile.
    if (readNewest()?.id === entry.id) dispatch(updateLatestItemInHistory(site));
  }, NAMING_DELAY);
}
