/*
 * Turns the sign mode of the account at an address into a label.
 */
import { AccountSignMode } from '@/core/accounts/signMode';
import { useGetAccountSignModeByAddress } from '@/core/accounts/useGetAccountSignModeByAddress';
import { i18n } from '@/i18n/i18n';

/** What kind of account it is, in words. */
export function useGetAccountTitleByAddress(address: string | undefined): string {
  // Built on each call, so the labels are those that i18n holds at that time. The Record type
  // makes the compiler ask for a label when a sign mode is added.
  const titles: Record<AccountSignMode, string> = {
    [AccountSignMode.LEDGER]: i18n.common.ledgerAccount,
    [AccountSignMode.ALL_ACCOUNT]: i18n.common.allAccounts,
    [AccountSignMode.PASSWORD]: i18n.common.normalAccount,
    [AccountSignMode.QR]: i18n.common.qrSignerAccount,
    [AccountSignMode.READ_ONLY]: i18n.common.watchOnlyAccount,
    [AccountSignMode.UNKNOWN]: i18n.common.unknownAccount,
  };
  return titles[useGetAccountSignModeByAddress(address)];
}
