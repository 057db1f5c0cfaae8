import { predefinedDApps } from './predefinedDApps';

/** Test pages, and pages that share their host with others, keep the names that they give themselves. */
const named = predefinedDApps.dapps
  .map((dApp) => ({ ...dApp, address: dApp.url.replace('https://', '') }))
  .filter(({ address, categories }) => !address.includes('/') && !categories.includes('test'));

/** The names of sites in lists, by host. */
export const DAppTitleMap: Readonly<Record<string, string>> = Object.fromEntries(
  named.map(({ address, name }) => [address, name]),
);
