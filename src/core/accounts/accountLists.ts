/*
 * Offers a filter and a comparator for account lists; neither changes an account.
 */
import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { WalletAccount } from '@/base/records/accounts';

export const filterNotReadOnlyAccount = (accounts: WalletAccount[]): WalletAccount[] =>
  accounts.filter(({ isReadOnly }) => !isReadOnly);

/** Sorts by name, the entry for all accounts first. */
export function funcSortByName(first: WalletAccount, second: WalletAccount): number {
  if (isAccountAll(second.address)) return 3;
  if (isAccountAll(first.address)) return -3;
  // A missing name counts as empty text, so an unnamed account comes before the named ones.
  return (first.name ?? '').toLowerCase() > (second.name ?? '').toLowerCase() ? 1 : -1;
}
