import { navigationRef } from '@/core/navigation/navigationRef';
import { store } from '@/core/store/store';
import { getInitialLink, openLink } from '@/platform/links';
import { connectWalletConnect } from './connectWalletConnect';
import { getValidURL } from './getValidURL';
import { isAppLink, readLink } from './readLink';
import { getPairingUri, isRequestLink, isWalletConnectLink, wrapPairingUri } from './walletConnectLinks';

/** The system keeps naming the link that launched the app, for as long as the app runs. */
let handledLink: string | undefined;

/** Follows the link with which the app was launched, once Home can be seen. */
export async function handleDeeplinkOnFirstOpen(): Promise<void> {
  const launchLink = await getInitialLink().catch(() => null);
  if (!launchLink || launchLink === handledLink) return;
  handledLink = launchLink;

  const url = wrapPairingUri(launchLink);
  const link = readLink(url);
  if (isWalletConnectLink(link)) {
    if (isRequestLink(link)) return;
    connectWalletConnect(getPairingUri(link));
  }
  if (isAppLink(link)) {
    // It comes back as an incoming link, and goes the way of all of them.
    await openLink(url);
  } else if (link.scheme === 'https' && link.path.split('/')[1] === 'browser' && navigationRef.isReady()) {
    if (store.getState().appState.isLocked) {
      // The lock screen would close the page at once. As a link of the app it comes back after the unlock.
      await openLink(`quillet://browser${link.query}`);
      return;
    }
    const address = new URLSearchParams(link.query).get('url');
    navigationRef.navigate('BrowserTabsManager', {
      url: address ? getValidURL(address) : '',
      name: '',
      isOpenTabs: false,
    });
  }
}
