import type { ExtrinsicStatus } from '@/base/enums/transaction';
import type { ChainAsset } from '@/chain-registry/types';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import type { SwapFeeComponent, SwapProvider as ProviderRecord } from '@/core/messages/records/swap';
import type { ChainCall } from '../transactions/family';

/** What somebody would like to swap, in the engine's own records. */
export interface Wish {
  from: ChainAsset;
  to: ChainAsset;
  /** In the smallest unit of `from`. */
  amount: bigint;
}

/** For whom an offer is carried out. */
export interface Terms {
  sender: string;
  recipient: string;
  /** How much less than offered may arrive, as a fraction. */
  slippage: number;
}

export interface Payment {
  call: ChainCall;
  depositChannelId?: string;
}

/** What a provider gives for a wish at this moment. */
export interface Offer {
  /** In the smallest unit of the wish's `to`. */
  received: bigint;
  fees: SwapFeeComponent[];
  isLowLiquidity: boolean;
  /** In seconds. */
  arrivalTime?: number;
  /** Makes the transaction that begins the swap: right before the user is asked, and again for each try. */
  prepare: (terms: Terms) => Promise<Payment>;
}

export type SwapItem = Extract<TransactionHistoryItem, { type: 'swap' }>;

/** How a swap has ended: paid out, paid back, or nobody knows any more. */
export interface SwapEnd {
  status: Extract<ExtrinsicStatus, 'success' | 'fail' | 'unknown'>;
  received?: bigint;
}

export interface SwapProvider extends ProviderRecord {
  /** It pays out to any address, at the quoted price or not at all. The others trade in the sender's own account. */
  paysOut: boolean;
  serves: (from: ChainAsset, to: ChainAsset) => boolean;
  /** Throws a `SwapError` when it knows why there is none. */
  offer: (wish: Wish) => Promise<Offer>;
  /** A call that costs the same as the real one will. */
  sample: (wish: Wish, sender: string) => ChainCall;
  /** What has come of a swap whose transaction is in a block; null while it goes on. */
  findEnd: (item: SwapItem) => Promise<SwapEnd | null>;
}
