import type { TransactionValues } from '@/core/transactions/useTransaction';

export type EarnValues = TransactionValues & {
  /** Of the pool. */
  slug: string;
  /** The id of a nomination pool, or the keys of validators with commas between them; "" for none. */
  target: string;
};
