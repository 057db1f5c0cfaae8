import { connectWalletConnect } from '@/core/links/connectWalletConnect';
import { updateIsDeepLinkConnect } from '@/core/store/slices/settings';
import { dispatch } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { showAlert } from '@/platform/alert';
import { openLink } from '@/platform/links';
import type { Navigation } from './decideNavigation';

/** In ms, from the link that the app follows to the moment at which no other app waits for an answer. */
const FLAG_RESET = 100;

async function handOver(url: string): Promise<void> {
  if (!(await openLink(url))) showAlert('Failed to open Link: No app can open it');
}

async function followAppLink(url: string): Promise<void> {
  if (await openLink(url)) setTimeout(() => dispatch(updateIsDeepLinkConnect(false)), FLAG_RESET);
}

/** Does what the decision asks for outside of the page. True: the page loads the address. */
export function followNavigation(navigation: Navigation): boolean {
  switch (navigation.type) {
    case 'load':
      return true;
    case 'loadBoth':
      void openLink(navigation.secureUrl);
      return true;
    case 'hand over':
      void handOver(navigation.url);
      return false;
    case 'follow app link':
      void followAppLink(navigation.url);
      return false;
    case 'pair':
      connectWalletConnect(navigation.uri, toast);
      return false;
    case 'refuse':
    default:
      return false;
  }
}
