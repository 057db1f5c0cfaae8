import type { AccountBackupInfo } from '@/core/messages/records/accounts';
import { batchRestoreV2, jsonRestoreV2 } from '@/core/messages/requests';
import { formatJsonFile, getAccountsInfo, isKeyringPairs$Json, parseBackup } from './backupFile';

/** Adds the accounts of a file to the wallet. Returns whether the file holds several. */
export async function restoreAccountFile(
  { text, accounts }: { text: string; accounts: AccountBackupInfo[] },
  password: string,
): Promise<boolean> {
  const file = formatJsonFile(parseBackup(text));
  if (isKeyringPairs$Json(file)) {
    await batchRestoreV2(file, password, getAccountsInfo(file), true);
    return true;
  }
  const address = accounts[0]?.address ?? '';
  await jsonRestoreV2({ file, password, address, isAllowed: true, withMasterPassword: true });
  return false;
}
