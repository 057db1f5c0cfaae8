import { EyeIcon, HardDrivesIcon, QrCodeIcon, type Icon as PhosphorIcon } from 'phosphor-react-native';
import type { WalletAccount } from '@/base/records/accounts';
import { AccountSignMode, getAccountSignMode } from '@/core/accounts/signMode';

const icons: Partial<Record<AccountSignMode, PhosphorIcon>> = {
  [AccountSignMode.QR]: QrCodeIcon,
  [AccountSignMode.READ_ONLY]: EyeIcon,
  [AccountSignMode.LEDGER]: HardDrivesIcon,
};

/** The sign of an account whose key lies elsewhere. */
export function useGetAvatarSubIcon(account: WalletAccount | null, size: number) {
  const Icon = icons[getAccountSignMode(account)];
  return Icon && { size, Icon };
}
