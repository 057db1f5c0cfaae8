import { canDerive } from '@/base/accounts/keyTypes';
import { EVM_ACCOUNT_TYPE } from '@/base/constants';
import type { WalletAccount } from '@/base/records/accounts';

/** Whether further accounts can be made of this one. Of the EVM accounts only those with a phrase have any. */
export const isDerivable = ({ type, isExternal, isMasterAccount }: WalletAccount): boolean =>
  !isExternal && canDerive(type) && (type !== EVM_ACCOUNT_TYPE || isMasterAccount === true);
