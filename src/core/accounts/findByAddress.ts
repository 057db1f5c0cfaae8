import { encodeAddress, isEthereumAddress, tryDecodeAddress } from '@/base/addresses/codec';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';

/** The one text under which an address is stored; null for a text that is no address. */
function storedForm(address: string): string | null {
  if (isAccountAll(address) || isEthereumAddress(address) || isBitcoinAddress(address)) return address;
  const key = tryDecodeAddress(address);
  return key && encodeAddress(key);
}

/** The first entry with an address, in whatever format the address is written. */
export function findByAddress<T extends { address: string }>(
  list: T[] | undefined,
  address: string | null | undefined,
): T | null {
  const wanted = address && storedForm(address)?.toLowerCase();
  return (wanted && list?.find((entry) => entry.address.toLowerCase() === wanted)) || null;
}
