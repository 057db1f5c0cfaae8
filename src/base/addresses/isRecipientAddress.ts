import { isAddress } from '@/base/addresses/codec';
import { isValidBitcoinAddress } from '@/base/addresses/isValidBitcoinAddress';

/** Whether money can be sent to the text on any chain at all. */
export const isRecipientAddress = (text: string): boolean => isAddress(text) || isValidBitcoinAddress(text);
