import { useContext, useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import { withoutAutoLock } from '@/base/AutoLockState';
import { getHost } from '@/base/links/getHost';
import { cutAddress, cutName } from '@/base/siteLimits';
import type { SiteInfo } from '@/core/store/records/browser';
import { closeTab, updateTab } from '@/core/store/slices/browser';
import { dispatch, store } from '@/core/store/store';
import { toast } from '@/core/toast/toast';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { i18n } from '@/i18n/i18n';
import { platformName } from '@/platform/platform-name';
import { shareText } from '@/platform/share';
import type { PageState, WebViewRef } from '@/platform/web-view/types';
import { TabRelay } from '../bridge/TabRelay';
import { noteArrival, noteVisit } from './browserHistory';
import { isWebPage } from './decideNavigation';
import { useWayBack } from './useWayBack';

interface TabPage extends SiteInfo {
  canGoBack: boolean;
  canGoForward: boolean;
  /** From 0 to 1. */
  progress: number;
  /** Known for phishing. */
  isDenied: boolean;
}

const noPage: TabPage = { url: '', name: '', canGoBack: false, canGoForward: false, progress: 1, isDenied: false };

const readPage = ({ url, title, canGoBack, canGoForward }: PageState) => ({
  url: cutAddress(url),
  name: cutName(title || url),
  canGoBack,
  canGoForward: canGoForward && platformName === 'ios',
});

/**
 * What a tab knows of the page that is there, from the events of its web view; and that page's way to the wallet.
 *
 * @param isInFront nothing lies above the page
 */
export function useTabPage(tabId: string, webView: RefObject<WebViewRef | null>, isInFront: boolean) {
  const { eventEmitter, isNetConnected = true } = useContext(WebRunnerContext);
  const [page, setPage] = useState(noPage);
  const relay = useRef<TabRelay>(null);
  /** Until the user does something again: a page that leads back to the text would have it shared without end. */
  const isShared = useRef(false);
  /** Of the page that could not be loaded last, unless another one has come since. */
  const failedUrl = useRef<string>(null);
  const { wayBack, forgetWayBack, noteUse, noteMove, noteDenial } = useWayBack();

  // Some events of a denied page may still be on their way.
  const change = (changes: Partial<TabPage>) => setPage((last) => (last.isDenied ? last : { ...last, ...changes }));

  const show = (next: ReturnType<typeof readPage>) => {
    if (next.url !== page.url) dispatch(updateTab({ id: tabId, url: next.url }));
    change(next);
  };

  /** A page that is nothing but a text, such as an exported phrase: once, and the user is back where they came from. */
  const onText = useEffectEvent((text: string) => {
    if (isShared.current || !isInFront || store.getState().appState.isLocked) return;
    isShared.current = true;
    withoutAutoLock(() => shareText(text, 'Seed phrase'))
      .catch(() => undefined)
      .finally(() => webView.current?.goBack());
  });

  const onFlood = useEffectEvent(() => {
    toast.show(i18n.formatString(i18n.warningMessage.pageWasClosed, getHost(page.url)), { type: 'danger' });
    dispatch(closeTab(tabId));
  });

  const onDenied = useEffectEvent(() => {
    // Until the user asks for another page: this one would draw itself again, and change its address.
    setPage(({ url, name }) => ({ ...noPage, url, name, isDenied: true }));
    noteDenial();
  });

  useEffect(() => {
    if (!eventEmitter) return undefined;
    const created = new TabRelay({
      webRunnerEventEmitter: eventEmitter,
      browserWebviewRef: webView,
      onHandlePhishing: () => onDenied(),
      onText: (text) => onText(text),
      onFlood: () => onFlood(),
    });
    relay.current = created;
    return () => created.close();
  }, [eventEmitter, webView]);

  /** Else the tab would open with the denied page when the user comes back to the browser. */
  const leaveDenied = useEffectEvent(() => {
    if (page.isDenied && wayBack) dispatch(updateTab({ id: tabId, url: wayBack }));
  });
  useEffect(() => () => leaveDenied(), []);

  /** When a page can't be loaded, iPhones keep the previous one there, behind the notice of the failure. */
  const reload = () => {
    const url = failedUrl.current ?? page.url;
    failedUrl.current = null;
    if (url === page.url) webView.current?.reload();
    else webView.current?.open(url);
  };

  const retry = useEffectEvent(() => {
    if (failedUrl.current !== null) reload();
  });
  useEffect(() => {
    if (isNetConnected) retry();
  }, [isNetConnected]);

  return {
    page,
    wayBack,
    forgetWayBack,
    noteUse: () => {
      isShared.current = false;
      noteUse();
    },
    reload: () => {
      isShared.current = false;
      reload();
    },
    /** The web view is gone, or a new one takes its place. */
    leave: () => {
      failedUrl.current = null;
      relay.current?.close();
      setPage(noPage);
    },
    events: {
      onLoadStart: (state: PageState) => {
        // The question before a navigation does not always come, nor always in time.
        if (!isWebPage(state.url)) {
          webView.current?.stopLoading();
          return;
        }
        const next = readPage(state);
        noteMove(page.url, next.url);
        show(next);
        noteVisit(next);
        if (state.url !== failedUrl.current) failedUrl.current = null;
        relay.current?.onLoadStart(state.url);
      },
      onLoadProgress: ({ progress }: { progress: number }) => change({ progress }),
      onLoadEnd: (state: PageState) => {
        if (!isWebPage(state.url)) return;
        const next = readPage(state);
        if (next.url === page.url && next.name === page.name) return;
        show(next);
        noteArrival(next);
      },
      onError: ({ url }: { url: string }) => {
        failedUrl.current = url;
      },
      onMessage: (message: Parameters<TabRelay['onMessage']>[0]) => relay.current?.onMessage(message),
    },
  };
}
