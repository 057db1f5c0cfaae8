import { useSelector } from 'react-redux';
import type { WalletAccount } from '@/base/records/accounts';
import type { AccountState } from '@/core/store/slices/accountState';
import { isOwnAccount } from './isOwnAccount';

export const HALVERN_ACCOUNT_NAME = 'Orvantic Account';

/**
 * The wallet's own Substrate accounts keep one name, and can be neither exported nor removed. An account that is only
 * watched or signs elsewhere must never look like one of them.
 */
export const isHalvernAccount = (accounts: WalletAccount[], address: string): boolean =>
  address.startsWith('5') && accounts.some((account) => account.address === address && isOwnAccount(account));

export const useIsHalvernAccount = (address: string): boolean =>
  useSelector((state: { accountState: Pick<AccountState, 'accounts'> }) =>
    isHalvernAccount(state.accountState.accounts, address),
  );
