import { getHost } from '@/base/links/getHost';

/** The first known dApp to which a page belongs. A page of another host may merely contain its address. */
export const findDApp = <DApp extends { url: string }>(url: string, dApps: readonly DApp[] = []): DApp | undefined =>
  dApps.find((dApp) => dApp.url !== '' && url.includes(dApp.url) && getHost(url) === getHost(dApp.url));
