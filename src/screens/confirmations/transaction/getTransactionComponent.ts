import type { ExtrinsicType } from '@/base/enums/transaction';
import type { TransactionOf } from './details';
import * as bodies from './transactionBodies';

const componentByType: { [Type in ExtrinsicType]?: bodies.TransactionBody<TransactionOf<Type>> } = {
  'transfer.balance': bodies.TransferBlock,
  'transfer.token': bodies.TransferBlock,
  'transfer.xcm': bodies.TransferBlock,
  send_nft: bodies.SendNftTransactionConfirmation,
  'evm.token_approve': bodies.TokenApproveConfirmation,
};

/** The body for a kind of transaction. */
export const getTransactionComponent = (type: ExtrinsicType): bodies.TransactionBody =>
  // The table pairs each kind with a body for its data.
  (componentByType[type] as bodies.TransactionBody | undefined) ?? bodies.BaseTransactionConfirmation;
