import { type ReactNode, useContext, useEffect } from 'react';
import { DataContext } from '@/core/feeds/DataContext';
import type { InternalTransaction } from '@/core/messages/records/transactions';
import { ConfirmationContent } from '../parts/ConfirmationContent';
import { CommonTransactionInfo } from './CommonTransactionInfo';
import { describeApproval } from './describeApproval';
import { describeMint, describeRedemption, describeSlowExit } from './describeLiquidStaking';
import { describeNft } from './describeNft';
import {
  describeBond,
  describeCancelledUnstake,
  describeClaim,
  describeStake,
  describeUnstake,
  describeWithdrawal,
} from './describeStaking';
import { describeTransfer } from './describeTransfer';
import type { Details, KnownRecords } from './details';
import { TransactionDetails } from './TransactionDetails';
import { useClaimAlert } from './useClaimAlert';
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

export const BondTransactionConfirmation = bodyOf(describeBond);
export const JoinPoolTransactionConfirmation = bodyOf(describeStake);
export const UnbondTransactionConfirmation = bodyOf(describeUnstake);
export const LeavePoolTransactionConfirmation = UnbondTransactionConfirmation;
export const WithdrawTransactionConfirmation = bodyOf(describeWithdrawal);
export const CancelUnstakeTransactionConfirmation = bodyOf(describeCancelledUnstake);

const ClaimDetails = bodyOf(describeClaim);
export const ClaimRewardTransactionConfirmation: typeof ClaimDetails = ({ transaction }) => {
  useClaimAlert(transaction);
  return <ClaimDetails transaction={transaction} />;
};

export const JoinYieldPoolConfirmation = bodyOf(describeMint);
export const DefaultWithdrawTransactionConfirmation = bodyOf(describeSlowExit);

const RedemptionDetails = bodyOf(describeRedemption);
export const FastWithdrawTransactionConfirmation: typeof RedemptionDetails = ({ transaction }) => {
  // The least shares are asked for only when a screen needs them.
  const { awaitStores } = useContext(DataContext);
  useEffect(() => {
    awaitStores(['earning']).catch(() => undefined);
  }, [awaitStores]);
  return <RedemptionDetails transaction={transaction} />;
};

export { SwapTransactionConfirmation } from './SwapTransactionConfirmation';
