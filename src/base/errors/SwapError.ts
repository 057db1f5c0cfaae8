import { detectTranslate } from '@/base/detectTranslate';
import { SwapErrorType } from '@/base/enums/swap';
import { QLError } from './QLError';

const defaultMessages = new Map<string, string>([
  [SwapErrorType.ERROR_FETCHING_QUOTE, detectTranslate('No swap quote found. Adjust your amount or try again later')],
  [SwapErrorType.NOT_MEET_MIN_SWAP, detectTranslate('Amount too low. Increase your amount and try again')],
  [SwapErrorType.QUOTE_TIMEOUT, detectTranslate('Quote timeout')],
  [SwapErrorType.UNKNOWN, detectTranslate('Undefined error. Check your Internet connection or contact support')],
  [SwapErrorType.ASSET_NOT_SUPPORTED, detectTranslate('This swap pair is not supported')],
  [SwapErrorType.INVALID_RECIPIENT, detectTranslate('Invalid recipient')],
  [
    SwapErrorType.SWAP_EXCEED_ALLOWANCE,
    detectTranslate('You cannot swap all your balance. Lower your amount and try again'),
  ],
  [SwapErrorType.SWAP_NOT_ENOUGH_BALANCE, detectTranslate('You must deposit more funds to swap')],
  [
    SwapErrorType.NOT_ENOUGH_LIQUIDITY,
    detectTranslate('There is not enough liquidity to complete the swap. Lower your amount and try again'),
  ],
  [SwapErrorType.AMOUNT_CANNOT_BE_ZERO, detectTranslate('Amount must be greater than 0')],
]);

export class SwapError extends QLError {
  constructor(errorType: SwapErrorType, message?: string, data?: unknown) {
    super(errorType, message || defaultMessages.get(errorType), undefined, data);
  }
}
