/*
 * Finds a fee that is neither missing, empty nor '0'.
 */
import type { TransactionHistoryItem } from '@/core/messages/records/history';

export const isAbleToShowFee = ({ fee }: Pick<TransactionHistoryItem, 'fee'>): boolean =>
  !!fee?.value && fee.value !== '0';
