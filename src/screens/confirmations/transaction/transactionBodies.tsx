import type { ReactNode } from 'react';
import type { InternalTransaction } from '@/core/messages/records/transactions';
import { ConfirmationContent } from '../parts/ConfirmationContent';
import { CommonTransactionInfo } from './CommonTransactionInfo';
import { describeApproval } from './describeApproval';
import { describeNft } from './describeNft';
import { describeTransfer } from './describeTransfer';
import type { Details, KnownRecords } from './details';
import { TransactionDetails } from './TransactionDetails';
import { useKnownRecords } from './useKnownRecords';

export type TransactionBody<Transaction extends InternalTransaction = InternalTransaction> = (props: {
  transaction: Transaction;
}) => ReactNode;

/** Draws what a plain function says about a transaction. */
function bodyOf<Transaction extends InternalTransaction>(
  describe: (transaction: Transaction, records: KnownRecords) => Details,
): TransactionBody<Transaction> {
  return function DescribedTransaction({ transaction }) {
    const { isSenderNamed, ...details } = describe(transaction, useKnownRecords());
    return (
      <ConfirmationContent>
        {!isSenderNamed && <CommonTransactionInfo address={transaction.address} network={transaction.chain} />}
        <TransactionDetails {...details} />
      </ConfirmationContent>
    );
  };
}

export const BaseTransactionConfirmation: TransactionBody = bodyOf(() => ({ blocks: [] }));
export const TransferBlock = bodyOf(describeTransfer);
export const SendNftTransactionConfirmation = bodyOf(describeNft);
export const TokenApproveConfirmation = bodyOf(describeApproval);
