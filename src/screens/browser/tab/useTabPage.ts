import { useContext, useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import { withoutAutoLock } from '@/base/AutoLockState';
import type { SiteInfo } from '@/core/store/records/browser';
import { updateTab } from '@/core/store/slices/browser';
import { dispatch } from '@/core/store/store';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { platformName } from '@/platform/platform-name';
import { shareText } from '@/platform/share';
import type { PageState, WebViewRef } from '@/platform/web-view/types';
import { TabRelay } from '../bridge/TabRelay';
import { noteArrival, noteVisit } from './browserHistory';
import { isWebPage } from './decideNavigation';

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
  url,
  name: title || url,
  canGoBack,
  canGoForward: canGoForward && platformName === 'ios',
});

/** What a tab knows of its page, from the events of its web view; and the page's way to the wallet. */
export function useTabPage(tabId: string, webView: RefObject<WebViewRef | null>) {
  const { eventEmitter, isNetConnected = true } = useContext(WebRunnerContext);
  const [page, setPage] = useState(noPage);
  const [hasStarted, setHasStarted] = useState(false);
  const relay = useRef<TabRelay>(null);
  const isShared = useRef(false);

  const change = (changes: Partial<TabPage>) => setPage((last) => ({ ...last, ...changes }));

  const setSite = ({ url, name }: SiteInfo) => {
    if (url !== page.url) dispatch(updateTab({ id: tabId, url }));
    change({ url, name });
  };

  const onPhishing = useEffectEvent(() => {
    webView.current?.injectJavaScript("document.documentElement.innerHTML = ''; true;");
    change({ isDenied: true });
  });

  /** A page that is nothing but a text, such as an exported phrase: once, and the user is back where he came from. */
  const onText = useEffectEvent((text: string) => {
    if (isShared.current) return;
    isShared.current = true;
    withoutAutoLock(() => shareText(text, 'Seed phrase'))
      .catch(() => undefined)
      .finally(() => webView.current?.goBack());
  });

  useEffect(() => {
    if (!eventEmitter) return undefined;
    const created = new TabRelay({
      webRunnerEventEmitter: eventEmitter,
      browserWebviewRef: webView,
      onHandlePhishing: () => onPhishing(),
      onText: (text) => onText(text),
    });
    relay.current = created;
    return () => created.close();
  }, [eventEmitter, webView]);

  // Offline the tab has no web view.
  useEffect(() => {
    if (!isNetConnected) relay.current?.close();
  }, [isNetConnected]);

  return {
    page,
    hasStarted,
    setSite,
    events: {
      onLoadStart: (state: PageState) => {
        // The question before a navigation does not always come, nor always in time.
        if (!isWebPage(state.url)) {
          webView.current?.stopLoading();
          return;
        }
        const next = readPage(state);
        setHasStarted(true);
        setSite(next);
        change({ ...next, isDenied: false });
        noteVisit(next);
        isShared.current = false;
        relay.current?.onLoadStart(state.url);
      },
      onLoadProgress: ({ progress }: { progress: number }) => change({ progress }),
      onLoadEnd: (state: PageState) => {
        if (!isWebPage(state.url)) return;
        const next = readPage(state);
        if (next.url === page.url && next.name === page.name) return;
        setSite(next);
        change(next);
        noteArrival(next);
      },
      onMessage: (message: Parameters<TabRelay['onMessage']>[0]) => relay.current?.onMessage(message),
    },
  };
}
