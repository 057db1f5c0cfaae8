import { isEthereumAddress } from '@/base/addresses/codec';
import { reformatAddress } from '@/base/addresses/reformatAddress';

/** EVM addresses match in any letter case, SS58 addresses under any prefix, other texts exactly. */
export function isSameAddress(first: string, second: string): boolean {
  return isEthereumAddress(first)
    ? first.toLowerCase() === second.toLowerCase()
    : reformatAddress(first, 0) === reformatAddress(second, 0);
}
