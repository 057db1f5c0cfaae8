import { useIsFocused } from '@react-navigation/native';
import { GlobeSimpleIcon } from 'phosphor-react-native';
import { useContext, useEffect, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { InFrontContext } from '@/components/design-system-ui/portal/InFrontContext';
import { Layer } from '@/components/design-system-ui/portal/Layer';
import { EmptyList } from '@/components/empty-states/EmptyList';
import { NoInternetScreen } from '@/components/empty-states/NoInternetScreen';
import { useAppLock } from '@/core/lock/useAppLock';
import { updateTabScreenshot } from '@/core/store/slices/browser';
import { dispatch } from '@/core/store/store';
import { useGetDesktopMode } from '@/core/store/useGetDesktopMode';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { i18n } from '@/i18n/i18n';
import { captureScreen } from '@/platform/capture';
import { WebView } from '@/platform/web-view';
import type { NavigationRequest, WebViewRef } from '@/platform/web-view/types';
import { useQuilletTheme } from '@/theme/useQuilletTheme';
import { plainTextScript } from '../bridge/pageScripts';
import { useInjectedScript } from '../bridge/useInjectedScript';
import { BrowserOptionModal } from '../options/BrowserOptionModal';
import { decideNavigation, isWebPage } from './decideNavigation';
import { followNavigation } from './followNavigation';
import { PhishingBlockerLayer } from './PhishingBlockerLayer';
import { TabHeader } from './TabHeader';
import { TabToolbar } from './TabToolbar';
import { beginView, endView, noView } from './tabView';
import { useTabPage } from './useTabPage';

/** In ms, after a touch on the page. */
const TOUCH_TIME = 10_000;

const DESKTOP_AGENT =
  'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/107.0.0.0 Safari/537.36';

/** Runs again and again while the page loads: only the first time counts, once there is a head. */
const desktopWidthScript = `(function () {
  if (window.hasDesktopWidth || !document.head) return;
  window.hasDesktopWidth = true;
  var meta = document.createElement('meta');
  meta.name = 'viewport';
  meta.content = 'width=device-width, initial-scale=0.1, maximum-scale=10, user-scalable=1';
  document.head.append(meta);
})(); true;`;

/** Otherwise it would keep the keyboard up over whatever now covers the page. */
const blurScript = 'if (document.activeElement) document.activeElement.blur(); true;';

export interface BrowserTabHandle {
  goToSite: (url: string) => void;
}

export interface BrowserTabProps {
  ref?: Ref<BrowserTabHandle>;
  tabId: string;
  /** Opened when the tab is first shown. */
  firstUrl: string;
  /** The others stay loaded, out of sight. */
  isShown: boolean;
  onOpenBrowserTabs: () => void;
  connectionTrigger: ReactNode;
}

export function BrowserTab({ ref, tabId, firstUrl, isShown, onOpenBrowserTabs, connectionTrigger }: BrowserTabProps) {
  const { colorPrimary } = useQuilletTheme().qlThemes;
  const { isNetConnected = true } = useContext(WebRunnerContext);
  const isFocused = useIsFocused();
  const isInFront = useContext(InFrontContext) && isFocused && isShown;
  const { isLocked } = useAppLock();
  const webView = useRef<WebViewRef>(null);
  const [view, setView] = useState(noView);
  const nextUrl = view.uri || firstUrl;
  if (isShown && view.status === 'asleep' && isWebPage(nextUrl)) setView(beginView(view, nextUrl));
  const injectedScript = useInjectedScript();
  const { page, wayBack, forgetWayBack, reload, noteUse, leave, events } = useTabPage(tabId, webView, isInFront);
  const { desktopMode, addToDesktopMode, removeFromDesktopMode } = useGetDesktopMode(view.startAddress);
  const [areOptionsShown, setAreOptionsShown] = useState(false);
  const isReady = view.status === 'open' && injectedScript !== '';
  const address = page.url || view.uri;

  const begin = (uri: string) => {
    leave();
    setView(beginView(view, uri));
  };

  const goBack = () => {
    if (page.canGoBack) {
      webView.current?.goBack();
    } else {
      forgetWayBack();
      begin(wayBack);
    }
  };

  useImperativeHandle(ref, () => ({
    goToSite: (url) => {
      if (!isWebPage(url) || (url === address && view.status !== 'ended')) return;
      noteUse();
      if (webView.current) webView.current.open(url);
      else begin(url);
    },
  }));

  useEffect(() => {
    if (!isInFront) webView.current?.injectJavaScript(blurScript);
  }, [isInFront]);

  const onProcessEnded = () => {
    leave();
    setView(endView(view, address, Date.now()));
  };

  const openTabs = async () => {
    const screenshot = await captureScreen().catch(() => undefined);
    if (screenshot) dispatch(updateTabScreenshot({ id: tabId, screenshot }));
    onOpenBrowserTabs();
  };

  const touchedAt = useRef(0);
  const follow = (request: NavigationRequest) => {
    const navigation = decideNavigation(request, isInFront, Date.now() - touchedAt.current < TOUCH_TIME);
    // One touch opens one thing outside of the page.
    if (navigation.type !== 'load' && navigation.type !== 'refuse') touchedAt.current = 0;
    return followNavigation(navigation);
  };

  const openWindow = (url: string) => {
    if (follow({ url, isTopFrame: true })) webView.current?.open(url);
  };

  return (
    <Layer isCovered={!isShown} style={!isShown && styles.hidden}>
      <TabHeader
        url={address}
        connectionTrigger={connectionTrigger}
        onReload={view.status === 'ended' ? () => begin(view.uri) : reload}
      />
      <View style={styles.page}>
        {!isReady && <EmptyList icon={GlobeSimpleIcon} title={i18n.common.emptyBrowserMessage} />}
        {isReady && !page.isDenied && (
          <WebView
            key={view.number}
            ref={webView}
            source={{ uri: view.uri }}
            injectedJavaScriptBeforeContentLoaded={injectedScript}
            injectedJavaScript={plainTextScript}
            userAgent={desktopMode ? DESKTOP_AGENT : undefined}
            onShouldStartLoad={follow}
            onTouch={() => {
              touchedAt.current = Date.now();
              noteUse();
            }}
            onOpenWindow={openWindow}
            onProcessEnded={onProcessEnded}
            // By itself, too: phones then close the page's dialog and open no other, and Android lets the page rest.
            style={[styles.webView, (!isShown || isLocked) && styles.hidden]}
            {...events}
            onLoadProgress={(state) => {
              events.onLoadProgress(state);
              if (desktopMode) webView.current?.injectJavaScript(desktopWidthScript);
            }}
          />
        )}
        {page.isDenied && <PhishingBlockerLayer />}
        {isReady && page.progress < 1 && (
          <View style={[styles.progress, { width: `${page.progress * 100}%`, backgroundColor: colorPrimary }]} />
        )}
        {/* The page stays beneath: the network may be back soon. */}
        {!isNetConnected && (
          <View style={styles.offline}>
            <NoInternetScreen />
          </View>
        )}
      </View>
      <TabToolbar
        onGoBack={page.canGoBack || wayBack ? goBack : undefined}
        onGoForward={page.canGoForward ? () => webView.current?.goForward() : undefined}
        onOpenTabs={() => void openTabs()}
        onOpenOptions={isReady ? () => setAreOptionsShown(true) : undefined}
      />
      <BrowserOptionModal
        visibleModal={areOptionsShown}
        setVisibleModal={setAreOptionsShown}
        site={{ url: address, name: page.name || address }}
        webviewRef={webView}
        initWebViewSource={view.startAddress}
        desktopMode={desktopMode}
        addToDesktopMode={() => addToDesktopMode()}
        removeFromDesktopMode={() => removeFromDesktopMode()}
      />
    </Layer>
  );
}

const styles = StyleSheet.create({
  // `display: 'none'` would end the page: iPhones take such views away.
  hidden: { opacity: 0 },
  page: { flex: 1, backgroundColor: 'black' },
  webView: { backgroundColor: 'black' },
  offline: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  progress: { position: 'absolute', top: 0, left: 0, height: 3 },
});
