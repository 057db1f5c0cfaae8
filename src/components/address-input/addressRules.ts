import { isEthereumAddress, isSs58Address } from '@/base/addresses/codec';
import { isRecipientAddress } from '@/base/addresses/isRecipientAddress';
import { isValidBitcoinAddress } from '@/base/addresses/isValidBitcoinAddress';
import { reformatAddress } from '@/base/addresses/reformatAddress';
import type { AddressBookEntry, WalletAccount } from '@/base/records/accounts';
import { toShort } from '@/base/toShort';

/** The chain for which an address is entered. */
export interface TargetChain {
  /** Its slug. */
  chain?: string;
  addressPrefix?: number;
  networkGenesisHash?: string;
}

/** An account or a contact of the user. */
export type KnownAddress = WalletAccount | AddressBookEntry;

/**
 * Whether an address is noted as recently used: not one that is written for another chain, nor a key in hexadecimal,
 * which may be a private key that was pasted by mistake.
 */
export const isNotedAsRecent = (address: string, addressPrefix?: number): boolean =>
  isEthereumAddress(address) ||
  isValidBitcoinAddress(address) ||
  (isSs58Address(address) && (addressPrefix === undefined || reformatAddress(address, addressPrefix) === address));

function canBeUsedOn(known: KnownAddress, networkGenesisHash = ''): boolean {
  const isBoundToChains = 'isHardware' in known && known.isHardware && !isEthereumAddress(known.address);
  return !isBoundToChains || Boolean(known.availableGenesisHashes?.includes(networkGenesisHash));
}

/** The text that replaces the entered one; null when the field leaves it alone. */
export function settleAddress(text: string, known: KnownAddress | null, target: TargetChain): string | null {
  if (!isRecipientAddress(text)) return null;
  if (!known) return text;
  return canBeUsedOn(known, target.networkGenesisHash) ? reformatAddress(known.address, target.addressPrefix) : null;
}

/** What the field shows in place of an address: a name or the shortened address, and the chain's own target. */
export function describeAddress(address: string, name: string | undefined, addressPrefix?: number, fitNetwork = false) {
  const hasFormat = addressPrefix !== undefined;
  const formatted = hasFormat ? reformatAddress(address, addressPrefix) : address;
  const showAlias = Boolean(name) || (hasFormat && !fitNetwork);
  return { label: name || toShort(address, 9, 9), alias: showAlias ? `(${toShort(formatted, 4, 4)})` : undefined };
}
