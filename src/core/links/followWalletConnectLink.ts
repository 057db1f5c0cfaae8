import { updateIsDeepLinkConnect } from '@/core/store/slices/settings';
import { dispatch } from '@/core/store/store';
import type { toast } from '@/core/toast/toast';
import { connectWalletConnect } from './connectWalletConnect';
import type { Link } from './readLink';
import { getPairingUri, isRequestLink } from './walletConnectLinks';

/** Another app waits for the user: whoever answers it sends the user back. */
export function followWalletConnectLink(link: Link, toaster: typeof toast): void {
  dispatch(updateIsDeepLinkConnect(true));
  if (!isRequestLink(link)) connectWalletConnect(getPairingUri(link), toaster);
}
