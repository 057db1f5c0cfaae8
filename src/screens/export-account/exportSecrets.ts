import type { WalletAccount } from '@/base/records/accounts';
import { exportAccount, exportAccountPrivateKey, keyringExportMnemonic } from '@/core/messages/requests';
import { ExportType } from './exportTypes';

/** They live in the screen that shows them, and nowhere else. */
export interface ExportedSecrets {
  keys?: { privateKey: string; publicKey: string };
  seedPhrase?: string;
  /** The backup file's text. */
  json?: string;
}

/** Fetches what the selected kinds need. Rejects as soon as one of them fails. */
export async function exportSecrets(
  { address, isMasterAccount }: WalletAccount,
  selected: ExportType[],
  password: string,
): Promise<ExportedSecrets> {
  const needs = (...types: ExportType[]) => types.some((type) => selected.includes(type));
  const [keys, phrase, backup] = await Promise.all([
    needs(ExportType.PRIVATE_KEY, ExportType.QR_CODE) ? exportAccountPrivateKey(address, password) : undefined,
    needs(ExportType.SEED_PHRASE) && isMasterAccount ? keyringExportMnemonic({ address, password }) : undefined,
    needs(ExportType.JSON_FILE) ? exportAccount(address, password) : undefined,
  ]);
  return { keys, seedPhrase: phrase?.result, json: backup && JSON.stringify(backup.exportedJson) };
}
