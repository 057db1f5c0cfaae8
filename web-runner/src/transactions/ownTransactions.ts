import type { ExtrinsicStatus } from '@/base/enums/transaction';
import { isRecord } from '@/base/isRecord';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { createState, type Source } from '../state/observable';
import type { Records } from '../storage/records';
import type { FamilyName, Trace } from './family';

const TRANSACTIONS = 'transactions';

/** A transaction that has left this wallet, or was about to. */
export interface OwnTransaction {
  /** As the sender's history shows it. */
  item: TransactionHistoryItem & { transactionId: string };
  family: FamilyName;
  trace: Trace;
  /** What makes it the same as another one: two that share a mark would pay twice. */
  marks: readonly string[];
  /** What became of it is not certain yet. */
  isOpen: boolean;
  /** What became of it beyond its block, for those that are done only then: PROCESSING until their area knows. */
  outcome?: ExtrinsicStatus;
}

const isOwnTransaction = (value: unknown): value is OwnTransaction =>
  isRecord(value) && isRecord(value['item']) && isRecord(value['trace']) && Array.isArray(value['marks']);

function read(stored: string | null): readonly OwnTransaction[] {
  try {
    const list: unknown = JSON.parse(stored ?? '[]');
    return Array.isArray(list) ? list.filter(isOwnTransaction) : [];
  } catch {
    return [];
  }
}

/** The wallet's own transactions, the oldest first. They travel in the backup. */
export function createOwnTransactions(records: Records) {
  const state = createState(read(records.get(TRANSACTIONS)));

  /** The history knows of it when this returns, and it is on disk when the promise settles. */
  async function change(next: readonly OwnTransaction[]): Promise<void> {
    const isSaved = records.commit({ [TRANSACTIONS]: JSON.stringify(next) });
    state.set(next);
    await isSaved;
  }

  const find = (id: string) => state.get().find(({ item }) => item.transactionId === id);
  const others = (id: string) => state.get().filter(({ item }) => item.transactionId !== id);

  return {
    list: state as Source<readonly OwnTransaction[]>,
    find,
    add: (added: OwnTransaction) => change([...others(added.item.transactionId), added]),
    remove: (id: string) => change(others(id)),
    /** One that is gone stays gone. */
    async update(id: string, changes: Partial<OwnTransaction>): Promise<void> {
      const known = find(id);
      if (known) await change(state.get().map((each) => (each === known ? { ...known, ...changes } : each)));
    },
    async keepOnly(isKept: (transaction: OwnTransaction) => boolean): Promise<void> {
      const kept = state.get().filter(isKept);
      if (kept.length < state.get().length) await change(kept);
    },
  };
}

export type OwnTransactions = ReturnType<typeof createOwnTransactions>;
