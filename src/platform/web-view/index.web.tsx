import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { findLoadFailure } from './findLoadFailure';
import type { FrameMessage, FrameOrder } from './frameMessages';
import { originOf } from './originOf';
import type { WebViewProps } from './types';

/** Nothing for what the page itself has sent. */
function readFrameMessage(data: unknown): FrameMessage | undefined {
  try {
    const message = JSON.parse(String(data)) as FrameMessage;
    return URL.canParse(message.frame.url) ? message : undefined;
  } catch {
    return undefined;
  }
}

const pretendAgent = (userAgent: string) =>
  `Object.defineProperty(navigator, 'userAgent', { value: ${JSON.stringify(userAgent)}, configurable: true });`;

/**
 * A frame. What a web view does inside a page (running scripts, messages, back, the veto on navigations) needs the
 * script of `frameAgent` in that page; the local servers put it there.
 */
export function WebView(props: WebViewProps) {
  const { ref, source, style, userAgent, injectedJavaScriptBeforeContentLoaded = '' } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  /** Of the shown page, if it has the agent. */
  const agentOrigin = useRef<string>(null);
  /** From the agent's first word to the frame's load event. */
  const isLoading = useRef(false);
  /** Where the page has asked to go, until it is there. */
  const destination = useRef<string>(null);

  const send = (order: FrameOrder) => {
    // Scripts may carry a password: no other page that has come into the frame meanwhile gets them.
    if (agentOrigin.current) frame.current?.contentWindow?.postMessage(order, agentOrigin.current);
  };

  const handleFrameMessage = (message: FrameMessage) => {
    const { frame: page } = message;
    switch (message.type) {
      case 'started':
        agentOrigin.current = new URL(page.url).origin;
        isLoading.current = true;
        destination.current = null;
        props.onLoadStart?.(page);
        break;
      case 'progress':
        props.onLoadProgress?.({ ...page, progress: message.progress });
        break;
      case 'ended':
        if (props.injectedJavaScript) send({ order: 'run', script: props.injectedJavaScript });
        props.onLoadEnd?.(page);
        break;
      case 'message':
        props.onMessage?.({ data: message.data, origin: originOf(page.url) });
        break;
      case 'navigate':
        if (props.onShouldStartLoad?.({ url: message.url, isTopFrame: true }) ?? true) {
          destination.current = message.url;
          send({ order: 'go', url: message.url });
        }
    }
  };

  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => send({ order: 'run', script }),
    reload: () => {
      if (agentOrigin.current) send({ order: 'reload' });
      else if (frame.current) frame.current.src = source.uri;
    },
    goBack: () => send({ order: 'back' }),
    goForward: () => send({ order: 'forward' }),
    stopLoading: () => send({ order: 'stop' }),
  }));

  const onFrameMessage = useEffectEvent(({ source: sender, origin, data }: MessageEvent<unknown>) => {
    const message = sender === frame.current?.contentWindow ? readFrameMessage(data) : undefined;
    // A page may claim any address; its origin comes from the browser.
    if (message && new URL(message.frame.url).origin === origin) handleFrameMessage(message);
  });

  useEffect(() => {
    window.addEventListener('message', onFrameMessage);
    return () => window.removeEventListener('message', onFrameMessage);
  }, []);

  const onFrameLoad = async () => {
    // The agent's first word may arrive just after the event.
    await new Promise((resolve) => setTimeout(resolve, 100));
    if (isLoading.current) {
      isLoading.current = false;
      return;
    }
    // A page without the agent, or none at all: frames don't tell.
    agentOrigin.current = null;
    const uri = destination.current ?? source.uri;
    destination.current = null;
    const failure = await findLoadFailure(uri);
    if (failure === 'unreachable') props.onError?.({ url: uri, description: 'The page could not be reached' });
    else if (failure) props.onHttpError?.({ url: uri, statusCode: failure });
    else props.onLoadEnd?.({ url: uri, title: '', canGoBack: false, canGoForward: false });
  };

  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        ref={frame}
        src={source.uri}
        name={(userAgent ? pretendAgent(userAgent) : '') + injectedJavaScriptBeforeContentLoaded}
        title={source.uri}
        onLoad={() => void onFrameLoad()}
        style={{ flex: 1, border: 0 }}
      />
    </View>
  );
}
