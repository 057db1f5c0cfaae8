import { useEffect, useEffectEvent, useRef } from 'react';
import { BRAND_TOKEN_BUY_URL } from '@/base/settings';
import { useAppLock } from '@/core/lock/useAppLock';
import { closeInAppBrowser, openInAppBrowser } from '@/platform/in-app-browser';
import { openLink } from '@/platform/links';
import { platformName } from '@/platform/platform-name';
import { BrowserOptions } from './browserOptions';

/** In ms: the lock screen has gone by then. */
const REOPEN_DELAY = 100;

/**
 * Opens the page on which the brand token is bought. On iOS it would lie above the lock screen: it closes with the lock,
 * and comes back after it.
 */
export function useBuyPage(): () => Promise<void> {
  const { isLocked } = useAppLock();
  const isPageOpen = useRef(false);
  const mustReopen = useRef(false);

  const openPage = async (): Promise<void> => {
    isPageOpen.current = true;
    const result = await openInAppBrowser(BRAND_TOKEN_BUY_URL, BrowserOptions);
    isPageOpen.current = false;
    if (result === 'unavailable') await openLink(BRAND_TOKEN_BUY_URL);
  };

  const reopenPage = useEffectEvent(() => void openPage());
  useEffect(() => {
    if (platformName !== 'ios') return undefined;
    if (isLocked && isPageOpen.current) {
      mustReopen.current = true;
      void closeInAppBrowser();
    }
    if (isLocked || isPageOpen.current || !mustReopen.current) return undefined;
    mustReopen.current = false;
    const reopening = setTimeout(reopenPage, REOPEN_DELAY);
    return () => clearTimeout(reopening);
  }, [isLocked]);

  return openPage;
}
