import { isRecord } from '@/base/isRecord';
import type { AccountBackupFile, AccountBackupInfo } from '@/core/messages/records/accounts';

/** In bytes. A film that was picked by mistake would take more memory than the app gets. */
export const MAX_BACKUP_SIZE = 10_000_000;

/** The file holds several accounts. */
export const isKeyringPairs$Json = ({ encoding }: AccountBackupFile): boolean =>
  isRecord(encoding) && Array.isArray(encoding['content']) && encoding['content'].includes('batch-pkcs8');

const asText = (value: unknown): string => (typeof value === 'string' ? value : '');

/** What a file of several accounts says about them unencrypted. */
export function getAccountsInfo({ accounts }: AccountBackupFile): AccountBackupInfo[] {
  if (!Array.isArray(accounts)) throw new Error('The file has no list of accounts');
  return accounts.map((account: unknown) => {
    if (!isRecord(account) || typeof account['address'] !== 'string' || !isRecord(account['meta'])) {
      throw new Error('The file lists something other than accounts');
    }
    const { genesisHash, name } = account['meta'];
    return { address: account['address'], genesisHash: asText(genesisHash), name: asText(name) };
  });
}

/** Reads what somebody picked. Throws when it is not a backup of accounts. */
export function parseBackup(text: string): AccountBackupFile {
  const file: unknown = JSON.parse(text);
  if (!isRecord(file) || !isRecord(file['encoding']) || !Array.isArray(file['encoding']['content'])) {
    throw new Error('This is not a backup of accounts');
  }
  return file;
}

const withoutGenesisHash = (account: unknown) =>
  isRecord(account)
    ? { ...account, meta: { ...(isRecord(account['meta']) && account['meta']), genesisHash: '' } }
    : account;

/** The same file with accounts that are bound to no chain. */
export function formatJsonFile(file: AccountBackupFile): AccountBackupFile {
  return isKeyringPairs$Json(file) && Array.isArray(file['accounts'])
    ? { ...file, accounts: file['accounts'].map(withoutGenesisHash) }
    : { ...file, ...(withoutGenesisHash(file) as AccountBackupFile) };
}
