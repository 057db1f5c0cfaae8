import { filterAndSortingAccountByAuthType } from '@/base/accounts/filterAndSortingAccountByAuthType';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import type { AccountAuthType, WalletAccount } from '@/base/records/accounts';

/** The accounts that a site may have. It can do nothing with Bitcoin accounts, whichever kind it asks for. */
export const filterAuthorizeAccounts = (
  accounts: WalletAccount[],
  accountAuthType: AccountAuthType = 'both',
): WalletAccount[] =>
  filterAndSortingAccountByAuthType(accounts, accountAuthType).filter(({ address }) => !isBitcoinAddress(address));
