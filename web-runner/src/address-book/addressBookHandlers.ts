/*
 * Serves the address book's requests from one stored list. A write works out the next list from
 * the current one with a plain rule, and stores it only when the rule gave back a different list.
 * The subscription is derived from the same stored state, so no handler has to tell subscribers
 * about its change.
 */
import type { AddressBookEntry } from '@/base/records/accounts';
import { findAccount } from '../keyring/account';
import { canonicalAddress, readAddress } from '../keyring/addresses';
import type { Keyring } from '../keyring/keyring';
import { derive } from '../state/observable';
import type { Records } from '../storage/records';
import { createStoredState } from '../storage/storedState';
import type { AreaHandlers } from '../transport/call';
import { feed } from '../transport/feed';
import { withContact, withoutAddress, withRecent } from './addressBook';

/**
 * The Bitcoin code is loaded only for a text that the first reader does not know, so ordinary
 * addresses never wait for it.
 */
async function checkedAddress(text: string): Promise<string> {
  const address = readAddress(text);
  if (address) return address;
  const { isBitcoinRecipient } = await import('../bitcoin/bitcoin');
  if (!isBitcoinRecipient(text.trim())) throw new Error('This is not a valid address');
  return canonicalAddress(text.trim());
}

export function createAddressBookHandlers(records: Records, keyring: Keyring) {
  const entries = createStoredState<readonly AddressBookEntry[]>(records, 'address-book', (stored) =>
    Array.isArray(stored) ? (stored as AddressBookEntry[]) : [],
  );

  function change(next: readonly AddressBookEntry[]): true {
    // Comparing references is enough here, because a rule that changes nothing hands back the very
    // list it was given.
    if (next !== entries.get()) entries.set(next);
    return true;
  }

  return {
    'pri(accounts.subscribeAddresses)': feed(derive(entries, (addresses) => ({ addresses: [...addresses] }))),
    'pri(accounts.saveRecent)': async ({ accountId, chain }) => {
      const address = await checkedAddress(accountId);
      const isOwn = findAccount(keyring.accounts.get(), address) !== undefined;
      // The list is read after the await, so a change made while the address was being checked is
      // not overwritten.
      return change(isOwn ? entries.get() : withRecent(entries.get(), address, chain));
    },
    'pri(accounts.editContact)': async ({ address, meta }) => {
      const checked = await checkedAddress(address);
      return change(withContact(entries.get(), checked, meta.name));
    },
    'pri(accounts.deleteContact)': ({ address }) => change(withoutAddress(entries.get(), canonicalAddress(address))),
  } satisfies Partial<AreaHandlers>;
}
