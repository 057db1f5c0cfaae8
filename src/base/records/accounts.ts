/** The records of the keyring as they travel between engine, store and screens. Times are ms since 1970. */

export type KeyType = 'sr25519' | 'ed25519' | 'ecdsa' | 'ethereum' | 'bitcoin';

/** Which accounts a site asks for. */
export type AccountAuthType = 'substrate' | 'evm' | 'both';

export interface WalletAccount {
  /** "ALL" for the entry that stands for all accounts together. */
  address: string;
  name?: string;
  /** Absent for the entry "ALL" only. */
  type?: KeyType;
  /** The one chain that the account is bound to. */
  genesisHash?: string | null;
  originGenesisHash?: string | null;
  /** Hardware accounts: the chains on which they can be used. */
  availableGenesisHashes?: string[];
  /** All addresses of a Bitcoin account in the present network mode; `address` is one of them. */
  bitcoinAddresses?: string[];
  /** The wallet holds no key for the account. */
  isExternal?: boolean;
  isHardware?: boolean;
  isReadOnly?: boolean;
  /** The key is encrypted with the master password; older accounts keep their own password until they are moved. */
  isMasterPassword?: boolean;
  /** Its seed phrase can be exported. */
  isMasterAccount?: boolean;
  /** Parent and derivation path of a derived account. */
  parentAddress?: string;
  suri?: string;
  whenCreated?: number;
}

export interface KeyringState {
  /** The keyring has been read: only then are the other two fields valid. */
  isReady: boolean;
  hasMasterPassword: boolean;
  isLocked: boolean;
}

export interface AddressBookEntry {
  address: string;
  name?: string;
  /** Set for addresses that were used lately; the others are the user's contacts. */
  isRecent?: boolean;
  recentChainSlugs?: string[];
}
