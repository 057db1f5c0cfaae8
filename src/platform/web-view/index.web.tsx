import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { findLoadFailure } from './findLoadFailure';
import type { Arrival, FrameMessage, FrameOrder } from './frameMessages';
import { originOf } from './originOf';
import type { PageState, WebViewProps } from './types';
import { addVisit, noVisits } from './visits';

/** Nothing for what the page itself has sent. */
function readFrameMessage(sent: unknown): { message: FrameMessage; data: string } | undefined {
  try {
    const [head = ''] = String(sent).split('\n', 1);
    const message = JSON.parse(head) as FrameMessage;
    return URL.canParse(message.frame.url) ? { message, data: String(sent).slice(head.length + 1) } : undefined;
  } catch {
    return undefined;
  }
}

const pretendAgent = (userAgent: string) =>
  `Object.defineProperty(navigator, 'userAgent', { value: ${JSON.stringify(userAgent)}, configurable: true });`;

/** A page can reload the whole app otherwise. */
const SANDBOX = 'allow-scripts allow-same-origin allow-forms allow-modals allow-downloads';

/**
 * A frame. What a web view does inside a page (running scripts, messages, back, the veto on navigations) needs the
 * script of `frameAgent` in that page; the local servers put it there.
 */
export function WebView(props: WebViewProps) {
  const { ref, source, style, userAgent, injectedJavaScriptBeforeContentLoaded = '' } = props;
  const firstScript = (userAgent ? pretendAgent(userAgent) : '') + injectedJavaScriptBeforeContentLoaded;
  const frame = useRef<HTMLIFrameElement>(null);
  /** Of the shown page, if it has the agent. */
  const agentOrigin = useRef<string>(null);
  /** From the agent's first message to the frame's load event. */
  const isLoading = useRef(false);
  /** Where the app leads, until the page is there; with its place among the visits when it was there before. */
  const destination = useRef<{ url: string; place?: number }>(null);
  const visits = useRef(noVisits);

  const send = (order: FrameOrder, script = '') => {
    // Scripts may carry a password: no other page that has come into the frame meanwhile gets them.
    if (agentOrigin.current)
      frame.current?.contentWindow?.postMessage(`${JSON.stringify(order)}\n${script}`, agentOrigin.current);
  };

  const withHistory = (page: Pick<PageState, 'url' | 'title'>): PageState => {
    const { urls, index } = visits.current;
    return { ...page, canGoBack: index > 0, canGoForward: index < urls.length - 1 };
  };

  const visit = (url: string, arrival: Arrival) => {
    visits.current = addVisit(visits.current, url, arrival, destination.current?.place);
    destination.current = null;
  };

  /** From outside of the page, which could stop what happens within. */
  const go = (url: string, place?: number) => {
    destination.current = { url, place };
    // A page that begins while the frame's screen is still hidden stays black.
    requestAnimationFrame(() => {
      if (frame.current) frame.current.src = url;
    });
  };

  const goTo = (place: number) => {
    const url = visits.current.urls[place];
    if (url !== undefined) go(url, place);
  };

  const handleFrameMessage = (message: FrameMessage, data: string) => {
    const { frame: page } = message;
    switch (message.type) {
      case 'started':
        agentOrigin.current = new URL(page.url).origin;
        isLoading.current = true;
        visit(page.url, message.arrival);
        props.onLoadStart?.(withHistory(page));
        break;
      case 'moved':
        // As on Android, which takes a changed address for a load.
        visit(page.url, message.arrival);
        props.onLoadStart?.(withHistory(page));
        props.onLoadEnd?.(withHistory(page));
        break;
      case 'progress':
        props.onLoadProgress?.({ ...withHistory(page), progress: message.progress });
        break;
      case 'ended':
        if (props.injectedJavaScript) send({ order: 'run' }, props.injectedJavaScript);
        props.onLoadEnd?.(withHistory(page));
        break;
      case 'message':
        props.onMessage?.({ data, origin: originOf(page.url) });
        break;
      case 'navigate':
        if (props.onShouldStartLoad?.({ url: message.url, isTopFrame: true }) ?? true)
          go(message.url, message.arrival === 'replace' ? visits.current.index : undefined);
        break;
      case 'open':
        props.onOpenWindow?.(message.url);
        break;
      case 'touched':
        props.onTouch?.();
    }
  };

  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => send({ order: 'run' }, script),
    open: (url) => go(url),
    reload: () => {
      if (agentOrigin.current) send({ order: 'reload', firstScript });
      else if (frame.current) frame.current.src = visits.current.urls[visits.current.index] ?? source.uri;
    },
    goBack: () => goTo(visits.current.index - 1),
    goForward: () => goTo(visits.current.index + 1),
    stopLoading: () => send({ order: 'stop' }),
  }));

  const onFrameMessage = useEffectEvent(({ source: sender, origin, data }: MessageEvent<unknown>) => {
    const page = frame.current?.contentWindow;
    const isInnerFrame = sender !== page && (sender as Window | null)?.parent === page;
    const read = page && (sender === page || isInnerFrame) ? readFrameMessage(data) : undefined;
    // A page may claim any address; its origin comes from the browser.
    if (!read || new URL(read.message.frame.url).origin !== origin) return;
    // All that frames inside of the page have is the channel to the app.
    if (!isInnerFrame || read.message.type === 'message') handleFrameMessage(read.message, read.data);
  });

  useEffect(() => {
    window.addEventListener('message', onFrameMessage);
    return () => window.removeEventListener('message', onFrameMessage);
  }, []);

  const onFrameLoad = async () => {
    // The agent's first message may arrive just after the event.
    if (!isLoading.current) await new Promise((resolve) => setTimeout(resolve, 100));
    if (isLoading.current) {
      isLoading.current = false;
      return;
    }
    // A page without the agent, or none at all: frames don't report which.
    agentOrigin.current = null;
    const uri = destination.current?.url ?? visits.current.urls[visits.current.index] ?? source.uri;
    visit(uri, 'push');
    const page = withHistory({ url: uri, title: '' });
    props.onLoadStart?.(page);
    const failure = await findLoadFailure(uri);
    if (failure === 'unreachable') props.onError?.({ url: uri, description: 'The page could not be reached' });
    else if (failure) props.onHttpError?.({ url: uri, statusCode: failure });
    props.onLoadProgress?.({ ...page, progress: 1 });
    props.onLoadEnd?.(page);
  };

  return (
    <View style={[{ flex: 1 }, style]}>
      <iframe
        ref={frame}
        src={source.uri}
        name={firstScript}
        title={source.uri}
        sandbox={SANDBOX}
        onLoad={() => void onFrameLoad()}
        style={{ flex: 1, border: 0 }}
      />
    </View>
  );
}
