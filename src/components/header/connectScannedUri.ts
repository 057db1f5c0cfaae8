import type { ScanRefusal } from '@/components/scanner/useScanner';
import { validWalletConnectUri } from '@/core/links/validWalletConnectUri';
import { addConnection } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';

/** Starts a pairing with the site that shows the code; the site's proposal then arrives as a request. */
export async function connectScannedUri(uri: string): Promise<ScanRefusal> {
  const { unreadableQrCode, connectionAlreadyExist, failToAddConnection } = i18n.errorMessage;
  if (validWalletConnectUri(uri) !== null) return unreadableQrCode;
  try {
    await addConnection({ uri });
    return undefined;
  } catch (error) {
    const isKnown = error instanceof Error && error.message.includes('Pairing already exists');
    return isKnown ? connectionAlreadyExist : failToAddConnection;
  }
}
