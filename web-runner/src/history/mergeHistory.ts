import { ExtrinsicStatus, ExtrinsicType, TransactionDirection } from '@/base/enums/transaction';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { idOf, type IndexEntry } from './IndexEntry';

/** One account's history on one chain: one entry for one event, though the wallet and an index know of it. */
export function mergeHistory(
  own: readonly TransactionHistoryItem[],
  indexed: readonly IndexEntry[],
): TransactionHistoryItem[] {
  if (own.length === 0 || indexed.length === 0) return [...own, ...indexed];
  const byHash = new Map<string, IndexEntry[]>();
  for (const entry of indexed) {
    const hash = entry.extrinsicHash ?? '';
    byHash.set(hash, [...(byHash.get(hash) ?? []), entry]);
  }
  const joined = new Set<IndexEntry>();
  const ownEntries = own.map((entry) => {
    const copies = (entry.extrinsicHash && byHash.get(entry.extrinsicHash)) || [];
    const [copy] = copies.filter(({ direction }) => direction === entry.direction);
    for (const each of copies) {
      // Only the index knows what a site's call has brought in.
      const isNews = entry.type === ExtrinsicType.EVM_EXECUTE && each.direction === TransactionDirection.RECEIVED;
      if (!isNews) joined.add(each);
    }
    if (!copy?.blockNumber) return entry;
    const { time, blockNumber, fee = entry.fee } = copy;
    // The nodes had forgotten it. What came of a swap isn't told by its first half.
    const isLost = entry.status === ExtrinsicStatus.TIMEOUT || entry.status === ExtrinsicStatus.UNKNOWN;
    const hasArrived = isLost && entry.type !== ExtrinsicType.SWAP;
    return { ...entry, time, blockNumber, fee, status: hasArrived ? copy.status : entry.status };
  });
  return [...ownEntries, ...indexed.filter((entry) => !joined.has(entry))];
}

/** The newest own entries with those of the archive. One on its way there is in both. */
export function joinArchived(
  newest: readonly TransactionHistoryItem[],
  archived: readonly TransactionHistoryItem[],
): readonly TransactionHistoryItem[] {
  if (archived.length === 0) return newest;
  const ids = new Set(newest.map(idOf));
  return [...newest, ...archived.filter((entry) => !ids.has(idOf(entry)))];
}

export const takeNewest = (entries: TransactionHistoryItem[], most: number): TransactionHistoryItem[] =>
  entries.length > most ? entries.toSorted((a, b) => (b.time ?? 0) - (a.time ?? 0)).slice(0, most) : entries;

/** What is stored, brought up to date by the newest entries of an index. */
export function updateEntries(stored: readonly IndexEntry[], news: readonly IndexEntry[], now: number, most: number) {
  const before = new Map(stored.map((entry) => [idOf(entry), entry]));
  const ids = new Set(news.map(idOf));
  // What waited for its block and is no longer reported will never get into one.
  const kept = stored.filter((entry) => !ids.has(idOf(entry)) && entry.status !== ExtrinsicStatus.PROCESSING);
  // Waiting ones have no time yet: they count from when they were first seen.
  const timed = news.map((entry) => ({ ...entry, time: entry.time ?? before.get(idOf(entry))?.time ?? now }));
  return [...timed, ...kept].toSorted((a, b) => b.time! - a.time!).slice(0, most);
}
