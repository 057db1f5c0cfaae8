import type { APIItemState } from '@/base/enums/data';

/** One token of one address. Amounts are integer texts in the token's smallest unit. */
export interface BalanceItem {
  /** "ALL" for the sum over all accounts. */
  address: string;
  tokenSlug: string;
  /** Only "pending" counts as not loaded. */
  state: APIItemState;
  /** What can be transferred. */
  free: string;
  locked: string;
  /** Parts of `locked`. */
  substrateInfo?: {
    reserved?: string;
    miscFrozen?: string;
    feeFrozen?: string;
  };
}

/** Address → asset slug → balance. */
export type BalanceMap = Record<string, Record<string, BalanceItem>>;

export interface Balances {
  details: BalanceMap;
}

export interface FreeBalanceRequest {
  address: string;
  /** Chain slug. */
  networkKey: string;
  /** Asset slug; absent for the native token. */
  token?: string;
}

/** An amount with what is needed to write it: an integer text in the smallest unit. */
export interface AmountData {
  value: string;
  symbol: string;
  decimals: number;
}

/** `id` ends the subscription. */
export interface SubscribedFreeBalance extends AmountData {
  id: string;
}
