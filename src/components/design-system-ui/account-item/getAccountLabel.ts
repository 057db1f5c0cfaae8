import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { AddressBookEntry } from '@/base/records/accounts';
import { toShort } from '@/base/toShort';
import { findContactByAddress } from '@/core/accounts/findContactByAddress';
import { HALVERN_ACCOUNT_NAME, isHalvernAccount } from '@/core/accounts/halvernAccount';

export interface AccountLabelOptions {
  address: string;
  accountName?: string;
  /** The address is shown although there is no name. */
  fallbackName: boolean;
  preLength: number;
  sufLength: number;
  contacts: AddressBookEntry[];
  allAccountsText: string;
}

/** The name line of an account row, and its address line where there is one. */
export function getAccountLabel(options: AccountLabelOptions): { name: string; address?: string } {
  const { address, accountName, fallbackName, preLength, sufLength, contacts, allAccountsText } = options;
  if (isAccountAll(address)) return { name: allAccountsText };
  const shortAddress = toShort(address, preLength, sufLength);
  return {
    name: getName(address, accountName, contacts) || shortAddress,
    address: fallbackName || accountName ? shortAddress : undefined,
  };
}

/** The wallet's own Substrate accounts all bear one name; other people's keep the one that the user saved. */
function getName(address: string, accountName: string | undefined, contacts: AddressBookEntry[]) {
  if (!isHalvernAccount(address)) return accountName;
  const contact = findContactByAddress(contacts, address);
  return contact ? contact.name || accountName : HALVERN_ACCOUNT_NAME;
}
