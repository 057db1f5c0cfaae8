import { isAccountAll } from '@/base/addresses/isAccountAll';
import { ALL_ACCOUNT_KEY } from '@/base/constants';
import type { WalletAccount } from '@/base/records/accounts';
import { filterAuthorizeAccounts } from '@/core/accounts/filterAuthorizeAccounts';

/** Whether each account is ticked, by address; the key of all accounts tells whether every offered one is. */
export type AccountSelection = Readonly<Record<string, boolean>>;

const withAll = (selection: AccountSelection, offered: readonly WalletAccount[]): AccountSelection => ({
  ...selection,
  [ALL_ACCOUNT_KEY]: offered.every(({ address }) => selection[address]),
});

/** What the user has not chosen yet is as the site has it now, also where another kind of account is asked for. */
export const completeSelection = (
  choices: AccountSelection,
  accounts: WalletAccount[],
  offered: readonly WalletAccount[],
  allowed: readonly string[] = [],
): AccountSelection => {
  const present = filterAuthorizeAccounts(accounts).map(({ address }) => [address, allowed.includes(address)] as const);
  return withAll({ ...Object.fromEntries(present), ...choices }, offered);
};

export function toggleAccount(
  selection: AccountSelection,
  address: string,
  offered: readonly WalletAccount[],
): AccountSelection {
  const isSelected = !selection[address];
  const changed = isAccountAll(address) ? offered.map((account) => account.address) : [address];
  return withAll({ ...selection, ...Object.fromEntries(changed.map((key) => [key, isSelected])) }, offered);
}

export const getSelected = (selection: AccountSelection): string[] =>
  Object.keys(selection).filter((address) => selection[address] && !isAccountAll(address));
