import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { WalletAccount } from '@/base/records/accounts';

/** Whether a list has no account of the user; without a list that is not known yet. */
export const isNoAccount = (accounts: WalletAccount[] | null | undefined): boolean =>
  accounts ? accounts.every(({ address }) => isAccountAll(address)) : false;
