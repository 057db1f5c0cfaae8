import { hexToU8a, u8aToHex } from '@polkadot/util';
import { ALL_ACCOUNT_KEY } from '@/base/constants';
import type { KeyringState, WalletAccount } from '@/base/records/accounts';
import type { AccountsWithCurrentAddress } from '@/core/messages/records/accounts';
import { createState, derive, type Source } from '../state/observable';
import type { Records } from '../storage/records';
import {
  type AccountKey,
  type BitcoinNetwork,
  findAccount,
  type KeyringContent,
  type NewAccount,
  type StoredAccount,
  toAccountList,
  toWalletAccount,
  withAccounts,
  withoutAccount,
} from './account';
import { openBackupFile, WRONG_PASSWORD } from './backupFile';
import type { KeyPair } from './keyPairs';
import { erasingChanges, keyringChanges, readKeyring } from './keyringRecords';
import { createVault, openVault, seal, unseal, type VaultKey } from './vault';

/** What the wallet keeps secret of an account. */
export interface AccountSecret extends KeyPair {
  /** The seed phrase, with the path that was typed behind it. */
  phrase?: string;
}

/** An account with its key, on the way into the keyring. */
export type OwnAccount = Omit<NewAccount, 'key'> & { secret: AccountSecret };

const LOCKED = 'Unlock the wallet first';
const NO_PASSWORD = 'Create a master password first';
const UNKNOWN_ACCOUNT = 'The wallet has no such account';

/** A secret as it is sealed. It names its account, so that none can be put in another's place. */
interface SecretText {
  address: string;
  publicKey: string;
  secretKey: string;
  phrase?: string;
}

function sealSecret(address: string, { publicKey, secretKey, phrase }: AccountSecret, key: VaultKey): AccountKey {
  const text: SecretText = { address, publicKey: u8aToHex(publicKey), secretKey: u8aToHex(secretKey), phrase };
  return { kind: 'vault', sealed: seal(text, key), hasPhrase: phrase !== undefined };
}

function openSecret({ address, key, type }: StoredAccount, vaultKey: VaultKey): AccountSecret {
  if (key.kind !== 'vault') throw new Error(`The wallet does not have the key of this ${type} account`);
  const text = unseal(key.sealed, vaultKey) as SecretText;
  if (text.address !== address) throw new Error('The stored key is damaged');
  return { publicKey: hexToU8a(text.publicKey), secretKey: hexToU8a(text.secretKey), phrase: text.phrase };
}

/**
 * The accounts and the master password. Every change is made in one step, without waiting for anything: it is written,
 * then reported to the feeds; so changes cannot mix. The promises settle once the change is on disk.
 */
export function createKeyring(records: Records, bitcoinNetwork: BitcoinNetwork) {
  const content = createState<KeyringContent>(readKeyring(records));
  /** In memory only while the wallet is unlocked. */
  let vaultKey: VaultKey | null = null;

  const readState = (): KeyringState => ({
    isReady: true,
    hasMasterPassword: content.get().vault !== null,
    isLocked: content.get().vault !== null && vaultKey === null,
  });
  const state = createState(readState());

  function change(next: KeyringContent): Promise<void> {
    const isSaved = records.commit(keyringChanges(content.get(), next));
    content.set(next);
    return isSaved;
  }

  function setKey(key: VaultKey | null): void {
    vaultKey?.fill(0);
    vaultKey = key;
    state.set(readState());
  }

  function find(address: string): StoredAccount {
    const account = findAccount(content.get().accounts, address);
    if (!account) throw new Error(UNKNOWN_ACCOUNT);
    return account;
  }

  function openKey(): VaultKey {
    if (!content.get().vault) throw new Error(NO_PASSWORD);
    if (!vaultKey) throw new Error(LOCKED);
    return vaultKey;
  }

  function findKey(password: string): VaultKey | null {
    const { vault } = content.get();
    return vault && openVault(vault, password);
  }

  function keyFor(password: string): VaultKey {
    const key = findKey(password);
    if (!key) throw new Error(WRONG_PASSWORD);
    return key;
  }

  /**
   * Opens the keyring if this is the password already. A page that is reloaded loses the answer to a new password: the
   * user then sees a failure and sends the same once more.
   */
  function tryToOpen(password: string): boolean {
    const key = findKey(password);
    if (key) setKey(key);
    return key !== null;
  }

  /** Puts a new vault in the place of the old one. */
  async function setPassword(password: string, oldKey: VaultKey | null): Promise<void> {
    if (password === '') throw new Error('The password is empty');
    const { vault, key } = createVault(password);
    const accounts = content
      .get()
      .accounts.map((account) =>
        account.key.kind === 'vault' && oldKey
          ? { ...account, key: sealSecret(account.address, openSecret(account, oldKey), key) }
          : account,
      );
    const isSaved = change({ ...content.get(), vault, accounts });
    setKey(key);
    await isSaved;
  }

  return {
    state: state as Source<KeyringState>,
    list: derive<KeyringContent, AccountsWithCurrentAddress>(content, (all) => toAccountList(all, bitcoinNetwork)),
    /** For the engine's other parts; the app gets `list`. */
    accounts: derive(content, (all) => all.accounts),
    bitcoinNetwork,
    find,
    /** The account as the app gets it. */
    recordOf: (address: string): WalletAccount => toWalletAccount(find(address), bitcoinNetwork),

    /** Throws when the wallet is locked: call it before work that would be lost then. */
    mustBeOpen: () => void openKey(),

    /** A wrong password leaves an open keyring open. */
    unlock(password: string): void {
      setKey(keyFor(password));
    },

    lock(): void {
      if (vaultKey) setKey(null);
    },

    async createPassword(password: string): Promise<void> {
      if (tryToOpen(password)) return;
      if (content.get().vault) throw new Error('There is already a master password');
      await setPassword(password, null);
    },

    async changePassword(oldPassword: string, password: string): Promise<void> {
      const oldKey = findKey(oldPassword);
      if (oldKey) await setPassword(password, oldKey);
      else if (!tryToOpen(password)) throw new Error(WRONG_PASSWORD);
    },

    /** Erases accounts and master password. */
    async reset(): Promise<void> {
      const isSaved = records.commit(erasingChanges(records));
      content.set({ vault: null, current: '', accounts: [] });
      setKey(null);
      await isSaved;
    },

    /** All of them or none, encrypted with the master password. The first one becomes the current account. */
    async addOwn(added: readonly OwnAccount[]): Promise<void> {
      const key = openKey();
      const sealed = added.map(({ secret, ...account }) => ({
        ...account,
        key: sealSecret(account.address, secret, key),
      }));
      await change(withAccounts(content.get(), sealed, Date.now()));
    },

    async addExternal(account: Omit<NewAccount, 'key'>, isReadOnly: boolean): Promise<void> {
      const key: AccountKey = { kind: 'none', isHardware: false, isReadOnly };
      await change(withAccounts(content.get(), [{ ...account, key }], Date.now()));
    },

    /** Encrypts an account that has a password of its own with the master password instead. */
    async migrate(address: string, password: string): Promise<void> {
      const key = openKey();
      const account = find(address);
      if (account.key.kind !== 'own') return;
      const secret = openBackupFile({ type: account.type, ...account.key }, password);
      const moved = { ...account, key: sealSecret(account.address, secret, key) };
      await change({
        ...content.get(),
        accounts: content.get().accounts.map((other) => (other === account ? moved : other)),
      });
    },

    async rename(address: string, name: string): Promise<void> {
      const account = find(address);
      const accounts = content.get().accounts.map((other) => (other === account ? { ...other, name } : other));
      await change({ ...content.get(), accounts });
    },

    async forget(address: string): Promise<void> {
      await change(withoutAccount(content.get(), find(address)));
    },

    async select(address: string): Promise<void> {
      const current = address === ALL_ACCOUNT_KEY ? address : find(address).address;
      await change({ ...content.get(), current });
    },

    /** The account's key, from the open keyring. Don't keep it. */
    secretOf: (address: string): AccountSecret => openSecret(find(address), openKey()),

    /** The same with the password as proof, also while the keyring is locked. */
    secretWithPassword(address: string, password: string): AccountSecret {
      const account = find(address);
      return account.key.kind === 'own'
        ? openBackupFile({ type: account.type, ...account.key }, password)
        : openSecret(account, keyFor(password));
    },
  };
}

export type Keyring = ReturnType<typeof createKeyring>;
