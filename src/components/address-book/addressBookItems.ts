import { isAccountAll } from '@/base/addresses/isAccountAll';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import type { AddressBookEntry, WalletAccount } from '@/base/records/accounts';
import { createSearch } from '@/components/choosers/createSearch';

export type AddressGroup = 'wallet' | 'contact' | 'recent';

/** In the order of the sections. */
export const ADDRESS_GROUPS: readonly AddressGroup[] = ['wallet', 'contact', 'recent'];

export interface AddressBookItem {
  address: string;
  name?: string;
  originGenesisHash?: string | null;
  group: AddressGroup;
}

export interface AddressBookSources {
  accounts: WalletAccount[];
  contacts: AddressBookEntry[];
  recent: AddressBookEntry[];
}

const toItem =
  (group: AddressGroup) =>
  (entry: AddressBookEntry | WalletAccount): AddressBookItem => ({
    ...entry,
    address: reformatAddress(entry.address),
    group,
  });

/** What the user has saved, and what they have used lately. */
export const collectSavedItems = ({ contacts, recent }: Omit<AddressBookSources, 'accounts'>): AddressBookItem[] => [
  ...recent.map(toItem('recent')),
  ...contacts.map(toItem('contact')),
];

/** Whom money can be sent to on a chain. Hardware accounts of other chains can't receive there. */
export function collectItems(
  { accounts, contacts, recent }: AddressBookSources,
  chainSlug: string,
  networkGenesisHash?: string,
): AddressBookItem[] {
  const isUsable = ({ address, isHardware, originGenesisHash }: WalletAccount) =>
    !isAccountAll(address) && (!networkGenesisHash || !isHardware || originGenesisHash === networkGenesisHash);
  return [
    ...recent.filter(({ recentChainSlugs }) => recentChainSlugs?.includes(chainSlug)).map(toItem('recent')),
    ...contacts.map(toItem('contact')),
    ...accounts.filter(isUsable).map(toItem('wallet')),
  ];
}

/** From Z to A: first those without a name, by address, then the others by name. */
export const compareItems = (a: AddressBookItem, b: AddressBookItem): number =>
  Number(Boolean(a.name)) - Number(Boolean(b.name)) ||
  (a.name && b.name ? b.name.localeCompare(a.name) : b.address.localeCompare(a.address));

export const searchItems = createSearch<AddressBookItem>(({ address, name }) => [address, name]);

export const filterContacts = (items: AddressBookItem[], groups: string[]): AddressBookItem[] =>
  groups.length > 0 ? items.filter(({ group }) => groups.includes(group)) : items;
