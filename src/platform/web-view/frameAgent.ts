/**
 * Stands in for a phone's web view inside a page that the browser build shows in a frame: a page of another origin can
 * only be steered from within. The local servers put it, as a classic script, before everything else in their pages.
 * It obeys nobody but an app served from this machine.
 */
import type { FrameMessage, FrameOrder } from './frameMessages';

type Told = FrameMessage extends infer Message
  ? Message extends FrameMessage
    ? Omit<Message, 'frame'>
    : never
  : never;

const appOrigin = location.ancestorOrigins[0] ?? '';

function tell(message: Told) {
  const { canGoBack, canGoForward } = navigation;
  const frame = { url: location.href, title: document.title, canGoBack, canGoForward };
  // As text: an object with a long text in it takes the browser a hundred times as long to hand over.
  parent.postMessage(JSON.stringify({ ...message, frame }), appOrigin);
}

/** As an element, so that the script's names are the page's, as on a phone. */
function run(script: string) {
  const element = document.createElement('script');
  element.textContent = script;
  document.documentElement.append(element);
  element.remove();
}

let allowedUrl = '';

const orders: { [Order in FrameOrder as Order['order']]: (order: Order) => void } = {
  run: ({ script }) => run(script),
  go: ({ url }) => {
    allowedUrl = url;
    location.assign(url);
  },
  reload: () => location.reload(),
  back: () => navigation.back(),
  forward: () => navigation.forward(),
  stop: () => window.stop(),
};

if (/^http:\/\/localhost:\d+$/.test(appOrigin)) {
  Object.assign(window, { ReactNativeWebView: { postMessage: (data: string) => tell({ type: 'message', data }) } });
  window.addEventListener('message', (event: MessageEvent<FrameOrder>) => {
    if (event.source !== parent || event.origin !== appOrigin) return;
    // The page must not take the order for a message of its own.
    event.stopImmediatePropagation();
    (orders[event.data.order] as (order: FrameOrder) => void)(event.data);
  });
  navigation.addEventListener('navigate', (event) => {
    const { cancelable, navigationType, destination, formData } = event;
    const isLink = (navigationType === 'push' || navigationType === 'replace') && !formData;
    if (!cancelable || !isLink || destination.sameDocument || destination.url === allowedUrl) return;
    event.preventDefault();
    tell({ type: 'navigate', url: destination.url });
  });
  window.addEventListener('DOMContentLoaded', () => tell({ type: 'progress', progress: 0.5 }));
  window.addEventListener('load', () => {
    tell({ type: 'progress', progress: 1 });
    tell({ type: 'ended' });
  });
  tell({ type: 'started' });
  // The frame's name carries the script that has to run before the page's own: a message would come too late.
  if (window.name) run(window.name);
}
