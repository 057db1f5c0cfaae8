import { getHost } from '@/base/links/getHost';
import { getHostName } from '@/base/links/getHostName';
import { ownValue } from '@/base/ownValue';
import { getFavicon } from '@/components/site/sitePicture';
import { DAppIconMap } from '@/core/dapps/DAppIconMap';
import { DAppTitleMap } from '@/core/dapps/DAppTitleMap';
import type { AuthUrlInfo } from '@/core/messages/records/pages';

export type SiteFilter = 'substrate' | 'ethereum' | 'blocked' | 'connected';

const filters: Record<SiteFilter, (site: AuthUrlInfo) => boolean> = {
  substrate: ({ accountAuthType }) => accountAuthType === 'substrate' || accountAuthType === 'both',
  ethereum: ({ accountAuthType }) => accountAuthType === 'evm' || accountAuthType === 'both',
  blocked: ({ isAllowed }) => !isAllowed,
  connected: ({ isAllowed }) => isAllowed,
};

/** The sites that match any of the filters; all of them without one. */
export const filterSites = (sites: AuthUrlInfo[], selected: string[]): AuthUrlInfo[] =>
  selected.length === 0 ? sites : sites.filter((site) => selected.some((name) => filters[name as SiteFilter](site)));

export const searchSites = (sites: AuthUrlInfo[], text: string): AuthUrlInfo[] =>
  sites.filter(({ url }) => url.toLowerCase().includes(text.toLowerCase()));

/** The host without its port. What a page writes before an "@" in its address is not the host. */
export const getSiteHost = (url: string): string => getHostName(`https://${getHost(url) || getHostName(url)}`);

export const getImageSource = (host: string): string => ownValue(DAppIconMap, host) ?? getFavicon(host, 'ico');

/** @param origin the site's own name */
export const getSiteTitle = (host: string, origin: string): string => ownValue(DAppTitleMap, host) ?? (origin || host);

/** How many accounts a site can use. Its record names only those of the kind that it has asked for. */
export const getAccountCount = ({ isAllowedMap }: AuthUrlInfo): number =>
  Object.values(isAllowedMap).filter(Boolean).length;
