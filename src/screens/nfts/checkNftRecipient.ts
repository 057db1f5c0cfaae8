/*
 * Tells why an NFT cannot go to an address, or gives undefined when no check fails. The address
 * itself is tested first, then its fit to the chain, then its relation to the owner, and the first
 * failure decides the message.
 */
import { isEthereumAddress, isSs58Address } from '@/base/addresses/codec';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import type { ChainInfo } from '@/chain-registry/types';
import { i18n } from '@/i18n/i18n';

/** What is wrong with the new owner, if anything is. */
export function checkNftRecipient(to: string, owner: string, chain: ChainInfo | undefined): string | undefined {
  const { errorMessage } = i18n;
  const isEvm = isEthereumAddress(to);
  if (!isEvm && !isSs58Address(to)) return errorMessage.invalidRecipientAddress;
  // A Substrate address has to be written with the chain's own prefix already: a 5Grwva… address
  // is refused on Polkadot, whose prefix is 0.
  if (!isEvm && reformatAddress(to, chain?.substrateInfo?.addressPrefix) !== to) {
    return i18n.formatString(errorMessage.recipientAddressInvalid, chain?.name ?? '');
  }
  if (isSameAddress(to, owner)) return errorMessage.sameAddressError;
  const isOwnerEvm = isEthereumAddress(owner);
  return isEvm === isOwnerEvm
    ? undefined
    : i18n.formatString(errorMessage.recipientAddressMustBeType, isOwnerEvm ? 'evm' : 'substrate');
}
