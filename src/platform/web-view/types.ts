import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewRef {
  injectJavaScript(script: string): void;
  /** Leads to another page, whatever the shown one thinks of it. */
  open(url: string): void;
  reload(): void;
  goBack(): void;
  goForward(): void;
  stopLoading(): void;
}

export interface PageState {
  url: string;
  title: string;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface PageMessage {
  data: string;
  /** Scheme and host of the page that sent it: Android reports no more. The page cannot choose it. */
  origin: string;
}

export interface NavigationRequest {
  url: string;
  /** False for a frame inside the page (reported on iOS only). */
  isTopFrame: boolean;
}

export interface WebViewProps {
  ref?: Ref<WebViewRef>;
  source: { uri: string };
  /** Run in every page before the page's own scripts. */
  injectedJavaScriptBeforeContentLoaded?: string;
  /** Run after each page load. */
  injectedJavaScript?: string;
  onMessage?: (message: PageMessage) => void;
  /** Another document is there, or the page has changed its own address. Not called for a mere request. */
  onLoadStart?: (page: PageState) => void;
  onLoadProgress?: (page: PageState & { progress: number }) => void;
  onLoadEnd?: (page: PageState) => void;
  /** The page could not be loaded at all. */
  onError?: (error: { url: string; description: string }) => void;
  /** The page's server answered with an error status. */
  onHttpError?: (error: { url: string; statusCode: number }) => void;
  /** Asked before each navigation; false keeps the page where it is. */
  onShouldStartLoad?: (request: NavigationRequest) => boolean;
  /** The page wants a new window: nothing opens, and it gets no hold of what the app does instead. */
  onOpenWindow?: (url: string) => void;
  /** A finger, or the browser's mouse, has come down on the page. No script of the page can do that. */
  onTouch?: () => void;
  /** The system ended the page's process, for example for lack of memory. */
  onProcessEnded?: () => void;
  debuggingEnabled?: boolean;
  /** Needed for pages of the app package, which have file addresses. */
  allowFileAccess?: boolean;
  /** Absent: the web view's own. */
  userAgent?: string;
  style?: StyleProp<ViewStyle>;
}
