import type { ScanRefusal } from '@/components/scanner/useScanner';
import { explainPairingError } from '@/core/links/explainPairingError';
import { validWalletConnectUri } from '@/core/links/validWalletConnectUri';
import { addConnection } from '@/core/messages/requests';
import { i18n } from '@/i18n/i18n';

/** Starts a pairing with the site that shows the code; the site's proposal then arrives as a request. */
export async function connectScannedUri(uri: string): Promise<ScanRefusal> {
  if (validWalletConnectUri(uri) !== null) return i18n.errorMessage.unreadableQrCode;
  try {
    await addConnection({ uri });
    return undefined;
  } catch (error) {
    return explainPairingError(error as Error);
  }
}
