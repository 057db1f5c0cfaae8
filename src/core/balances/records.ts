import type { BigNumber } from 'bignumber.js';
import type { CurrencyData } from '@/core/messages/records/prices';

/** One figure of a balance. */
export interface BalanceValueInfo {
  /** In whole tokens. */
  value: BigNumber;
  /** In the display currency, at the price of now and of 24 hours ago. */
  convertedValue: BigNumber;
  pastConvertedValue: BigNumber;
}

export type ChangeStatus = 'increase' | 'decrease';

/** What the current account holds of one token, or of a token group: one token on several chains. */
export interface TokenBalanceInfo {
  /** Asset slug or group key. */
  slug: string;
  symbol: string;
  /** The symbol in lower case. */
  logoKey: string;
  currency?: CurrencyData;
  free: BalanceValueInfo;
  locked: BalanceValueInfo;
  total: BalanceValueInfo;
  /** The balance has been loaded. */
  isReady: boolean;
  /** The balance was never received: its zeros mean nothing. */
  isUnknown: boolean;
  /** The token has no value, and so no price. */
  isTestnet: boolean;
  /** The chain can't report the balance. */
  isNotSupport: boolean;
  priceValue: number;
  price24hValue: number;
  /** Absent when the price has not changed. */
  priceChangeStatus?: ChangeStatus;
  /** For a group, the chain of the first token with a balance. */
  chain?: string;
  chainDisplayName?: string;
  /** Parts of `locked` on Substrate chains: decimal texts in whole tokens. */
  reserved?: string;
  miscFrozen?: string;
  feeFrozen?: string;
}

/** The portfolio's value in the display currency. */
export interface TotalBalanceInfo {
  convertedValue: BigNumber;
  converted24hValue: BigNumber;
  /** `value` and `percent` have no sign: `status` gives the direction, and is absent without a change. */
  change: { value: BigNumber; percent: BigNumber; status?: ChangeStatus };
  /** The total is zero so far, while the balance of a token with a price, or of every token, is unknown. */
  isUnknown: boolean;
}

export interface AccountBalance {
  /** By asset slug. */
  tokenBalanceMap: Record<string, TokenBalanceInfo>;
  /** By group key. */
  tokenGroupBalanceMap: Record<string, TokenBalanceInfo>;
  totalBalanceInfo: TotalBalanceInfo;
  /** Only while nothing has been computed yet. */
  isComputing?: boolean;
}

/** Group key → asset slugs. */
export type TokenGroupMap = Record<string, string[]>;

export interface TokenGroupInfo {
  tokenGroupMap: TokenGroupMap;
  /** The group keys in the order of lists. */
  sortedTokenGroups: string[];
  /** The asset slugs, group after group. */
  sortedTokenSlugs: string[];
  /** Only while nothing has been computed yet. */
  isComputing?: boolean;
}
