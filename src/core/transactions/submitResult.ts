import type { AmountData } from '@/core/messages/records/balances';
import type { TransactionResponse } from '@/core/messages/records/transactions';

/** They mark an error as one of the balance, in each language in which the engine can say it. */
export const insufficientMessages = ['残高不足', 'Недостаточный баланс', 'Insufficient balance'];

export const isInsufficientBalance = (message: string): boolean =>
  insufficientMessages.some((text) => message.includes(text));

const LOST_CONNECTION = [
  'UnknownError Connection to Indexed DataBase server lost',
  'Provided address is invalid, the capitalization checksum test failed',
  'connection not open on send()',
];

/** What the engine's answer means to the user. */
export type SubmitResult =
  | { type: 'accepted'; id: string }
  /** The user has declined: there is nothing to report. */
  | { type: 'rejected' }
  /** The name is missing when the engine does not say which network it is. */
  | { type: 'networkOutdated'; chainName?: string }
  | { type: 'connectionLost' }
  | { type: 'insufficientBalance'; message: string; estimateFee: AmountData }
  | { type: 'refused'; message: string }
  | { type: 'nothing' };

export function readSubmitResult({ id, errors, warnings, estimateFee }: TransactionResponse): SubmitResult {
  const [error] = errors;
  if (!error) {
    const [warning] = warnings;
    if (warning) return { type: 'refused', message: warning.message };
    return id ? { type: 'accepted', id } : { type: 'nothing' };
  }
  const { message } = error;
  if (message === 'Rejected by user') return { type: 'rejected' };
  if (message.startsWith('Unable to fetch staking data.')) {
    return { type: 'networkOutdated', chainName: message.split('"')[1] };
  }
  if (LOST_CONNECTION.some((text) => message.startsWith(text))) return { type: 'connectionLost' };
  if (isInsufficientBalance(message) && estimateFee) return { type: 'insufficientBalance', message, estimateFee };
  return { type: 'refused', message };
}
