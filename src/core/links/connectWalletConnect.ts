import { addConnection } from '@/core/messages/requests';
import type { toast } from '@/core/toast/toast';
import { explainPairingError } from './explainPairingError';
import { isValidUri } from './validWalletConnectUri';

/** Several listeners see the same link; its pairing starts once, unless it fails. */
const sentUris = new Set<string>();
let refusal = 0;

/** Starts a pairing; the site's proposal arrives later, as a request. Without `toaster` failures stay silent. */
export function connectWalletConnect(uri: string, toaster?: Pick<typeof toast, 'show' | 'hide'>): void {
  if (!isValidUri(uri)) {
    // Each listener reports the refusal: the newer toast replaces the older one.
    toaster?.hide(refusal);
    refusal = toaster?.show('Invalid uri') ?? refusal;
    return;
  }
  if (sentUris.has(uri)) return;
  sentUris.add(uri);

  addConnection({ uri }).catch((error: Error) => {
    sentUris.delete(uri); // the user may press the link again
    toaster?.show(explainPairingError(error), { type: 'danger' });
  });
}
