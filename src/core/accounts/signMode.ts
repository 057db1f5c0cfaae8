/*
 * Derives from an account's flags how it signs, and from that mode whether this app can do it. The
 * result of getSignMode is meant as the input of accountCanSign, which looks it up in
 * MODE_CAN_SIGN.
 */
import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { WalletAccount } from '@/base/records/accounts';
import type { ValueOf } from '@/base/ValueOf';

/** How an account signs. */
export const AccountSignMode = {
  PASSWORD: 'password',
  QR: 'qr',
  LEDGER: 'ledger',
  READ_ONLY: 'readonly',
  ALL_ACCOUNT: 'ALL_ACCOUNT',
  UNKNOWN: 'unknown',
} as const;
export type AccountSignMode = ValueOf<typeof AccountSignMode>;

/** The modes in which this app can sign. */
export const MODE_CAN_SIGN: readonly AccountSignMode[] = [AccountSignMode.PASSWORD, AccountSignMode.QR];

export function getSignMode(account: WalletAccount | null | undefined): AccountSignMode {
  if (!account) return AccountSignMode.UNKNOWN;
  if (isAccountAll(account.address)) return AccountSignMode.ALL_ACCOUNT;
  // The hardware and read-only flags are looked at only for external accounts.
  if (!account.isExternal) return AccountSignMode.PASSWORD;
  // Comes before the read-only test, so an account with both flags is a ledger one.
  if (account.isHardware) return AccountSignMode.LEDGER;
  return account.isReadOnly ? AccountSignMode.READ_ONLY : AccountSignMode.QR;
}

export const getAccountSignMode = getSignMode;

export const accountCanSign = (mode: AccountSignMode): boolean => MODE_CAN_SIGN.includes(mode);
