import { useSelector } from 'react-redux';
import type { WalletAccount } from '@/base/records/accounts';
import type { AccountState } from '@/core/store/slices/accountState';
import { findAccountByAddress } from './findAccountByAddress';

const selectAccounts = (state: { accountState: Pick<AccountState, 'accounts'> }) => state.accountState.accounts;

/** The wallet's account with this address, in whatever format it is written. */
export const useGetAccountByAddress = (address: string | null | undefined): WalletAccount | null =>
  findAccountByAddress(useSelector(selectAccounts), address);
