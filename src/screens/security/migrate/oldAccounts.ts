import type { WalletAccount } from '@/base/records/accounts';
import { isOwnAccount, lacksMasterPassword } from '@/core/accounts/isOwnAccount';

export interface OldAccounts {
  /** Those that this visit is about, moved or not. */
  all: WalletAccount[];
  /** Those that are still encrypted with a password of their own. */
  left: WalletAccount[];
}

/** `setAside`: addresses of the accounts that had the master password before the visit. */
export function findOldAccounts(accounts: WalletAccount[], setAside: ReadonlySet<string>): OldAccounts {
  const all = accounts.filter(
    (account) => isOwnAccount(account) && !(account.isMasterPassword && setAside.has(account.address)),
  );
  return { all, left: all.filter(lacksMasterPassword) };
}

const twoDigits = (count: number) => String(count).padStart(2, '0');

/** "02/05" while the second of five is current. */
export const countOldAccounts = ({ all, left }: OldAccounts): string =>
  `${twoDigits(all.length - left.length + 1)}/${twoDigits(all.length)}`;
