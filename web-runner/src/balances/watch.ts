import type { Amounts, Holding } from './holdings';

/** Amounts of holdings; null where the wallet cannot read the balance on this chain. */
export type News = ReadonlyMap<Holding, Amounts | null>;

/** Called at first and after each change. */
export type Tell = (news: News) => void;

export interface BalanceWatch {
  /** Asks the chain again; settles once its answer has been reported. */
  refresh: () => Promise<void>;
  stop: () => void;
}

/** Lets each call wait for the one before it: an older answer never takes the place of a newer one. */
export function inTurn(read: () => Promise<void>): () => Promise<void> {
  let last = Promise.resolve();
  return () => (last = last.then(read, read));
}

/** Lists of at most `size` items each. */
export function inBatches<Item>(items: readonly Item[], size: number): Item[][] {
  return Array.from({ length: Math.ceil(items.length / size) }, (_, index) =>
    items.slice(index * size, (index + 1) * size),
  );
}
