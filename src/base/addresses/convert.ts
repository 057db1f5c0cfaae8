import { decodeAddress, encodeAddress, encodeEthereumAddress, isAddress, isEthereumAddress } from './codec';
import { isBitcoinAddress } from './isBitcoinAddress';
import { reformatAddress } from './reformatAddress';

/** The EVM account that a Substrate key controls on EVM-compatible chains: its first 20 bytes. */
export const convertToEvmAddress = (substrateAddress: string): string =>
  encodeEthereumAddress(decodeAddress(substrateAddress).subarray(0, 20));

/** The address in the generic format; EVM addresses stay. */
export const simpleAddress = (address: string): string =>
  isEthereumAddress(address) ? address : encodeAddress(decodeAddress(address));

/** One text for all ways to write an address; other texts stay. */
export function quickFormatAddressToCompare(text: string): string {
  if (isEthereumAddress(text) || isBitcoinAddress(text)) return text.toLowerCase();
  return isAddress(text) ? reformatAddress(text).toLowerCase() : text;
}

export function isValidSubstrateAddress(text: string): boolean {
  try {
    encodeAddress(decodeAddress(text));
    return true;
  } catch {
    return false;
  }
}
