/*
 * Turns an error type into an error that carries a text for the user. The table holds a default
 * text for many types, and the class picks between the caller's own message, that default and the
 * bare type. The type itself is passed on to QLError along with the text, so callers can tell
 * apart two errors that read the same, such as NOT_ENOUGH_BALANCE and NOT_ENOUGH_FEE.
 */
import { detectTranslate } from '@/base/detectTranslate';
import { YieldValidationStatus } from '@/base/enums/earning';
import { BasicTxErrorType, StakingTxErrorType, TransferTxErrorType } from '@/base/enums/errorTypes';
import { SwapErrorType } from '@/base/enums/swap';
import { QLError } from '@/base/errors/QLError';
import { ownValue } from '@/base/ownValue';

/**
 * The values of these five enums share one table of texts, so a value that occurs in two of them
 * would get the same row. The table is keyed by plain strings, which means that the type checker
 * does not ask for a row when a member is added.
 */
type ErrorType = BasicTxErrorType | StakingTxErrorType | TransferTxErrorType | YieldValidationStatus | SwapErrorType;

/**
 * Shared by INVALID_PARAMS and INTERNAL_ERROR, whose cause the user cannot mend.
 */
const contactSupport = detectTranslate('Undefined error. Please contact Quillet support');

/** The app acts on some of these texts. */
export const TRANSACTION_ERROR_DEFAULTS: Readonly<Record<string, { message: string; code?: number }>> = {
  [BasicTxErrorType.NOT_ENOUGH_BALANCE]: { message: detectTranslate('Insufficient balance') },
  [BasicTxErrorType.CHAIN_DISCONNECTED]: { message: detectTranslate('Network is disconnected') },
  [BasicTxErrorType.INVALID_PARAMS]: { message: contactSupport },
  [BasicTxErrorType.INTERNAL_ERROR]: { message: contactSupport },
  [BasicTxErrorType.DUPLICATE_TRANSACTION]: {
    message: detectTranslate('Another transaction is in queue. Please try again later'),
  },
  [BasicTxErrorType.UNABLE_TO_SIGN]: { message: detectTranslate('Unable to sign') },
  [BasicTxErrorType.USER_REJECT_REQUEST]: { message: detectTranslate('Rejected by user') },
  [BasicTxErrorType.UNABLE_TO_SEND]: { message: detectTranslate('Unable to send') },
  [BasicTxErrorType.SEND_TRANSACTION_FAILED]: { message: detectTranslate('Send transaction failed') },
  [BasicTxErrorType.NOT_ENOUGH_EXISTENTIAL_DEPOSIT]: {
    message: detectTranslate(
      'Insufficient balance to cover existential deposit. Please decrease the transaction amount or increase your current balance',
    ),
  },
  [BasicTxErrorType.UNSUPPORTED]: { message: detectTranslate('This feature is not available with this token') },
  [BasicTxErrorType.TIMEOUT]: { message: detectTranslate('Transaction timeout') },
  [StakingTxErrorType.NOT_ENOUGH_MIN_STAKE]: { message: detectTranslate('Not enough min stake') },
  [StakingTxErrorType.EXCEED_MAX_NOMINATIONS]: { message: detectTranslate('Exceed max nominations') },
  [StakingTxErrorType.EXIST_UNSTAKING_REQUEST]: { message: detectTranslate('Exist unstaking request') },
  [StakingTxErrorType.INVALID_ACTIVE_STAKE]: {
    message: detectTranslate(
      'Invalid. If you unstake this amount your active stake would fall below minimum active threshold',
    ),
  },
  [StakingTxErrorType.EXCEED_MAX_UNSTAKING]: {
    message: detectTranslate('You reached the maximum number of unstake requests'),
  },
  [StakingTxErrorType.INACTIVE_NOMINATION_POOL]: { message: detectTranslate('Invalid. Inactive nomination pool') },
  [StakingTxErrorType.CAN_NOT_GET_METADATA]: {
    message: detectTranslate('Unable to fetch staking data. Re-enable current network and try again'),
  },
  [TransferTxErrorType.RECEIVER_NOT_ENOUGH_EXISTENTIAL_DEPOSIT]: {
    message: detectTranslate('Receiver is not enough existential deposit'),
  },
  [YieldValidationStatus.NOT_ENOUGH_FEE]: { message: detectTranslate('Insufficient balance') },
  [YieldValidationStatus.NOT_ENOUGH_MIN_JOIN_POOL]: { message: detectTranslate('Not enough min earning amount') },
  [SwapErrorType.QUOTE_TIMEOUT]: { message: detectTranslate('Quote timeout') },
  [SwapErrorType.INVALID_RECIPIENT]: { message: detectTranslate('Invalid recipient') },
};

/** A reason not to make a transaction, in words for the user. */
export class TransactionError extends QLError {
  /**
   * Extra data goes to QLError as it is and plays no part in the choice of the text.
   */
  constructor(errorType: ErrorType, message?: string, data?: unknown) {
    const row = ownValue(TRANSACTION_ERROR_DEFAULTS, errorType);
    // An empty message counts as none, because of ||. QUOTE_TIMEOUT without a message reads 'Quote
    // timeout', and a type without a row shows its own value, so the text is not left undefined.
    // The code comes from the row even when the caller gives a message.
    super(errorType, message || row?.message || errorType, row?.code, data);
  }
}
