import { useImperativeHandle, useRef } from 'react';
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
  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => view.current?.injectJavaScript(script),
    open: (url) => view.current?.injectJavaScript(`location.href = ${JSON.stringify(url)}; true;`),
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    stopLoading: () => view.current?.stopLoading(),
  }));

  return (
    <NativeWebView<object>
      {...rest}
      ref={view}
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
      onLoadStart={({ nativeEvent }) => onLoadStart?.(pageState(nativeEvent))}
      onLoadProgress={({ nativeEvent }) =>
        onLoadProgress?.({ ...pageState(nativeEvent), progress: nativeEvent.progress })
      }
      onLoadEnd={({ nativeEvent }) => onLoadEnd?.(pageState(nativeEvent))}
      onError={({ nativeEvent }) => onError?.({ url: nativeEvent.url, description: nativeEvent.description })}
      onHttpError={({ nativeEvent }) => onHttpError?.({ url: nativeEvent.url, statusCode: nativeEvent.statusCode })}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
        // Android reports the page's own navigations only, and no flag with them.
        onShouldStartLoad?.({ url, isTopFrame: isTopFrame ?? true }) ?? true
      }
      onOpenWindow={onOpenWindow && (({ nativeEvent }) => onOpenWindow(nativeEvent.targetUrl))}
      onTouchStart={onTouch}
      onContentProcessDidTerminate={onProcessEnded}
      onRenderProcessGone={onProcessEnded}
    />
  );
}
