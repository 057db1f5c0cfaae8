/*
 * Mirrors the accounts, the lock state and the address book of the engine, and keeps a few fields
 * about the user beside them. The four `update` actions bring engine data and mark the slice
 * ready; the `setUser` actions change one text each and leave `storeStatus` alone. On REHYDRATE
 * only the user fields are taken from the record, so late stored data can't overwrite accounts
 * that have already arrived.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { AddressBookEntry, KeyringState, WalletAccount } from '@/base/records/accounts';
import { isNoAccount } from '@/core/accounts/isNoAccount';
import type { AddressBook } from '@/core/messages/records/accounts';
import type { RestoreAction } from '@/core/store/RestoreAction';
import { StoreStatus } from '@/core/store/StoreStatus';

/** An account with the accounts derived from it. */
export interface AccountWithChildren extends WalletAccount {
  children?: AccountWithChildren[];
}

export interface AccountsContext {
  /** The entry "ALL" included. */
  accounts: WalletAccount[];
  hierarchy: AccountWithChildren[];
  /** The first account from which others can be derived. */
  master?: WalletAccount;
}

/** What the app keeps about the user of the user service. */
export interface UserFields {
  username: string;
  userEmail: string;
  userHalvernAddress: string;
  userReferralCode: string;
  userReferralUrl: string;
}

export interface AccountState extends AccountsContext, KeyringState, UserFields {
  currentAccount: WalletAccount | null;
  /** The current account is the entry "ALL". */
  isAllAccount: boolean;
  /**
   * Derived from `accounts` in `updateAccountsContext`, so it must not be set on its own.
   */
  isNoAccount: boolean;
  contacts: AddressBookEntry[];
  recent: AddressBookEntry[];
  storeStatus: StoreStatus;
}

const initialState: AccountState = {
  currentAccount: null,
  isAllAccount: false,
  isNoAccount: true,
  isReady: false,
  hasMasterPassword: false,
  isLocked: true,
  username: '',
  userEmail: '',
  userHalvernAddress: '',
  userReferralCode: '',
  userReferralUrl: '',
  accounts: [],
  contacts: [],
  hierarchy: [],
  recent: [],
  storeStatus: StoreStatus.INIT,
};

/**
 * Only the fields named here are copied from the record, so a new user field has to be added to
 * this list as well.
 */
const userFields = ['userEmail', 'userReferralCode', 'username', 'userHalvernAddress', 'userReferralUrl'] as const;

const accountState = createSlice({
  name: 'accountState',
  initialState,
  reducers: {
    // Merges the payload into the slice, so accounts and user fields stay.
    updateKeyringState: (state, { payload }: PayloadAction<KeyringState>) => {
      Object.assign(state, payload, { storeStatus: StoreStatus.READY });
    },
    updateAccountsContext: (state, { payload }: PayloadAction<AccountsContext>) => {
      // The flag is worked out in the same step as the list, so no screen sees one without the
      // other. As `accounts` includes the entry "ALL", its length is not the number of real
      // accounts.
      Object.assign(state, payload, { isNoAccount: isNoAccount(payload.accounts), storeStatus: StoreStatus.READY });
    },
    updateCurrentAccount: (state, { payload }: PayloadAction<WalletAccount | null>) => {
      state.currentAccount = payload;
      // Kept in step with `currentAccount` here; null is allowed and means that no account is
      // chosen.
      state.isAllAccount = isAccountAll(payload?.address);
      state.storeStatus = StoreStatus.READY;
    },
    updateAddressBook: (state, { payload }: PayloadAction<AddressBook>) => {
      // The engine sends one list, and each entry lands in exactly one of the two, in its old
      // order. An entry without `isRecent` counts as a contact.
      state.contacts = payload.addresses.filter(({ isRecent }) => !isRecent);
      state.recent = payload.addresses.filter(({ isRecent }) => isRecent);
      state.storeStatus = StoreStatus.READY;
    },
    setUsername: (state, { payload }: PayloadAction<string>) => {
      state.username = payload;
    },
    setUserEmail: (state, { payload }: PayloadAction<string>) => {
      state.userEmail = payload;
    },
    setUserHalvernAddress: (state, { payload }: PayloadAction<string>) => {
      state.userHalvernAddress = payload;
    },
    setUserReferralCode: (state, { payload }: PayloadAction<string>) => {
      state.userReferralCode = payload;
    },
    setUserReferralUrl: (state, { payload }: PayloadAction<string>) => {
      state.userReferralUrl = payload;
    },
  },
  extraReducers: (builder) =>
    // The engine may have sent accounts already: only what it doesn't know comes from the record.
    builder.addCase(REHYDRATE, (state, { payload }: RestoreAction<{ accountState: Partial<UserFields> }>) => {
      // A stored value wins, even an empty text, because `??` passes over only null and undefined.
      // With "ann" stored, `username` becomes "ann"; with no such field, or in the REHYDRATE of
      // another record, it stays as it is.
      for (const field of userFields) state[field] = payload?.accountState?.[field] ?? state[field];
    }),
});

export const {
  updateKeyringState,
  updateAccountsContext,
  updateCurrentAccount,
  updateAddressBook,
  setUsername,
  setUserEmail,
  setUserHalvernAddress,
  setUserReferralCode,
  setUserReferralUrl,
} = accountState.actions;
export default accountState.reducer;
