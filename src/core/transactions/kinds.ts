import { ExtrinsicType } from '@/base/enums/transaction';
import type { ValueOf } from '@/base/ValueOf';
import type { ConfirmationKind } from '@/core/messages/records/confirmations';

/** Kinds that only the app knows: they give the import screens their place among the transaction screens. */
export const ExtraExtrinsicType = {
  IMPORT_NFT: 'nft.import',
  IMPORT_TOKEN: 'token.import',
} as const;
export type ExtraExtrinsicType = ValueOf<typeof ExtraExtrinsicType>;

export type TransactionKind = ExtrinsicType | ExtraExtrinsicType;

/** What a transaction screen does. */
const kindOfAction = {
  'send-fund': ExtrinsicType.TRANSFER_BALANCE,
  'send-nft': ExtrinsicType.SEND_NFT,
  'import-nft': ExtraExtrinsicType.IMPORT_NFT,
  'import-token': ExtraExtrinsicType.IMPORT_TOKEN,
  earn: ExtrinsicType.JOIN_YIELD_POOL,
  stake: ExtrinsicType.STAKING_JOIN_POOL,
  unstake: ExtrinsicType.STAKING_LEAVE_POOL,
  'cancel-unstake': ExtrinsicType.STAKING_CANCEL_UNSTAKE,
  'claim-reward': ExtrinsicType.STAKING_CLAIM_REWARD,
  withdraw: ExtrinsicType.STAKING_WITHDRAW,
  compound: ExtrinsicType.STAKING_COMPOUNDING,
  swap: ExtrinsicType.SWAP,
} satisfies Record<string, TransactionKind>;
export type TransactionAction = keyof typeof kindOfAction;

export const getTransactionKind = (action: TransactionAction): TransactionKind => kindOfAction[action];

/** Without the kinds of earning, which have rules of their own. */
export const ALL_STAKING_ACTIONS: readonly TransactionKind[] = [
  ExtrinsicType.STAKING_JOIN_POOL,
  ExtrinsicType.STAKING_BOND,
  ExtrinsicType.STAKING_LEAVE_POOL,
  ExtrinsicType.STAKING_UNBOND,
  ExtrinsicType.STAKING_WITHDRAW,
  ExtrinsicType.STAKING_POOL_WITHDRAW,
  ExtrinsicType.STAKING_CANCEL_UNSTAKE,
  ExtrinsicType.STAKING_CLAIM_REWARD,
  ExtrinsicType.STAKING_COMPOUNDING,
  ExtrinsicType.STAKING_CANCEL_COMPOUNDING,
];

/** The requests that only an account that can sign may see. */
export const NEED_SIGN_CONFIRMATION: readonly ConfirmationKind[] = [
  'evmSignatureRequest',
  'evmSendTransactionRequest',
  'signingRequest',
];
