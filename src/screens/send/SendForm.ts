import type { UseFormReturn } from 'react-hook-form';
import type { TransactionValues } from '@/core/transactions/useTransaction';

export type SendValues = TransactionValues & {
  /** Slug of the chain on which the tokens arrive. */
  destChain: string;
  /** The recipient as typed or picked. */
  to: string;
};

export type SendForm = UseFormReturn<SendValues>;
