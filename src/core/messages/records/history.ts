/** Amounts are integer texts in the smallest unit of their token, times ms since 1970. */
import type { YieldPoolType } from '@/base/enums/earning';
import type { ExtrinsicStatus, ExtrinsicType, TransactionDirection } from '@/base/enums/transaction';
import type { AmountData } from './balances';
import type { SwapTxData } from './swap';
import type { MintType, RedeemType, UnstakeType } from './transactions';

export interface CrossChainHistoryInfo {
  originalChain: string;
  destinationChain: string;
}

export interface NftHistoryInfo {
  collectionName: string;
}

export interface MintHistoryInfo {
  derivativeTokenSlug: string;
  exchangeRate: number;
}

export interface LeavePoolHistoryInfo {
  type: YieldPoolType;
  exchangeRate: number;
  minAmountPercent: number;
  /** Of the token received. */
  decimals: number;
  symbol: string;
  isFast: boolean;
}

type InfoOf<Type extends ExtrinsicType> = Type extends 'transfer.xcm'
  ? CrossChainHistoryInfo
  : Type extends 'send_nft'
    ? NftHistoryInfo
    : Type extends 'swap'
      ? SwapTxData
      : Type extends MintType
        ? MintHistoryInfo
        : Type extends RedeemType | UnstakeType
          ? LeavePoolHistoryInfo
          : undefined;

/** Testing `type` narrows the type of `additionalInfo`. */
type TypedInfo = { [Type in ExtrinsicType]: { type: Type; additionalInfo?: InfoOf<Type> } }[ExtrinsicType];

export type TransactionHistoryItem = TypedInfo & {
  chain: string;
  /** The account whose history holds the entry. */
  address: string;
  /** Seen from `address`. */
  direction: TransactionDirection;
  status: ExtrinsicStatus | 'pending';
  time?: number;
  from: string;
  to: string;
  fromName?: string;
  toName?: string;
  /** The id that the submitting request answered. An entry has this or an `extrinsicHash`. */
  transactionId?: string;
  extrinsicHash?: string;
  /** Above 0 once in a block. */
  blockNumber?: number;
  blockHash?: string;
  /** "app": submitted by this wallet; "subscan": from an index. */
  origin?: 'app' | 'subscan';
  amount?: AmountData;
  fee?: AmountData;
};

export interface HistoryRequest {
  /** Either may be "". */
  address: string;
  chain: string;
  /** So many entries, the newest ones. */
  most: number;
}

/** `id` ends the subscription. */
export interface SubscribedHistory {
  id: string;
  items: TransactionHistoryItem[];
}
