import { ALL_ACCOUNT_KEY } from '@/base/constants';
import type { KeyType, WalletAccount } from '@/base/records/accounts';
import type { AccountsWithCurrentAddress } from '@/core/messages/records/accounts';
import type { BitcoinAddressesByNetwork } from '../bitcoin/addresses';
import { canonicalAddress } from './addresses';
import type { BackupFile } from './backupFile';
import type { LockedVault, Sealed } from './vault';

/** What signs for an account. */
export type AccountKey =
  /** Encrypted with the master password. `hasPhrase`: the seed phrase is kept too. */
  | { kind: 'vault'; sealed: Sealed; hasPhrase: boolean }
  /** Older than the master password: a backup file with a password of its own. */
  | ({ kind: 'own' } & Pick<BackupFile, 'encoded' | 'encoding'>)
  /** Signs elsewhere, or not at all. */
  | { kind: 'none'; isHardware: boolean; isReadOnly: boolean };

export interface StoredAccount {
  /** A Bitcoin account goes by its segwit address on the main network. */
  address: string;
  type: KeyType;
  name: string;
  whenCreated: number;
  /** Place in the list. */
  place: number;
  key: AccountKey;
  bitcoin?: BitcoinAddressesByNetwork;
  /** The one chain that the account is bound to. */
  genesisHash?: string;
  /** Parent and path of a derived account. */
  parentAddress?: string;
  suri?: string;
}

/** All that the keyring keeps. */
export interface KeyringContent {
  /** null while there is no master password. */
  vault: LockedVault | null;
  /** Address of an account, "ALL", or "" without accounts. */
  current: string;
  /** In the order of the list. */
  accounts: readonly StoredAccount[];
}

export type BitcoinNetwork = keyof BitcoinAddressesByNetwork;
export type NewAccount = Omit<StoredAccount, 'whenCreated' | 'place'>;

/** The address that the app sees and sends. */
export function shownAddress(account: Pick<StoredAccount, 'address' | 'bitcoin'>, network: BitcoinNetwork): string {
  return account.bitcoin?.[network].segwit ?? account.address;
}

function allAddresses({ address, bitcoin }: StoredAccount): string[] {
  return bitcoin ? [...Object.values(bitcoin.mainnet), ...Object.values(bitcoin.testnet)] : [address];
}

export function findAccount(accounts: readonly StoredAccount[], address: string): StoredAccount | undefined {
  const wanted = canonicalAddress(address);
  return accounts.find((account) => allAddresses(account).includes(wanted));
}

/** An account that is added again never loses what is known of it. */
function worth({ key }: Pick<StoredAccount, 'key'>): number {
  if (key.kind === 'vault') return key.hasPhrase ? 3 : 2;
  return key.kind === 'own' ? 1 : 0;
}

function addAccount(accounts: readonly StoredAccount[], added: NewAccount, now: number): readonly StoredAccount[] {
  const known = findAccount(accounts, added.address);
  if (!known) return [...accounts, { ...added, whenCreated: now, place: (accounts.at(-1)?.place ?? 0) + 1 }];
  if (worth(added) < worth(known)) return accounts;
  const { name, whenCreated, place } = known;
  // The key of an account that is known as well already may be damaged: the new one takes its place.
  const next = worth(added) === worth(known) ? { ...known, key: added.key } : { ...added, name, whenCreated, place };
  return accounts.map((account) => (account === known ? next : account));
}

/** Adds accounts and makes the first of them the current one. */
export function withAccounts(content: KeyringContent, added: readonly NewAccount[], now: number): KeyringContent {
  const accounts = added.reduce<readonly StoredAccount[]>(
    (list, account) => addAccount(list, account, now),
    content.accounts,
  );
  const first = added[0] && findAccount(accounts, added[0].address);
  return { ...content, accounts, current: first?.address ?? content.current };
}

export function withoutAccount(content: KeyringContent, removed: StoredAccount): KeyringContent {
  const accounts = content.accounts.filter((account) => account !== removed);
  const isCurrentGone = content.current === removed.address || accounts.length === 0;
  return { ...content, accounts, current: isCurrentGone ? (accounts[0]?.address ?? '') : content.current };
}

/** The account as the app gets it. */
export function toWalletAccount(account: StoredAccount, network: BitcoinNetwork): WalletAccount {
  const { key, name, type, bitcoin, genesisHash, parentAddress, suri, whenCreated } = account;
  return {
    address: shownAddress(account, network),
    name,
    type,
    ...(bitcoin && { bitcoinAddresses: Object.values(bitcoin[network]) }),
    ...(genesisHash ? { genesisHash, originGenesisHash: genesisHash } : {}),
    isExternal: key.kind === 'none',
    isHardware: key.kind === 'none' && key.isHardware,
    isReadOnly: key.kind === 'none' && key.isReadOnly,
    isMasterPassword: key.kind !== 'own',
    isMasterAccount: key.kind === 'vault' && key.hasPhrase,
    ...(parentAddress ? { parentAddress, suri } : {}),
    whenCreated,
  };
}

const allAccounts: WalletAccount = {
  address: ALL_ACCOUNT_KEY,
  name: ALL_ACCOUNT_KEY,
  isExternal: false,
  isHardware: false,
  isReadOnly: false,
  isMasterPassword: true,
};

/** The list as the app gets it: it contains "ALL" exactly while there is a real account. A single one is current. */
export function toAccountList(content: KeyringContent, network: BitcoinNetwork): AccountsWithCurrentAddress {
  const { accounts, current } = content;
  if (accounts.length === 0) return { accounts: [], currentAddress: '' };
  const selected = accounts.length === 1 ? accounts[0] : accounts.find(({ address }) => address === current);
  return {
    accounts: [allAccounts, ...accounts.map((account) => toWalletAccount(account, network))],
    currentAddress: selected ? shownAddress(selected, network) : ALL_ACCOUNT_KEY,
  };
}
