import { isEthereumAddress } from './codec';
import { reformatAddress } from './reformatAddress';

/** EVM addresses match in any letter case, SS58 addresses under any prefix, other texts exactly. */
export function isSameAddress(first: string, second: string): boolean {
  return isEthereumAddress(first)
    ? first.toLowerCase() === second.toLowerCase()
    : reformatAddress(first, 0) === reformatAddress(second, 0);
}
