import type { AccountExternalErrorCode } from '@/base/enums/errorTypes';
import type { AddressBookEntry, KeyType, WalletAccount } from '@/base/records/accounts';

export interface AccountsWithCurrentAddress {
  /** Stable order, the entry "ALL" first. Empty as long as there is no real account. */
  accounts: WalletAccount[];
  /** Address of an entry; "" when the list is empty. */
  currentAddress: string;
}

export interface AddressBook {
  addresses: AddressBookEntry[];
}

/** `errors` holds at least one text when `status` is false. */
export interface KeyringAnswer {
  status: boolean;
  errors: string[];
}

export type ChangeMasterPasswordRequest =
  | { createNew: true; newPassword: string }
  | { createNew: false; oldPassword: string; newPassword: string };

export interface AddressAndPassword {
  address: string;
  password: string;
}

export interface CreateAccountSuriRequest {
  name: string;
  /** A seed phrase, or a "0x" private key with the one type "ethereum". */
  suri: string;
  /** Sites that are connected already may see the account. */
  isAllowed: boolean;
  types: KeyType[];
}

/** The new address of each key type that was asked for. */
export type AddressByKeyType = Partial<Record<KeyType, string>>;

export interface BitcoinAddressMap {
  btc_legacy?: string;
  btc_segwit?: string;
  btc_taproot?: string;
}

export interface CreateAccountWithSecretRequest {
  name: string;
  /** `isAllow`, unlike its sisters. */
  isAllow: boolean;
  secretKey: string;
  publicKey: string;
  isEthereum: boolean;
}

export interface CreateAccountWithSecretAnswer {
  success: boolean;
  errors: { message: string }[];
}

export interface CreateAccountExternalRequest {
  name: string;
  address: string;
  /** "" makes the account usable on every network. */
  genesisHash: string;
  isEthereum: boolean;
  isAllowed: boolean;
  isReadOnly: boolean;
}

export interface AccountExternalError {
  message: string;
  code?: AccountExternalErrorCode;
}

/** The backup file of one account, as it was read: outside input until the engine has checked it. */
export type AccountBackupFile = Record<string, unknown>;

export interface AccountBackupInfo {
  address: string;
  name: string;
  genesisHash: string;
}

export interface RestoreAccountRequest {
  file: AccountBackupFile;
  /** The file's own password. */
  password: string;
  address: string;
  isAllowed: boolean;
  withMasterPassword: boolean;
}

export interface RestoreAccountsRequest {
  file: AccountBackupFile;
  password: string;
  accountsInfo: AccountBackupInfo[];
  isAllowed: boolean;
}

export interface ResolveDomainRequest {
  chain: string;
  domain: string;
}

export interface ResolveAddressRequest {
  chain: string;
  address: string;
}
