import { isRecord } from '@/base/isRecord';
import { parseObject } from '../storage/parseObject';
import { ACCOUNT, type Changes, KEYRING, type Records } from '../storage/records';
import type { AccountKey, KeyringContent, StoredAccount } from './account';
import { addressBytes } from './addresses';
import { readBackupFile } from './backupFile';

type KeyringRecord = Pick<KeyringContent, 'vault' | 'current'>;

export const EMPTY_KEYRING = JSON.stringify({ vault: null, current: '' } satisfies KeyringRecord);

const isKeyringRecord = (value: object): value is KeyringRecord => 'vault' in value && 'current' in value;
const isStoredAccount = (value: object): value is StoredAccount =>
  'address' in value && 'key' in value && isRecord(value.key);

/** An account from before the master password lies in storage as a backup file with a password of its own. */
function fromBackupFile(value: object): StoredAccount | null {
  try {
    const { address, type, encoded, encoding, meta } = readBackupFile(value);
    const key: AccountKey = { kind: 'own', encoded, encoding };
    return { address, type, name: meta.name ?? '', whenCreated: meta.whenCreated ?? 0, place: 0, key };
  } catch {
    return null;
  }
}

/** Account entries that cannot be read stay in storage as they are. */
export function readKeyring(records: Records): KeyringContent {
  const accounts = records
    .keys()
    .filter((key) => key.startsWith(ACCOUNT))
    .map((key) => parseObject(records.get(key)))
    .map((value) => (isStoredAccount(value) ? value : fromBackupFile(value)))
    .filter((account) => account !== null)
    .sort((one, other) => one.place - other.place || one.whenCreated - other.whenCreated);
  const record = parseObject(records.get(KEYRING));
  return isKeyringRecord(record)
    ? { vault: record.vault, current: record.current, accounts }
    : { vault: null, current: accounts[0]?.address ?? '', accounts };
}

const accountKey = ({ address }: StoredAccount) => ACCOUNT + addressBytes(address);

/** What has to be written to get from one content to the other. */
export function keyringChanges(before: KeyringContent, after: KeyringContent): Changes {
  const { vault, current } = after;
  const old = new Set(before.accounts);
  const addresses = new Set(after.accounts.map(({ address }) => address));
  return Object.fromEntries([
    ...before.accounts.filter(({ address }) => !addresses.has(address)).map((account) => [accountKey(account), null]),
    ...after.accounts
      .filter((account) => !old.has(account))
      .map((account) => [accountKey(account), JSON.stringify(account)]),
    [KEYRING, JSON.stringify({ vault, current } satisfies KeyringRecord)],
  ]);
}

/** Erases every account, those that cannot be read too, and the master password. */
export function erasingChanges(records: Records): Changes {
  const accounts = records.keys().filter((key) => key.startsWith(ACCOUNT));
  return { ...Object.fromEntries(accounts.map((key) => [key, null])), [KEYRING]: EMPTY_KEYRING };
}
