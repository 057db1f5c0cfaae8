import { REJECTED } from '@/base/errors/pageErrors';
import type { AccountAuthType, KeyType } from '@/base/records/accounts';
import { siteLimits } from '@/base/siteLimits';
import type { AuthUrlInfo } from '@/core/messages/records/pages';
import type { StoredAccount } from '../keyring/account';
import { canonicalAddress } from '../keyring/addresses';

/** What the wallet keeps of a site. */
export interface Site {
  /** Host and port. `countsFor` says which pages belong to it. */
  id: string;
  url: string;
  /** As it calls itself; may be "". */
  name: string;
  kind: AccountAuthType;
  isAllowed: boolean;
  /** The accounts that it may use, by their stored addresses. */
  accounts: readonly string[];
  /** Slug of the EVM network that it has chosen. */
  chain?: string;
  /** Networks that it has switched on, and on which the user has approved no payment of it yet. */
  switchedOn?: readonly string[];
}

/** Throws for an address that no site can have, such as that of a local file. */
export function siteIdOf(url: string): string {
  try {
    const { host, protocol } = new URL(url);
    if (host && /^https?:$/.test(protocol) && url.length <= siteLimits.address) return host;
  } catch {
    // falls through to the readable text
  }
  throw new Error('This page cannot use the wallet');
}

/** Whether a site that asks for this kind may get the account. No site gets Bitcoin accounts. */
export function fits(type: KeyType, kind: AccountAuthType = 'both'): boolean {
  if (type === 'bitcoin') return false;
  return kind === 'both' || (type === 'ethereum') === (kind === 'evm');
}

/** The accounts that a site may use, out of those of one kind. */
export const accountsOf = (
  site: Site | undefined,
  accounts: readonly StoredAccount[],
  kind?: AccountAuthType,
): StoredAccount[] =>
  site?.isAllowed ? accounts.filter(({ type, address }) => fits(type, kind) && site.accounts.includes(address)) : [];

/** Whether a site has been answered for this kind of accounts already. */
export const covers = (site: Site, kind: AccountAuthType): boolean => site.kind === 'both' || site.kind === kind;

/** The site after the user has chosen accounts for it. Those of another kind were not up for choice. */
export function withChoice(
  site: Site,
  kind: AccountAuthType,
  chosen: readonly string[],
  accounts: readonly StoredAccount[],
): Site {
  const wanted = new Set(chosen.map(canonicalAddress));
  const isAllowed = ({ type, address }: StoredAccount) =>
    fits(type) && (wanted.has(address) || (!fits(type, kind) && site.accounts.includes(address)));
  return {
    ...site,
    kind: covers(site, kind) ? site.kind : 'both',
    isAllowed: true,
    accounts: accounts.filter(isAllowed).map(({ address }) => address),
  };
}

/** The site after it has switched on a network that the wallet knows. Nobody is asked, so there is a limit. */
export function withSwitchedOn(site: Site, chain: string): Site {
  const switchedOn = new Set(site.switchedOn).add(chain);
  if (switchedOn.size > siteLimits.switchedNetworks) throw new Error(REJECTED);
  return { ...site, switchedOn: Array.from(switchedOn) };
}

/** The record as the app knows it: with every account that the site could use. */
export const toAuthInfo = (
  { id, url, name, kind, isAllowed, accounts: allowed }: Site,
  accounts: readonly StoredAccount[],
): AuthUrlInfo => ({
  id,
  url,
  origin: name,
  accountAuthType: kind,
  isAllowed,
  isAllowedMap: Object.fromEntries(
    accounts.filter(({ type }) => fits(type, kind)).map(({ address }) => [address, allowed.includes(address)]),
  ),
});
