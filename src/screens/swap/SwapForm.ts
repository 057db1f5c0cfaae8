import type { UseFormReturn } from 'react-hook-form';
import type { TransactionValues } from '@/core/transactions/useTransaction';

export type SwapValues = TransactionValues & {
  /** In the smallest unit of the token that is given. */
  fromAmount: string;
  /** Slugs as picked. `getSwapChoices` says what is really swapped: a pick can have become impossible since. */
  fromTokenSlug: string;
  toTokenSlug: string;
  /** Only for a chain on which the giver has no address. */
  recipient: string;
};

export type SwapForm = UseFormReturn<SwapValues>;
