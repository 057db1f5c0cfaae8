/*
 * Checks a contact's name and address before saving; each rule returns the message to show, or
 * undefined when nothing is wrong.
 */
import { isRecipientAddress } from '@/base/addresses/isRecipientAddress';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import type { AddressBookEntry } from '@/base/records/accounts';
import { i18n } from '@/i18n/i18n';

/** What is wrong with a contact's name. `address` is the contact's own, when it is saved already. */
export function checkContactName(name: string, contacts: AddressBookEntry[], address?: string): string | undefined {
  const wanted = name.trim();
  if (!wanted) return i18n.errorMessage.contactNameIsRequired;
  // The contact's own entry is skipped, so "Bob" may stay "Bob". Unnamed entries count as empty
  // and cannot match, since `wanted` is not empty here.
  const isTaken = contacts.some(
    (other) => (other.name ?? '').trim() === wanted && !(address && isSameAddress(other.address, address)),
  );
  return isTaken ? i18n.errorMessage.contactNameMustBeUnique : undefined;
}

/**
 * Only an empty string counts as missing; a lone space goes on to the address test.
 */
export function checkContactAddress(address: string): string | undefined {
  if (!address) return i18n.errorMessage.contactAddressIsRequired;
  return isRecipientAddress(address) ? undefined : i18n.errorMessage.invalidContactAddress;
}
