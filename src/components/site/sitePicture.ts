import { getDomainFromUrl } from '@/base/links/getDomainFromUrl';
import { getHost } from '@/base/links/getHost';
import { FAVICON_SERVICE_URL } from '@/base/settings';
import type { DAppInfo } from '@/core/store/records/dApps';

/** Where a page really comes from: what comes before an "@" in its address, for example, is the page's own text. */
export const getSiteDomain = (url: string): string => getDomainFromUrl(getHost(url) || url);

/** What the user reads of it. A page by http says so: anybody in the same Wi-Fi may have written it. */
export const getSiteName = (url: string): string => (/^http:/i.test(url) ? 'http://' : '') + getSiteDomain(url);

/** A known dApp lends its picture to its own host and the subdomains, and to no other page. */
export function findDAppPicture(url: string, dApps: readonly DAppInfo[] = []): string | undefined {
  const host = getHost(url);
  const dApp = dApps.find((known) => {
    const knownHost = getHost(known.url);
    return knownHost !== '' && (host === knownHost || host.endsWith(`.${knownHost}`));
  });
  return dApp?.icon || undefined;
}

export const getFavicon = (domain: string, type: 'ico' | 'png'): string =>
  `${FAVICON_SERVICE_URL}/ip2/${domain}.${type}`;
