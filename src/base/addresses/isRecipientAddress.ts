import { isEthereumAddress, isSs58Address } from './codec';
import { isValidBitcoinAddress } from './isValidBitcoinAddress';

/**
 * Whether money can be sent to the text on any chain at all. Not to a key in hexadecimal, although it decodes: a private
 * key looks just the same, and what is sent to it is lost.
 */
export const isRecipientAddress = (text: string): boolean =>
  isSs58Address(text) || isEthereumAddress(text) || isValidBitcoinAddress(text);
