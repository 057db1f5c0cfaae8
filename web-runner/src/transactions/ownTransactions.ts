import { ExtrinsicStatus } from '@/base/enums/transaction';
import { isRecord } from '@/base/isRecord';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { createState, derive, type Source } from '../state/observable';
import { type Records, TRANSACTIONS } from '../storage/records';
import type { FamilyName, Trace } from './family';

const { PROCESSING, UNKNOWN } = ExtrinsicStatus;

/** This many finished ones stay in the records. Older ones go into the archive once there are `SURPLUS` of them. */
const KEPT = 300;
const SURPLUS = 100;
/** In ms: while a phone is busy its database takes too long. */
const RETRY_DELAY = 30_000;

/** A transaction that has left this wallet, or was about to. */
export interface OwnTransaction {
  /** As the sender's history shows it. */
  item: TransactionHistoryItem & { transactionId: string };
  family: FamilyName;
  trace: Trace;
  /** The request that is answered with it: the app's, a site's or a dApp's. Absent in those of older versions. */
  requestId?: string;
  /** What makes it the same as another one: two that share a mark would pay twice. */
  marks: readonly string[];
  /** What became of it is not certain yet. */
  isOpen: boolean;
  /** A node has refused it: no history shows it, unless it turns up in a block after all. */
  isRefused?: boolean;
  /** It has got through after all. Whoever repeats it may still believe that it has failed: nobody has said so yet. */
  isUntold?: boolean;
  /** What became of it beyond its block, for those that are done only then: PROCESSING until their area knows. */
  outcome?: ExtrinsicStatus;
  /** What was signed, as long as no node is known to have it: it is sent after a restart, too. */
  bytes?: string;
}

/** Its first half is in a block; its area does not know the end yet. Whether it succeeded there may be forgotten. */
export const isOnItsWay = ({ outcome, item }: OwnTransaction): boolean =>
  outcome === PROCESSING && (item.status === PROCESSING || item.status === UNKNOWN) && item.blockNumber !== undefined;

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

/** What the user may know of; the same list as long as nothing changes. */
export function withoutRefused(list: Source<readonly OwnTransaction[]>): Source<readonly OwnTransaction[]> {
  let last: { all: readonly OwnTransaction[]; shown: readonly OwnTransaction[] } = { all: [], shown: [] };
  return derive(list, (all) => {
    if (last.all !== all) last = { all, shown: all.filter(({ isRefused }) => !isRefused) };
    return last.shown;
  });
}

/**
 * The wallet's own transactions, the oldest first: all that are unfinished, and the newest of the others.
 *
 * @param archive takes the older ones: they are on disk there when it settles
 */
export function createOwnTransactions(
  records: Records,
  archive: (transactions: readonly OwnTransaction[]) => Promise<void>,
) {
  const state = createState(read(records.get(TRANSACTIONS)));

  /** The history knows of it when this returns, and it is on disk when the promise settles. */
  async function change(next: readonly OwnTransaction[]): Promise<void> {
    const isSaved = records.commit({ [TRANSACTIONS]: JSON.stringify(next) });
    state.set(next);
    await isSaved;
  }

  const findOld = () =>
    state
      .get()
      .filter((each) => !each.isOpen && !isOnItsWay(each))
      .slice(0, -KEPT);
  function drop(old: readonly OwnTransaction[]): Promise<void> {
    const dropped = new Set(old);
    return change(state.get().filter((each) => !dropped.has(each)));
  }

  /** A page that dies on the way leaves them in both places, and the next one goes on. */
  async function moveOld(): Promise<void> {
    const old = findOld();
    if (old.length < SURPLUS) return;
    // A slow phone could not write thousands of them at once within the database's time limit.
    for (let start = 0; start < old.length; start += SURPLUS) await archive(old.slice(start, start + SURPLUS));
    await drop(old);
  }
  let retry: ReturnType<typeof setTimeout> | undefined;
  function tryToMoveOld(): void {
    moveOld().catch(() => {
      clearTimeout(retry);
      retry = setTimeout(tryToMoveOld, RETRY_DELAY);
    });
  }
  tryToMoveOld();

  const find = (id: string) => state.get().find(({ item }) => item.transactionId === id);
  const others = (id: string) => state.get().filter(({ item }) => item.transactionId !== id);
  /** Who repeats what was refused may sign the very same bytes: that is one transaction, not two. */
  const othersThan = ({ item, trace }: OwnTransaction) =>
    others(item.transactionId).filter((other) => other.trace.hash !== trace.hash);

  return {
    list: state as Source<readonly OwnTransaction[]>,
    find,
    async add(added: OwnTransaction): Promise<void> {
      const tryToAdd = () => change([...othersThan(added), added]);
      await tryToAdd().catch(async () => {
        // No room. When the database fails, too, the wallet rather forgets the oldest ones: else nobody could pay.
        await moveOld().catch(() => drop(findOld().slice(0, SURPLUS)));
        await tryToAdd();
      });
      tryToMoveOld();
    },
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
