import { getHost } from '@/base/links/getHost';
import { ownValue } from '@/base/ownValue';
import { DAppTitleMap } from '@/core/dapps/DAppTitleMap';
import { findDApp } from '@/core/dapps/findDApp';
import { getSearchURL, getValidURL, searchDomain } from '@/core/links/getValidURL';
import type { BrowserHistoryEntry, SiteInfo } from '@/core/store/records/browser';
import type { DAppInfo } from '@/core/store/records/dApps';

/** How many of the published dApps are shown, without and with a text. */
const most = { atFirst: 20, found: 10 };

export interface SearchItem extends SiteInfo {
  id: 'search';
  subtitle: 'search engine' | { host: string };
}

export interface SiteItem extends SiteInfo {
  id: string;
  icon?: string;
  tags?: string[];
}

export type SearchSection =
  | { kind: 'search'; items: [SearchItem] }
  | { kind: 'history' | 'recommend'; items: SiteItem[] };

/** With real spaces and letters. A "%26" stays, for "&" would mean something else. */
function decode(text: string): string {
  try {
    return decodeURI(text);
  } catch {
    return text;
  }
}

/** What the typed text stands for: an address, or a search on the web. */
export function getFirstSearchItem(text: string): SearchItem {
  const typed = getValidURL(decode(text));
  // "node.js tutorial" only begins like an address.
  const url = getHost(typed) === '' ? getSearchURL(text) : typed;
  return url.startsWith(`https://${searchDomain}`)
    ? { id: 'search', url, name: text, subtitle: 'search engine' }
    : { id: 'search', url, name: url, subtitle: { host: getHost(url) } };
}

/** What the search screen offers for a text. Sections without items are left out. */
export function buildSections(
  text: string,
  history: readonly BrowserHistoryEntry[],
  dApps: readonly DAppInfo[] = [],
): SearchSection[] {
  const isFound = (name: string) => name.toLowerCase().includes(text.toLowerCase());
  const visited = history
    .filter(({ name }) => isFound(name))
    .map(({ id, url, name }): SiteItem => {
      const dApp = findDApp(url, dApps);
      return { id, url, name: ownValue(DAppTitleMap, getHost(url)) ?? name, icon: dApp?.icon, tags: dApp?.categories };
    });
  const recommended = dApps
    .filter(({ title }) => isFound(title))
    .slice(0, text === '' ? most.atFirst : most.found)
    .map(({ id, url, title, icon, categories }): SiteItem => ({ id, url, name: title, icon, tags: categories }));
  const sections: SearchSection[] = [
    { kind: 'history', items: visited },
    { kind: 'recommend', items: recommended },
  ];
  const shown = sections.filter(({ items }) => items.length > 0);
  return text === '' ? shown : [{ kind: 'search', items: [getFirstSearchItem(text)] }, ...shown];
}
