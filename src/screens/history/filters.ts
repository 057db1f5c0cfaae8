/*
 * Holds the filters of the history list: the options offered and the test behind each. An option's
 * `value` is the key of its test, so the two must be changed together.
 */
import { ExtrinsicStatus, TransactionDirection } from '@/base/enums/transaction';
import type { FilterOption } from '@/components/select-modal/FilterSelectItem';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { i18n } from '@/i18n/i18n';
import { isTypeTransfer } from './kinds';

/**
 * A filter without a test here matches nothing, so choosing it alone empties the list.
 */
const tests: Record<string, (item: TransactionHistoryItem) => boolean> = {
  // Direction alone isn't enough: an 'evm.execute' entry that was sent is not a transfer and stays
  // out.
  send: ({ type, direction }) => isTypeTransfer(type) && direction === TransactionDirection.SEND,
  received: ({ type, direction }) => isTypeTransfer(type) && direction === TransactionDirection.RECEIVED,
  successful: ({ status }) => status === ExtrinsicStatus.SUCCESS,
  failed: ({ status }) => status === ExtrinsicStatus.FAIL,
};

export const getFilterOptions = (): FilterOption[] => [
  { label: i18n.filterOptions.sendToken, value: 'send' },
  { label: i18n.filterOptions.receiveToken, value: 'received' },
  { label: i18n.filterOptions.successful, value: 'successful' },
  { label: i18n.filterOptions.failed, value: 'failed' },
];

/** What any of the chosen filters matches; everything without a choice. */
export const filterHistory = <Item extends TransactionHistoryItem>(items: Item[], filters: string[]): Item[] =>
  filters.length === 0 ? items : items.filter((item) => filters.some((filter) => tests[filter]?.(item)));
