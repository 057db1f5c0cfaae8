/*
 * Decides whether tokens can go to an address and returns the first trouble found as a message, or
 * undefined. The checks move from the address alone to the route and then to the wallet's
 * accounts: presence and form, verification on Halvern, the address format of the destination, the
 * kind of address, and last whether a recipient account of the wallet can use the chain. Only the
 * verification has to wait for a request.
 */
import { isRecipientAddress } from '@/base/addresses/isRecipientAddress';
import { isSameAddress } from '@/base/addresses/isSameAddress';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import { ownValue } from '@/base/ownValue';
import type { WalletAccount } from '@/base/records/accounts';
import type { ChainInfo, ChainInfoMap } from '@/chain-registry/types';
import { findAccountByAddress } from '@/core/accounts/findAccountByAddress';
import { isOutOfReach } from '@/core/accounts/isOutOfReach';
import { getAddressKind, getChainKind } from '@/core/chains/addressKind';
import { isHalvernChain } from '@/core/chains/isHalvernChain';
import { checkVerifiedUser } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';

export const NOT_VERIFIED = 'Recipient address is not verified on Halvern network';

export interface SendRoute {
  from: string;
  /** Slug of the chain on which the transfer starts, and of the one on which it arrives. */
  chain: string;
  destChain: string;
}

/** Both ends of Halvern are open to its verified users only. Without an answer nobody counts as one. */
export const isRecipientVerified = async (
  to: string,
  { chain, destChain }: Omit<SendRoute, 'from'>,
): Promise<boolean> =>
  (!isHalvernChain(chain) && !isHalvernChain(destChain)) || (await checkVerifiedUser(to).catch(() => false));

const mustBeType = (type: string) => i18n.formatString(i18n.errorMessage.recipientAddressMustBeType, type);

/** What is sent to an address of another kind is lost. */
function checkKind(to: string, { from, chain, destChain }: SendRoute, destination: ChainInfo): string | undefined {
  const kind = getAddressKind(to);
  // Within one chain, sender and recipient must differ and be of the same kind. Across chains the
  // kind of the destination decides, and sending to one's own address is allowed, since the tokens
  // still move from one chain to the other.
  if (chain === destChain) {
    if (isSameAddress(from, to)) return i18n.errorMessage.sameAddressError;
    return getAddressKind(from) === kind ? undefined : i18n.errorMessage.notSameAddressTypeError;
  }
  const wanted = getChainKind(destination);
  if (wanted === kind) return undefined;
  return wanted === 'BITCOIN'
    ? 'Recipient address must be a valid Bitcoin address for Bitcoin transactions'
    : mustBeType(wanted === 'ETHEREUM' ? 'EVM' : 'substrate');
}

/** What is wrong with the recipient, if anything is. */
export async function checkRecipient(
  to: string,
  route: SendRoute,
  { accounts, chainInfoMap }: { accounts: WalletAccount[]; chainInfoMap: ChainInfoMap },
): Promise<string | undefined> {
  const { errorMessage } = i18n;
  if (!to) return errorMessage.recipientAddressIsRequired;
  if (!isRecipientAddress(to)) return errorMessage.invalidRecipientAddress;
  const destination = ownValue(chainInfoMap, route.destChain);
  // While the sender, the source or the destination is unknown there is no route to judge, so a
  // well-formed address passes for now.
  if (!route.from || !route.chain || !destination) return undefined;

  if (!(await isRecipientVerified(to, route))) return NOT_VERIFIED;
  const isSubstrate = getAddressKind(to) === 'SUBSTRATE';
  // The address has to be written with the prefix of the destination already. In the tests, the
  // form that begins with `5Grw` is refused on Polkadot, whose prefix is 0, while the form of the
  // same key that begins with `15oF` passes.
  if (isSubstrate && reformatAddress(to, destination.substrateInfo?.addressPrefix) !== to) {
    return i18n.formatString(errorMessage.recipientAddressInvalid, destination.name);
  }
  const wrongKind = checkKind(to, route, destination);
  if (wrongKind) return wrongKind;
  return isOutOfReach(findAccountByAddress(accounts, to), destination)
    ? `'Wrong network. Your Ledger account is not supported by ${destination.name || 'Unknown'}. Please choose another receiving account and try again.'`
    : undefined;
}
