import { getHost } from '@/base/links/getHost';

/** The first known dApp to which a page belongs. Its address at another host is only a text in the page's own. */
export const findDApp = <DApp extends { url: string }>(url: string, dApps: readonly DApp[] = []): DApp | undefined =>
  dApps.find((dApp) => dApp.url !== '' && url.includes(dApp.url) && getHost(url) === getHost(dApp.url));
