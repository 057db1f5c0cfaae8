import { SITE_BLOCKED } from '@/base/errors/pageErrors';
import type { Queue } from '../confirmations/queue';
import { canonicalAddress } from '../keyring/addresses';
import type { Keyring } from '../keyring/keyring';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import { fits, type Site } from './siteRules';
import type { SiteList } from './sites';

/** What the user changes about sites later, in the settings and in the browser. */
export function createSiteAccessHandlers(sites: SiteList, queue: Queue, keyring: Keyring) {
  /** The accounts that it does not name stay as they are; `isConnected` returns undefined for them. */
  function connect(isConnected: (address: string) => boolean | undefined): (site: Site) => Site {
    return (site) => ({
      ...site,
      accounts: keyring.accounts
        .get()
        .filter(({ type, address }) => fits(type) && (isConnected(address) ?? site.accounts.includes(address)))
        .map(({ address }) => address),
    });
  }

  function setAllowed(id: string, decide: (site: Site) => boolean): void {
    sites.change((site) => ({ ...site, isAllowed: decide(site) }), id);
    for (const { url, isAllowed } of Object.values(sites.stored.get()).filter((site) => site.id === id))
      if (!isAllowed) queue.refuseSite(url, new Error(SITE_BLOCKED));
  }

  return {
    'pri(authorize.subscribe)': feed(sites.shown),
    'pri(authorize.restingSite)': feed(queue.restingSite),
    'pri(authorize.changeSite)': ({ url: id, connectValue }) => {
      sites.change(
        connect(() => connectValue),
        id,
      );
      return true;
    },
    'pri(authorize.changeSiteAll)': ({ connectValue }) => {
      sites.change(connect(() => connectValue));
      return true;
    },
    'pri(authorize.changeSitePerAccount)': ({ address, url: id, connectValue }) => {
      const changed = canonicalAddress(address);
      sites.change(
        connect((other) => (other === changed ? connectValue : undefined)),
        id,
      );
      return true;
    },
    'pri(authorize.changeSitePerSite)': ({ values, id }) => {
      const flags = new Map(Object.entries(values).map(([address, flag]) => [canonicalAddress(address), flag]));
      sites.change(
        connect((address) => flags.get(address)),
        id,
      );
      return true;
    },
    'pri(authorize.changeSiteBlock)': ({ connectedValue, id }) => {
      setAllowed(id, () => connectedValue);
      return true;
    },
    'pri(authorize.toggle)': (id) => {
      setAllowed(id, ({ isAllowed }) => !isAllowed);
      return { list: sites.shown.get() };
    },
    'pri(authorize.forgetSite)': ({ url: id }) => {
      sites.forget(id);
      return true;
    },
    'pri(authorize.forgetAllSite)': () => {
      sites.forget();
      return true;
    },
  } satisfies Partial<AreaHandlers>;
}
