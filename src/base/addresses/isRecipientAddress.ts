import { isAddress } from './codec';
import { isValidBitcoinAddress } from './isValidBitcoinAddress';

/** Whether money can be sent to the text on any chain at all. */
export const isRecipientAddress = (text: string): boolean => isAddress(text) || isValidBitcoinAddress(text);
