import { isRecipientAddress } from '@/base/addresses/isRecipientAddress';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import type { WalletAccount } from '@/base/records/accounts';
import type { ChainInfo } from '@/chain-registry/types';
import { findAccountByAddress } from '@/core/accounts/findAccountByAddress';
import { isOutOfReach } from '@/core/accounts/isOutOfReach';
import { getAddressKind, isAddressOfChain } from '@/core/chains/addressKind';
import { i18n } from '@/i18n/i18n';

/** Whoever has no address on the chain of the target token has to name one. */
export const needsRecipient = (from: string, target: ChainInfo | undefined): target is ChainInfo =>
  from !== '' && target !== undefined && !isAddressOfChain(from, target);

/** What is wrong with the address to which the swapped tokens go, if anything is. */
export function checkSwapRecipient(to: string, target: ChainInfo, accounts: WalletAccount[]): string | undefined {
  const { errorMessage } = i18n;
  if (!to) return errorMessage.recipientAddressIsRequired;
  if (!isRecipientAddress(to)) return errorMessage.invalidRecipientAddress;
  if (getAddressKind(to) === 'SUBSTRATE' && reformatAddress(to, target.substrateInfo?.addressPrefix) !== to) {
    return i18n.formatString(errorMessage.recipientAddressInvalid, target.name);
  }
  if (!isAddressOfChain(to, target)) return 'Invalid swap recipient account';
  return isOutOfReach(findAccountByAddress(accounts, to), target)
    ? `Wrong network. Your Ledger account is not supported by ${target.name || 'Unknown'}. Please choose another receiving account and try again.`
    : undefined;
}
