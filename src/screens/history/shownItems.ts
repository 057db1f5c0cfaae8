import {
  ApertureIcon,
  ArrowDownLeftIcon,
  ArrowsLeftRightIcon,
  ArrowUpRightIcon,
  ClockCounterClockwiseIcon,
  DatabaseIcon,
  type Icon as PhosphorIcon,
  RocketIcon,
  SpinnerIcon,
} from 'phosphor-react-native';
import { quickFormatAddressToCompare } from '@/base/addresses/convert';
import { isAccountAll } from '@/base/addresses/isAccountAll';
import { customFormatDate } from '@/base/dates/customFormatDate';
import { ExtrinsicStatus, ExtrinsicType, TransactionDirection } from '@/base/enums/transaction';
import { ownValue } from '@/base/ownValue';
import type { WalletAccount } from '@/base/records/accounts';
import { HALVERN_ACCOUNT_NAME } from '@/core/accounts/halvernAccount';
import { isBridge } from '@/core/accounts/isBridge';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { isTypeStaking, isTypeTransfer } from './kinds';
import { HistoryStatusMap, TxTypeNameMap } from './names';
import type { Titles } from './titles';

export interface DisplayData {
  /** Of the entry's details. */
  title: string;
  /** What the entry is, and when it was, or how it goes. */
  typeName: string;
  icon: PhosphorIcon;
}

/** An entry as the screen shows it. */
export type ShownItem = TransactionHistoryItem & { displayData: DisplayData };

const getId = ({ transactionId, extrinsicHash }: TransactionHistoryItem) => transactionId || extrinsicHash || '';

/** Entries with the same key are one row. */
export const getHistoryItemKey = (item: TransactionHistoryItem): string =>
  `${item.chain}-${item.address}-${getId(item)}`;

export const hasId = (item: TransactionHistoryItem, id: string): boolean =>
  item.transactionId === id || item.extrinsicHash === id;

const getExclusionKey = ({ direction, blockNumber, type, from, to }: TransactionHistoryItem): string =>
  [direction, blockNumber, type, from, to].join('_').toLowerCase();

/** Drops what an index reports of transfers that the wallet has written down itself. */
export function filterDuplicateItems(items: TransactionHistoryItem[]): TransactionHistoryItem[] {
  const isOwn = ({ origin, blockNumber, type }: TransactionHistoryItem) =>
    origin === 'app' && (blockNumber ?? 0) > 0 && type === ExtrinsicType.TRANSFER_BALANCE;
  const ownKeys = new Set(items.filter(isOwn).map(getExclusionKey));
  if (ownKeys.size === 0) return items;
  return items.filter((item) => item.origin !== 'subscan' || !ownKeys.has(getExclusionKey(item)));
}

const iconOfKind: Partial<Record<ExtrinsicType, PhosphorIcon>> = {
  [ExtrinsicType.SEND_NFT]: ApertureIcon,
  [ExtrinsicType.CROWDLOAN]: RocketIcon,
  [ExtrinsicType.SWAP]: ArrowsLeftRightIcon,
};

function getIcon({ type, status }: TransactionHistoryItem): PhosphorIcon {
  if (status === ExtrinsicStatus.PROCESSING || status === ExtrinsicStatus.SUBMITTING) return SpinnerIcon;
  return ownValue(iconOfKind, type) ?? (isTypeStaking(type) ? DatabaseIcon : ClockCounterClockwiseIcon);
}

interface Texts {
  titles: Titles;
  names: ReturnType<typeof TxTypeNameMap>;
  badges: ReturnType<typeof HistoryStatusMap>;
}

function describe(item: TransactionHistoryItem, { titles, names }: Texts): DisplayData {
  const { type, direction } = item;
  if (isTypeTransfer(type) || type === ExtrinsicType.EVM_EXECUTE) {
    return direction === TransactionDirection.RECEIVED
      ? { title: titles.received, typeName: names.receive, icon: ArrowDownLeftIcon }
      : { title: titles.sent, typeName: names.send, icon: ArrowUpRightIcon };
  }
  return {
    title: ownValue(titles.byKind, type) ?? titles.other,
    typeName: ownValue(names, type) ?? names.transaction,
    icon: type === ExtrinsicType.BRIDGE_RECEIVE ? ArrowDownLeftIcon : getIcon(item),
  };
}

/** How it goes, unless it has come to a good end. */
function getStatusText({ status }: TransactionHistoryItem, { names, badges }: Texts): string | undefined {
  if (status === ExtrinsicStatus.SUCCESS) return undefined;
  if (status === ExtrinsicStatus.PROCESSING || status === ExtrinsicStatus.SUBMITTING) return names[status];
  return ownValue(badges, status)?.name;
}

function getDisplayData(item: TransactionHistoryItem, texts: Texts): DisplayData {
  const data = describe(item, texts);
  const clockTime = item.time && item.time > 0 ? customFormatDate(item.time, '#hhhh#:#mm#') : '';
  return { ...data, typeName: getStatusText(item, texts) ?? `${data.typeName} - ${clockTime || '--:--'}` };
}

/** The entries of a list as the screen shows them to the current account, with the names of the wallet's accounts. */
export function toShownItems(
  items: TransactionHistoryItem[],
  currentAddress: string,
  accounts: WalletAccount[],
  titles: Titles,
  // All texts but the titles are made in it.
  _language: string,
): ShownItem[] {
  const texts = { titles, names: TxTypeNameMap(), badges: HistoryStatusMap() };
  const accountNames = new Map(accounts.map(({ address, name }) => [address.toLowerCase(), name ?? '']));
  // Reading an address takes longer than all the rest, and most entries have one that is written as the wallet does it.
  const toKey = (address: string) =>
    accountNames.has(address.toLowerCase()) ? address.toLowerCase() : quickFormatAddressToCompare(address);
  const nameOf = (address: string, chain: string) =>
    isBridge(address, chain) ? HALVERN_ACCOUNT_NAME : accountNames.get(toKey(address));
  const isShown = ({ address }: TransactionHistoryItem) =>
    !currentAddress || isAccountAll(currentAddress) || toKey(address) === currentAddress.toLowerCase();

  const shown = new Map<string, ShownItem>();
  for (const item of items) {
    if (!isShown(item)) continue;
    const names = { fromName: nameOf(item.from, item.chain), toName: nameOf(item.to, item.chain) };
    shown.set(getHistoryItemKey(item), { ...item, ...names, displayData: getDisplayData(item, texts) });
  }
  return [...shown.values()];
}
