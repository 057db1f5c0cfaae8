import { addConnection } from '@/core/messages/requests';
import type { toast } from '@/core/toast/toast';
import { i18n } from '@/i18n/i18n';
import { isValidUri } from './validWalletConnectUri';

/** Several listeners see the same link; its pairing starts once. */
const sentUris = new Set<string>();

/** Starts a pairing; the site's proposal arrives later, as a request. Without `toaster` failures stay silent. */
export function connectWalletConnect(uri: string, toaster?: Pick<typeof toast, 'show' | 'hideAll'>): void {
  if (!isValidUri(uri)) {
    toaster?.show('Invalid uri');
    return;
  }
  if (sentUris.has(uri)) return;
  sentUris.add(uri);

  addConnection({ uri }).catch((error: Error) => {
    const { connectionAlreadyExist, failToAddConnection } = i18n.errorMessage;
    const isKnown = error.message.includes('Pairing already exists');
    toaster?.show(isKnown ? connectionAlreadyExist : failToAddConnection, { type: 'danger' });
  });
}
