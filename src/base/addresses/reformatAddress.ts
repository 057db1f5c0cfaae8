import { GENERIC_PREFIX } from '@/base/constants';
import { decodeAddress, encodeAddress, encodeEthereumAddress, isEthereumAddress } from './codec';
import { isAccountAll } from './isAccountAll';

/**
 * The address as a chain writes it: with its prefix, or in EVM form. EVM addresses, "ALL" and what can't be read come
 * back unchanged, an absent address as an empty text.
 */
export function reformatAddress(
  address: string | null | undefined,
  networkPrefix = GENERIC_PREFIX,
  isEthereum = false,
): string {
  if (!address) return '';
  if (isEthereumAddress(address) || isAccountAll(address)) return address;
  try {
    const key = decodeAddress(address);
    if (isEthereum) return encodeEthereumAddress(key);
    return networkPrefix < 0 ? address : encodeAddress(key, networkPrefix);
  } catch {
    return address;
  }
}
