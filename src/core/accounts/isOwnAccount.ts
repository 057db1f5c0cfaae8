import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { WalletAccount } from '@/base/records/accounts';

/** The wallet holds the account's key: it is neither the entry "ALL" nor one that is only watched or signs elsewhere. */
export const isOwnAccount = ({ address, isExternal }: WalletAccount): boolean => !isAccountAll(address) && !isExternal;

/** An account from before the master password is still encrypted with a password of its own. */
export const lacksMasterPassword = (account: WalletAccount): boolean =>
  isOwnAccount(account) && !account.isMasterPassword;
