import { isEthereumAddress } from '@/base/addresses/codec';
import type { WalletAccount } from '@/base/records/accounts';
import type { ValueOf } from '@/base/ValueOf';
import { i18n } from '@/i18n/i18n';

/** What can be taken out of the wallet for an account. */
export const ExportType = {
  SEED_PHRASE: 'seed-phrase',
  JSON_FILE: 'json-file',
  PRIVATE_KEY: 'private-key',
  QR_CODE: 'qr-code',
} as const;
export type ExportType = ValueOf<typeof ExportType>;

/** The kinds that the user is shown, and whether this account has them. */
export function listExportTypes(account: WalletAccount): { type: ExportType; isPossible: boolean }[] {
  const isPossible = !account.isExternal;
  return [
    // A derived or imported account has a key, but no phrase.
    { type: ExportType.SEED_PHRASE, isPossible: isPossible && account.isMasterAccount === true },
    { type: ExportType.JSON_FILE, isPossible },
    ...(isEthereumAddress(account.address) ? [{ type: ExportType.PRIVATE_KEY, isPossible }] : []),
    { type: ExportType.QR_CODE, isPossible },
  ];
}

/** The title of the results. */
export function getResultTitle(selected: ExportType[]): string {
  const [first, ...others] = selected;
  if (!first || others.length > 0) return i18n.exportAccount.exportSuccessful;
  return {
    [ExportType.SEED_PHRASE]: i18n.header.yourRecoveryPhrase,
    [ExportType.JSON_FILE]: i18n.header.successful,
    [ExportType.PRIVATE_KEY]: i18n.header.yourPrivateKey,
    [ExportType.QR_CODE]: i18n.header.yourQrCode,
  }[first];
}
