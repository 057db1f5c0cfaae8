import type { WalletAccount } from '@/base/records/accounts';
import { AccountSignMode, getSignMode } from '@/core/accounts/signMode';
import { i18n } from '@/i18n/i18n';

/** Why the account can't swap, if it can't. */
export function getSwapRefusal(account: WalletAccount | null): string | undefined {
  if (account?.isHardware) return 'The account you are using is Ledger account, you cannot use this feature with it';
  return getSignMode(account) === AccountSignMode.READ_ONLY ? i18n.notificationMessage.watchOnlyNoti : undefined;
}
