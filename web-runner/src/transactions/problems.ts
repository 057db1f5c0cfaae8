import { BasicTxErrorType, BasicTxWarningCode, TransferTxErrorType } from '@/base/enums/errorTypes';
import { within } from '@/base/within';
import type { AmountData } from '@/core/messages/records/balances';
import type { TransactionResponse } from '@/core/messages/records/transactions';
import { readableText } from '../transport/readableText';

const texts = {
  [BasicTxErrorType.NOT_ENOUGH_BALANCE]: 'Insufficient balance',
  [BasicTxErrorType.NOT_ENOUGH_EXISTENTIAL_DEPOSIT]:
    'Insufficient balance to cover existential deposit. Please decrease the transaction amount or increase your current balance',
  [BasicTxErrorType.CHAIN_DISCONNECTED]: 'Network is disconnected',
  [BasicTxErrorType.INVALID_PARAMS]: 'Undefined error. Please contact Quillet support',
  [BasicTxErrorType.DUPLICATE_TRANSACTION]: 'Another transaction is in queue. Please try again later',
  [BasicTxErrorType.UNSUPPORTED]: 'This feature is not available with this token',
  [TransferTxErrorType.INVALID_TOKEN]: 'The network has no such token',
} as const;

interface Details {
  /** Screens need it beside an insufficient balance. */
  estimateFee?: AmountData;
  /** A warning: the user may want to go on in another way. */
  warningType?: BasicTxWarningCode;
}

/** A reason not to make a transaction, in words for the user. */
export class Problem extends Error {
  readonly details: Details;

  constructor(message: string, details: Details = {}) {
    super(message);
    this.details = details;
  }
}

export const problem = (type: keyof typeof texts, details?: Details): Problem => new Problem(texts[type], details);

/** A rest that the network would not keep for the account. */
export const restTooSmall = (estimateFee?: AmountData): Problem =>
  problem(BasicTxErrorType.NOT_ENOUGH_EXISTENTIAL_DEPOSIT, {
    estimateFee,
    warningType: BasicTxWarningCode.NOT_ENOUGH_EXISTENTIAL_DEPOSIT,
  });

/** What a request is answered when it made no transaction. */
export function toResponse(error: unknown): TransactionResponse {
  const message = readableText(error, texts.INVALID_PARAMS);
  const { estimateFee, warningType } = error instanceof Problem ? error.details : {};
  return {
    errors: warningType ? [] : [{ name: 'Error', message }],
    warnings: warningType ? [{ message, warningType }] : [],
    ...(estimateFee && { estimateFee }),
  };
}

/** Checks end by themselves within this time. */
const CHECK_LIMIT = 20_000;

/** A network that does not answer in time counts as disconnected. */
export async function inTime<Result>(check: Promise<Result>): Promise<Result> {
  let isLate = true;
  try {
    return await within(
      CHECK_LIMIT,
      check.finally(() => (isLate = false)),
    );
  } catch (error) {
    throw isLate ? problem(BasicTxErrorType.CHAIN_DISCONNECTED) : error;
  }
}
