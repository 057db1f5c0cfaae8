/*
 * Narrows an account list to the kinds a site is authorised for, without changing the given array.
 */
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { EVM_ACCOUNT_TYPE } from '@/base/constants';
import type { AccountAuthType, WalletAccount } from '@/base/records/accounts';

/**
 * Goes by the stored type, not the address, so an account without a type counts as Substrate.
 */
const isEvm = ({ type }: WalletAccount) => type === EVM_ACCOUNT_TYPE;

/** The accounts a site may see; for "both", on request, Substrate accounts first. */
export function filterAndSortingAccountByAuthType(
  accounts: WalletAccount[],
  accountAuthType: AccountAuthType,
  isSort = false,
): WalletAccount[] {
  const own = accounts.filter(({ address }) => !isAccountAll(address));
  if (accountAuthType === 'substrate') return own.filter((account) => !isEvm(account));
  if (accountAuthType === 'evm') return own.filter(isEvm);
  // Filtering twice keeps the order within each kind: [evm1, sub1, evm2] becomes [sub1, evm1,
  // evm2].
  return isSort ? [...own.filter((account) => !isEvm(account)), ...own.filter(isEvm)] : own;
}
