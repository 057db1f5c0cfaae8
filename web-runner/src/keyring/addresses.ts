import { isHex, u8aToHex } from '@polkadot/util';
import { decodeAddress, encodeAddress, ethereumEncode, isEthereumAddress } from '@polkadot/util-crypto';
import { GENERIC_PREFIX } from '@/base/constants';

/** That of a key in hexadecimal. The time to read base 58 grows with the square of a text's length. */
const LONGEST = 66;

function decode(text: string): Uint8Array {
  if (text.length > LONGEST) throw new Error('This is not a valid address');
  return decodeAddress(text);
}

export const isEvmForm = (text: string) => /^0x[0-9a-f]{40}$/i.test(text);

/**
 * The one text for all writings of an address: the generic form for Substrate, letter case by the checksum for EVM.
 * Makes addresses comparable and judges none: what it does not know comes back as it is.
 */
export function canonicalAddress(text: string): string {
  if (isEvmForm(text)) return ethereumEncode(text.toLowerCase());
  if (isHex(text)) return text;
  try {
    return encodeAddress(decode(text), GENERIC_PREFIX);
  } catch {
    // Bech32 addresses may come in capitals; in the older Bitcoin addresses the letter case counts.
    return /^(bc|tb)1/i.test(text) ? text.toLowerCase() : text;
  }
}

/** The canonical text of a valid Substrate or EVM address, null for anything else, Bitcoin addresses included. */
export function readAddress(text: string): string | null {
  const address = canonicalAddress(text.trim());
  if (!isEvmForm(address)) return !isHex(address) && isSubstrateAddress(address) ? address : null;
  // One letter case throughout carries no checksum.
  const digits = text.trim().slice(2);
  const hasChecksum = digits !== digits.toLowerCase() && digits !== digits.toUpperCase();
  return hasChecksum && !isEthereumAddress(text.trim()) ? null : address;
}

function isSubstrateAddress(text: string): boolean {
  try {
    return decode(text).length === 32;
  } catch {
    return false;
  }
}

/** The bytes that an address stands for, as hexadecimal text; a Bitcoin address stands for itself. */
export function addressBytes(address: string): string {
  return isEvmForm(address)
    ? address.toLowerCase()
    : isSubstrateAddress(address)
      ? u8aToHex(decodeAddress(address))
      : address;
}
