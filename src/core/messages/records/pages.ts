/** Site access, and what dApp pages ask for. A site is named by its id: the host and port of its address. */
import type { AccountAuthType, KeyType } from '@/base/records/accounts';

export interface AuthUrlInfo {
  id: string;
  url: string;
  /** Display name; may be "". */
  origin: string;
  accountAuthType: AccountAuthType;
  /** False: the site is blocked. */
  isAllowed: boolean;
  /** By address. */
  isAllowedMap: Record<string, boolean>;
}

/** By site id. */
export type AuthUrls = Record<string, AuthUrlInfo>;

export interface ChangeSitePerAccountRequest {
  address: string;
  /** The site's id. */
  url: string;
  connectValue: boolean;
}

export interface ChangeSitePerSiteRequest {
  /** By address. */
  values: Record<string, boolean>;
  id: string;
}

export interface ChangeSiteBlockRequest {
  /** True unblocks. */
  connectedValue: boolean;
  id: string;
}

/** What a page sees of an account. */
export interface PageAccount {
  address: string;
  name?: string;
  type?: KeyType;
  genesisHash?: string | null;
}

export interface PageSignature {
  id: string;
  signature: string;
}

export interface PageTokenRequest {
  genesisHash: string;
  tokenInfo: {
    type: string;
    contractAddress: string;
    symbol: string;
    decimals?: number;
    name?: string;
  };
}

export interface EvmRequest {
  method: string;
  params?: unknown;
}

/** What an EVM site can see of the wallet. */
export interface EvmState {
  accounts: string[];
  /** Hexadecimal. */
  chainId: string;
}

/** The last site that has asked although it may not for a while, since the user has refused it again and again. */
export interface RestingSite {
  /** Its host. */
  site: string;
  /** When it may ask again, in ms since 1970; 0 while there has been no such site. */
  until: number;
}
