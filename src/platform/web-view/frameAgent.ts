/**
 * Stands in for a phone's web view inside a page that the browser build shows in a frame: a page of another origin can
 * only be steered from within. The local servers put it, as a classic script, before everything else in their pages.
 * It obeys nobody but an app served from this machine, and only in the app's own frame.
 */
import type { FrameMessage, FrameOrder } from './frameMessages';

type Report = FrameMessage extends infer Message
  ? Message extends FrameMessage
    ? Omit<Message, 'frame'>
    : never
  : never;

const { ancestorOrigins } = location;
const appOrigin = ancestorOrigins[ancestorOrigins.length - 1] ?? '';
const isInApp = /^http:\/\/localhost:\d+$/.test(appOrigin);

function report(message: Report, data = '') {
  const frame = { url: location.href, title: document.title };
  // As text: an object with a long text in it takes the browser a hundred times as long to hand over.
  window.top?.postMessage(`${JSON.stringify({ ...message, frame })}\n${data}`, appOrigin);
}

/** As an element, so that the script's names are the page's, as on a phone. */
function run(script: string) {
  const element = document.createElement('script');
  element.textContent = script;
  document.documentElement.append(element);
  element.remove();
}

/**
 * The frame's name carries the script that has to run before the page's own: a message would come too late. The page
 * gets another name in its place, or it could put a script into the next page.
 */
function takeName(): { firstScript: string; setFirstScript: (script: string) => void } {
  const real = Object.getOwnPropertyDescriptor(window, 'name');
  let shown = '';
  const firstScript = window.name;
  Object.defineProperty(window, 'name', {
    get: () => shown,
    set: (name) => {
      shown = String(name);
    },
  });
  return { firstScript, setFirstScript: (script) => real?.set?.call(window, script) };
}

function serveApp() {
  const { firstScript, setFirstScript } = takeName();

  const orders: { [Order in FrameOrder as Order['order']]: (order: Order, script: string) => void } = {
    run: (_order, script) => run(script),
    reload: (order) => {
      setFirstScript(order.firstScript);
      location.reload();
    },
    stop: () => window.stop(),
  };

  window.addEventListener('message', (event: MessageEvent<string>) => {
    if (event.source !== parent || event.origin !== appOrigin) return;
    // The page must not take the order for a message of its own.
    event.stopImmediatePropagation();
    const [head = ''] = event.data.split('\n', 1);
    const order = JSON.parse(head) as FrameOrder;
    (orders[order.order] as (order: FrameOrder, script: string) => void)(order, event.data.slice(head.length + 1));
  });
  navigation.addEventListener('navigate', (event) => {
    const { cancelable, navigationType, destination, formData } = event;
    const isLink = (navigationType === 'push' || navigationType === 'replace') && !formData;
    if (!cancelable || !isLink || destination.sameDocument) return;
    event.preventDefault();
    report({ type: 'navigate', url: destination.url, arrival: navigationType });
  });
  navigation.addEventListener('currententrychange', ({ navigationType }) => {
    if (navigationType) report({ type: 'moved', arrival: navigationType });
  });

  window.open = (url = '') => {
    report({ type: 'open', url: new URL(url, location.href).href });
    return null;
  };
  window.addEventListener('click', (event) => {
    const link = event.target instanceof Element && event.target.closest<HTMLAnchorElement>('a[href][target]');
    if (!link || event.defaultPrevented || link.target === '' || link.target === '_self') return;
    event.preventDefault();
    report({ type: 'open', url: link.href });
  });

  const onTouch = ({ isTrusted }: PointerEvent) => isTrusted && report({ type: 'touched' });
  window.addEventListener('pointerdown', onTouch, { capture: true });

  window.addEventListener('DOMContentLoaded', () => report({ type: 'progress', progress: 0.5 }));
  window.addEventListener('load', () => {
    report({ type: 'progress', progress: 1 });
    report({ type: 'ended' });
  });
  report({ type: 'started', arrival: navigation.activation?.navigationType ?? 'push' });
  if (firstScript) run(firstScript);
}

if (isInApp) {
  // As on phones, frames inside of the page have this channel too.
  const isWholePage = ancestorOrigins.length === 1;
  const postMessage = (data: string) => report({ type: 'message' }, data);
  Object.assign(window, { ReactNativeWebView: { postMessage, isWholePage } });
  if (isWholePage) serveApp();
}
