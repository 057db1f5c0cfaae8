import type { AddressBookEntry } from '@/base/records/accounts';
import { findByAddress } from './findByAddress';

/** The saved address, or the account, with an address in any format. */
export const findContactByAddress = <T extends AddressBookEntry>(
  contacts: T[] | undefined,
  address: string | null | undefined,
): T | null => findByAddress(contacts, address);
