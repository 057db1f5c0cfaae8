import { useRef, useState } from 'react';
import type { AccountBackupInfo } from '@/core/messages/records/accounts';
import { jsonGetAccountInfo } from '@/core/messages/requests';
import type { PickedDocument } from '@/platform/documents/types';
import { getAccountsInfo, isKeyringPairs$Json, MAX_BACKUP_SIZE, parseBackup } from './backupFile';

/** What is known of the file that the user picked last. `unsummed`: the engine still reads whose account it holds. */
export type BackupChoice =
  | { status: 'none' }
  | { status: 'reading' | 'invalid'; fileName: string }
  | { status: 'unsummed' | 'refused'; fileName: string; text: string }
  | { status: 'ready'; fileName: string; text: string; accounts: AccountBackupInfo[] };

/** Reads picked files. Only the answers for the newest one count. */
export function useBackupChoice(onRead: () => void) {
  const [choice, setChoice] = useState<BackupChoice>({ status: 'none' });
  const newest = useRef<PickedDocument>(undefined);

  const choose = async (document: PickedDocument) => {
    newest.current = document;
    const settle = (next: BackupChoice) => {
      if (newest.current === document) setChoice(next);
    };
    const fileName = document.name;
    settle({ status: 'reading', fileName });
    try {
      const text = await document.readText(MAX_BACKUP_SIZE);
      const file = parseBackup(text);
      const accounts = isKeyringPairs$Json(file) ? getAccountsInfo(file) : undefined;
      if (newest.current !== document) return;
      onRead();
      if (accounts) {
        settle({ status: 'ready', fileName, text, accounts });
      } else {
        settle({ status: 'unsummed', fileName, text });
        jsonGetAccountInfo(file).then(
          (account) => settle({ status: 'ready', fileName, text, accounts: [account] }),
          () => settle({ status: 'refused', fileName, text }),
        );
      }
    } catch {
      settle({ status: 'invalid', fileName });
    }
  };

  return {
    choice,
    choose,
    /** The accounts are in the wallet: the file stays. */
    clearPreview: () => setChoice((now) => (now.status === 'ready' ? { ...now, accounts: [] } : now)),
  };
}
