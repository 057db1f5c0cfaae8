import { useImperativeHandle, useRef, useState } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import { platformName } from '../platform-name';
import { originOf } from './originOf';
import type { PageState, WebViewProps } from './types';

const pageState = ({ url, title, canGoBack, canGoForward }: PageState): PageState => ({
  url,
  title,
  canGoBack,
  canGoForward,
});

export function WebView({
  ref,
  source,
  allowFileAccess = false,
  debuggingEnabled = false,
  onMessage,
  onLoadStart,
  onLoadProgress,
  onLoadEnd,
  onError,
  onHttpError,
  onShouldStartLoad,
  onOpenWindow,
  onTouch,
  onProcessEnded,
  ...rest
}: WebViewProps) {
  const view = useRef<NativeWebView<object>>(null);
  /** Where the app has led since. The view ignores a source like the last one; naming the method makes it differ. */
  const [opened, setOpened] = useState<{ uri: string; method?: 'GET' }>();
  const destination = useRef(source.uri);
  const shown = useRef('');
  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => view.current?.injectJavaScript(script),
    open: (uri) =>
      setOpened((last = source) => (last.uri === uri && !('method' in last) ? { uri, method: 'GET' } : { uri })),
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    stopLoading: () => view.current?.stopLoading(),
  }));

  return (
    <NativeWebView<object>
      {...rest}
      ref={view}
      source={opened ?? source}
      javaScriptEnabled
      domStorageEnabled
      allowsInlineMediaPlayback
      // Every address reaches onShouldStartLoad; otherwise the library opens other schemes by itself.
      originWhitelist={['*']}
      allowFileAccess={allowFileAccess}
      allowFileAccessFromFileURLs={allowFileAccess}
      allowUniversalAccessFromFileURLs={allowFileAccess}
      webviewDebuggingEnabled={debuggingEnabled}
      // Android's web view has an error page of its own, which the library's would cover.
      renderError={platformName === 'android' ? () => <></> : undefined}
      // Without a listener the page gets no channel to the app.
      onMessage={
        onMessage && (({ nativeEvent }) => onMessage({ data: nativeEvent.data, origin: originOf(nativeEvent.url) }))
      }
      onLoadStart={({ nativeEvent }) => {
        shown.current = nativeEvent.url;
        onLoadStart?.(pageState(nativeEvent));
      }}
      onLoadProgress={({ nativeEvent }) =>
        onLoadProgress?.({ ...pageState(nativeEvent), progress: nativeEvent.progress })
      }
      onLoadEnd={({ nativeEvent }) => {
        // Android also reports loads that became a download or nothing; iOS may name a page that is still on its way.
        const isThere = platformName === 'ios' ? !nativeEvent.loading : nativeEvent.url === shown.current;
        if (isThere) onLoadEnd?.(pageState(nativeEvent));
      }}
      onError={({ nativeEvent: { url, description } }) =>
        // iOS names the page that is still there.
        onError?.({ url: platformName === 'ios' ? destination.current : url, description })
      }
      onHttpError={({ nativeEvent }) => onHttpError?.({ url: nativeEvent.url, statusCode: nativeEvent.statusCode })}
      // Android reports the page's own navigations only, and no flag with them.
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        const request = { url, isTopFrame: isTopFrame ?? true };
        const isAllowed = onShouldStartLoad?.(request) ?? true;
        if (isAllowed && request.isTopFrame) destination.current = url;
        return isAllowed;
      }}
      onOpenWindow={onOpenWindow && (({ nativeEvent }) => onOpenWindow(nativeEvent.targetUrl))}
      onTouchStart={onTouch}
      onContentProcessDidTerminate={onProcessEnded}
      onRenderProcessGone={onProcessEnded}
    />
  );
}
