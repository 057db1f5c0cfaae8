import type { WalletAccount } from '@/base/records/accounts';

/** The account with exactly this address text. For an address in any format see `@/core/accounts`. */
export const findAccountByExactAddress = (accounts: WalletAccount[], address: string): WalletAccount | null =>
  accounts.find((account) => account.address === address) ?? null;
