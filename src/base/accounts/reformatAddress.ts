import { isAddress } from '@/base/addresses/codec';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import { reformatAddress as reformat } from '@/base/addresses/reformatAddress';
import { GENERIC_PREFIX } from '@/base/constants';

/** The rule for account addresses: like the one for any address, but Bitcoin addresses and an absent one stay. */
export function reformatAddress<T extends string | null | undefined>(
  address: T,
  networkPrefix = GENERIC_PREFIX,
  isEthereum = false,
): T | string {
  if (!address || isBitcoinAddress(address) || !isAddress(address)) return address;
  return reformat(address, networkPrefix, isEthereum);
}
