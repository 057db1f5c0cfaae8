import { isAccountAll } from '@/base/addresses/isAccountAll';
import type { WalletAccount } from '@/base/records/accounts';
import { toShort } from '@/base/toShort';
import { HALVERN_ACCOUNT_NAME, isHalvernAccount } from '@/core/accounts/halvernAccount';

export interface AccountLabelOptions {
  address: string;
  accountName?: string;
  /** The address is shown although there is no name. */
  fallbackName: boolean;
  preLength: number;
  sufLength: number;
  /** Those of the wallet. */
  accounts: WalletAccount[];
  allAccountsText: string;
}

/** The name line of an account row, and its address line where there is one. */
export function getAccountLabel(options: AccountLabelOptions): { name: string; address?: string } {
  const { address, accountName, fallbackName, preLength, sufLength, accounts, allAccountsText } = options;
  if (isAccountAll(address)) return { name: allAccountsText };
  const shortAddress = toShort(address, preLength, sufLength);
  return {
    name: (isHalvernAccount(accounts, address) ? HALVERN_ACCOUNT_NAME : accountName) || shortAddress,
    address: fallbackName || accountName ? shortAddress : undefined,
  };
}
