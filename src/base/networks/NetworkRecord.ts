import type { ContractType } from '@/base/enums/chain';

/** A network of the older form, kept in maps by network key. */
export interface NetworkRecord {
  isEthereum?: boolean;
  active?: boolean;
  genesisHash?: string;
  ss58Format?: number;
  supportSmartContract?: ContractType[];
  /** Endpoints by provider name. */
  providers?: Record<string, string>;
  customProviders?: Record<string, string>;
  currentProvider?: string;
  nftProvider?: string;
}

export type NetworkMap = Record<string, NetworkRecord>;
