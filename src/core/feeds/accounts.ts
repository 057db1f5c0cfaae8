/*
 * Fills the accountState slice from three engine subscriptions: the accounts with the current
 * address, the keyring state and the address book. The last two go to the store as they come,
 * while the account list is first turned into a current account, a tree and a master account. The
 * test calls updateAccountData directly, without an engine.
 */
import { canDerive } from '@/base/accounts/keyTypes';
import type { AccountsWithCurrentAddress } from '@/core/messages/records/accounts';
import * as accountState from '@/core/store/slices/accountState';
import { updater } from '@/core/store/updater';
import { buildHierarchy } from './buildHierarchy';
import { makeFeed } from './makeFeed';

export const updateCurrentAccountState = updater(accountState.updateCurrentAccount);
export const updateAccountsContext = updater(accountState.updateAccountsContext);

export function updateAccountData({ accounts, currentAddress }: AccountsWithCurrentAddress): void {
  // An address that matches nothing falls back to the first account in the engine's order, not in
  // the sorted one; an empty list gives undefined, stored as null.
  const current = new Map(accounts.map((account) => [account.address, account])).get(currentAddress) ?? accounts[0];
  const hierarchy = buildHierarchy(accounts);
  // Searches the top level in its sorted order, so renaming accounts can change which one is
  // master.
  const master = hierarchy.find(({ isExternal, type }) => !isExternal && canDerive(type));
  updateCurrentAccountState(current ?? null);
  updateAccountsContext({ accounts, hierarchy, master });
}
export const subscribeAccountsData = makeFeed(
  'subscribeAccountsData',
  'accountState',
  'pri(accounts.subscribeWithCurrentAddress)',
  updateAccountData,
);

export const updateKeyringState = updater(accountState.updateKeyringState);
export const subscribeKeyringState = makeFeed(
  'subscribeCurrentAccount',
  'accountState',
  'pri(keyring.subscribe)',
  updateKeyringState,
);

export const updateAddressBook = updater(accountState.updateAddressBook);
export const subscribeAddressBook = makeFeed(
  'subscribeAddressBook',
  'accountState',
  'pri(accounts.subscribeAddresses)',
  updateAddressBook,
);
