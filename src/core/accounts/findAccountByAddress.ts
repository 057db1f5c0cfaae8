import type { WalletAccount } from '@/base/records/accounts';
import { findByAddress } from './findByAddress';

/** The account with an address in any format. For the exact text see `@/base/accounts/findAccountByAddress`. */
export const findAccountByAddress = (
  accounts: WalletAccount[] | undefined,
  address: string | null | undefined,
): WalletAccount | null => findByAddress(accounts, address);
