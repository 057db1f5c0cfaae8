import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { TransactionHistoryItem } from '@/core/messages/records/history';

/** An account on a chain, as an index is asked for it. */
export interface IndexQuestion {
  chain: ChainInfo;
  /** The chain's own, in which it takes fees. */
  coin: ChainAsset;
  /** As the app knows the account. */
  address: string;
  /** Where the chain keeps its coins. */
  addresses: readonly string[];
  /** All tokens of the chain that the wallet knows. */
  assets: readonly ChainAsset[];
}

/** What an index reports about one event. It has a hash, or an id of its own. */
export type IndexEntry = TransactionHistoryItem;

/** Reads the newest entries; `isKnown` says whether an entry is stored already, and with it all older ones. */
export type ReadIndex = (question: IndexQuestion, isKnown: (entry: IndexEntry) => boolean) => Promise<IndexEntry[]>;

export const idOf = ({ transactionId, extrinsicHash = '' }: TransactionHistoryItem): string =>
  transactionId ?? extrinsicHash;

/** One transaction can move several tokens: each movement after the first gets an id of its own. */
export function tellApart(entries: readonly IndexEntry[]): IndexEntry[] {
  const counts = new Map<string, number>();
  return entries.map((entry) => {
    const hash = idOf(entry);
    const count = counts.get(hash) ?? 0;
    counts.set(hash, count + 1);
    return count === 0 ? entry : { ...entry, transactionId: `${hash}-${count}` };
  });
}
