import type { AddressBookEntry } from '@/base/records/accounts';

/**
 * The rules of the address book: one entry for each address, whatever way it was written. Each function returns the
 * same list when there is nothing to change.
 */
type Entries = readonly AddressBookEntry[];

/** Notes that an address was used on a chain. A contact stays a contact. */
export function withRecent(entries: Entries, address: string, chain?: string): Entries {
  const known = entries.find((entry) => entry.address === address);
  if (!known) return [...entries, { address, name: '', isRecent: true, recentChainSlugs: chain ? [chain] : [] }];
  const chains = known.recentChainSlugs ?? [];
  if (!chain || chains.includes(chain)) return entries;
  return entries.map((entry) => (entry === known ? { ...known, recentChainSlugs: [...chains, chain] } : entry));
}

/** Adds a contact, renames one, or makes one of a recent entry. */
export function withContact(entries: Entries, address: string, name: string): Entries {
  const known = entries.find((entry) => entry.address === address);
  const contact = { address, name, recentChainSlugs: known?.recentChainSlugs ?? [] };
  return known ? entries.map((entry) => (entry === known ? contact : entry)) : [...entries, contact];
}

export function withoutAddress(entries: Entries, address: string): Entries {
  const rest = entries.filter((entry) => entry.address !== address);
  return rest.length === entries.length ? entries : rest;
}
