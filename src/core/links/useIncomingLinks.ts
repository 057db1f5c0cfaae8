import { useEffect, useState } from 'react';
import { store, useAppSelector } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { onLink, openLink } from '@/platform/links';
import { transformUniversalToNative } from './deeplinks';
import { followLink } from './followLink';
import { followWalletConnectLink } from './followWalletConnectLink';
import { readLink } from './readLink';
import { isLinkGateOpen } from './readLinkWallet';
import { LinkReplay } from './replay';
import { isRequestLink, isWalletConnectLink, wrapPairingUri } from './walletConnectLinks';

/** For the navigator: follows links as they come in, and once more after an unlock those that came before it. */
export function useIncomingLinks(): void {
  const isReady = useAppSelector(({ accountState }) => accountState.isReady);
  const isKeyringLocked = useAppSelector(({ accountState }) => accountState.isLocked);
  const [replay] = useState(() => new LinkReplay((link) => void openLink(link)));

  useEffect(() => onLink((url) => void followLink(url)), []);

  useEffect(() => {
    if (!isReady) return undefined;
    return onLink((url) => {
      const nativeUrl = transformUniversalToNative(wrapPairingUri(url));
      if (!isLinkGateOpen(store.getState())) return;
      replay.noticeArrival();
      const link = readLink(nativeUrl);
      if (isWalletConnectLink(link)) {
        followWalletConnectLink(link, toast);
        if (isRequestLink(link)) return;
      }
      replay.arm(nativeUrl);
    });
  }, [isReady, replay]);

  useEffect(() => replay.onKeyringLock(isKeyringLocked), [isKeyringLocked, replay]);
}

/** For Home: pairings start in a wallet that is not set up yet, too. */
export function useWalletConnectLinks(isActive: boolean): void {
  useEffect(() => {
    if (!isActive) return undefined;
    return onLink((url) => {
      const link = readLink(url);
      if (isWalletConnectLink(link)) followWalletConnectLink(link, toast);
    });
  }, [isActive]);
}
