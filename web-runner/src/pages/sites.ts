import { NOT_CONNECTED, SITE_BLOCKED } from '@/base/errors/pageErrors';
import { isRecord } from '@/base/isRecord';
import { countsFor } from '@/base/links/countsFor';
import { cutName } from '@/base/siteLimits';
import type { AuthUrls } from '@/core/messages/records/pages';
import { findAccount, type StoredAccount } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import { join, type Source } from '../state/observable';
import type { Records } from '../storage/records';
import { createStoredState } from '../storage/storedState';
import { accountsOf, type Site, siteIdOf, toAuthInfo } from './siteRules';

type Sites = Readonly<Record<string, Site>>;

const readSites = (stored: unknown): Sites =>
  Object.fromEntries(
    Object.entries(isRecord(stored) ? (stored as Sites) : {}).map(([id, site]) => [
      id,
      { ...site, name: cutName(site.name) },
    ]),
  );

/** Which site may use which accounts. */
export function createSites(records: Records, keyring: Keyring) {
  const stored = createStoredState<Sites>(records, 'sites', readSites);
  const shown: Source<AuthUrls> = join(stored, keyring.accounts, (sites, accounts) =>
    Object.fromEntries(Object.entries(sites).map(([id, site]) => [id, toAuthInfo(site, accounts)])),
  );

  const find = (url: string): Site | undefined => {
    const id = siteIdOf(url);
    const site = Object.hasOwn(stored.get(), id) ? stored.get()[id] : undefined;
    return site && countsFor(site, url) ? site : undefined;
  };

  // An account that is forgotten and comes again begins without sites.
  keyring.accounts.watch((accounts) => {
    const known = new Set(accounts.map(({ address }) => address));
    const isOutdated = Object.values(stored.get()).some((site) => site.accounts.some((address) => !known.has(address)));
    if (!isOutdated) return;
    const kept = Object.entries(stored.get()).map(([id, site]): [string, Site] => [
      id,
      { ...site, accounts: site.accounts.filter((address) => known.has(address)) },
    ]);
    stored.set(Object.fromEntries(kept));
  });
  // Erasing the wallet takes the sites along.
  keyring.state.watch(({ hasMasterPassword }) => {
    if (!hasMasterPassword && Object.keys(stored.get()).length > 0) stored.set({});
  });

  return {
    /** By site id, as the app knows them. */
    shown,
    stored: stored as Source<Sites>,
    /** The site that a page belongs to. */
    find,
    /** All sites, or the one with this id. */
    change(next: (site: Site) => Site, id?: string): void {
      const entries = Object.values(stored.get()).map((site) =>
        id === undefined || site.id === id ? next(site) : site,
      );
      stored.set(Object.fromEntries(entries.map((site) => [site.id, site])));
    },
    forget(id?: string): void {
      const kept = Object.values(stored.get()).filter((site) => id !== undefined && site.id !== id);
      stored.set(Object.fromEntries(kept.map((site) => [site.id, site])));
    },
    put: (site: Site) => stored.set({ ...stored.get(), [site.id]: site }),

    /** Throws for pages of blocked sites: they cannot ask the user anything. */
    check(url: string): void {
      if (find(url)?.isAllowed === false) throw new Error(SITE_BLOCKED);
    },

    /** The account that a page names, however it writes its address. Throws when the site may not use it. */
    accountFor(url: string, address: unknown): StoredAccount {
      const site = find(url);
      if (site?.isAllowed === false) throw new Error(SITE_BLOCKED);
      const account =
        typeof address === 'string' ? findAccount(accountsOf(site, keyring.accounts.get()), address) : null;
      if (!account) throw new Error(NOT_CONNECTED);
      return account;
    },
  };
}

export type SiteList = ReturnType<typeof createSites>;
