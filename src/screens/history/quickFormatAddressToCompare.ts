import { isSs58Address } from '@/base/addresses/codec';
import { isBitcoinAddress } from '@/base/addresses/isBitcoinAddress';
import { reformatAddress } from '@/base/addresses/reformatAddress';

/** One text for all writings of an address; what is no address stays. */
export function quickFormatAddressToCompare(text: string): string {
  if (/^0x[\da-f]{40}$/i.test(text) || isBitcoinAddress(text)) return text.toLowerCase();
  return isSs58Address(text) ? reformatAddress(text).toLowerCase() : text;
}
