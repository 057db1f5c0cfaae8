import type EventEmitter from 'eventemitter3';
import { TOO_MANY_REQUESTS } from '@/base/errors/pageErrors';
import { siteLimits } from '@/base/siteLimits';
import { clearWebRunnerHandler, getId, getMessageType, postMessage } from '@/core/messages/client';
import { NOT_SUPPORTED } from '@/core/messages/contract';
import { MESSAGE_ORIGIN_CONTENT } from '@/core/messages/ids';
import type { WebRunnerReply, WebRunnerRequest } from '@/core/messages/records/transport';
import { originOf } from '@/platform/web-view/originOf';
import type { WebViewRef } from '@/platform/web-view/types';
import { EACH } from './createFlowMeter';

export interface BrowserServiceOptions {
  webRunnerEventEmitter: EventEmitter;
  browserWebviewRef: { readonly current: Pick<WebViewRef, 'injectJavaScript'> | null };
  /** The page's address. */
  url: string;
  /** The page is known for phishing. The relay has ended. */
  onHandlePhishing: () => void;
}

type Reply = Omit<WebRunnerReply, 'id'>;

interface Waiting {
  begin: () => void;
  /** In characters. */
  cost: number;
}

const isLasting = (message: string) => message.endsWith('subscribe)');
/** A subscription stays in memory as long as its page: it can't be long. */
const isPageRequest = (message: string, length: number) =>
  ['PUB', 'EVM'].includes(getMessageType(message)) && (!isLasting(message) || length <= siteLimits.short);

/** Relays the requests of one page to the engine, and the answers back into that page and no other. */
export class BrowserService {
  private isDisconnected = false;
  /** Open requests and subscriptions under ids of the relay's own: those of pages are not unique, nor honest. */
  private readonly open = new Map<string, (text: string) => void>();
  /** What the page asks while too much is open, in its order. */
  private waiting: Waiting[] = [];
  private waitingCost = 0;

  constructor(private readonly options: BrowserServiceOptions) {
    this.checkPhishing(options.url);
  }

  /** The page's requests go on meanwhile. What follows the site in the address says nothing, and may be endless. */
  checkPhishing(url: string): void {
    const request = { message: 'pub(phishing.redirectIfDenied)', request: null, origin: originOf(url) };
    this.relay(request, ({ response }) => {
      if (!response) return;
      this.onDisconnect();
      this.options.onHandlePhishing();
    });
  }

  /** @param length of the message, in characters */
  onMessage({ id, ...request }: WebRunnerRequest, length: number): void {
    if (this.isDisconnected) return;
    const cost = length + EACH;
    const answer = (reply: Reply) => this.answer({ ...reply, id });
    if (!isPageRequest(request.message, length)) answer({ error: NOT_SUPPORTED });
    else if (this.open.size < siteLimits.openRequests) this.relay(request, answer);
    else if (this.waitingCost + cost > siteLimits.flow.length) this.refuse(id);
    else {
      this.waiting.push({ begin: () => this.relay(request, answer), cost });
      this.waitingCost += cost;
    }
  }

  /** Answers in place of the engine, which never hears of it. */
  refuse(id: string): void {
    if (!this.isDisconnected) this.answer({ id, error: TOO_MANY_REQUESTS });
  }

  /** Withdraws all that is open, for good. */
  onDisconnect(): void {
    this.isDisconnected = true;
    this.waiting = [];
    for (const id of Array.from(this.open.keys())) {
      this.forget(id);
      clearWebRunnerHandler(id).catch(() => undefined);
    }
  }

  private relay(request: Omit<WebRunnerRequest, 'id'>, onReply: (reply: Reply) => void): void {
    const id = getId();
    const isSubscription = isLasting(request.message);
    const listener = (text: string) => {
      const { id: _own, ...reply } = JSON.parse(text) as WebRunnerReply;
      if (!isSubscription || 'error' in reply) this.forget(id);
      onReply(reply);
    };
    this.open.set(id, listener);
    // In place before the request leaves.
    this.options.webRunnerEventEmitter.on(id, listener);
    try {
      postMessage({ ...request, id }, isSubscription);
    } catch (error) {
      // The engine has no web view yet.
      this.forget(id);
      onReply({ error: (error as Error).message });
    }
  }

  private forget(id: string): void {
    const listener = this.open.get(id);
    this.open.delete(id);
    this.options.webRunnerEventEmitter.off(id, listener);
    if (this.open.size >= siteLimits.openRequests) return;
    const next = this.waiting.shift();
    if (!next) return;
    this.waitingCost -= next.cost;
    next.begin();
  }

  /** The browser drops the answer when another site's page has taken the place of the one that asked. */
  private answer(reply: WebRunnerReply): void {
    const message = JSON.stringify({ ...reply, origin: MESSAGE_ORIGIN_CONTENT });
    const target = JSON.stringify(originOf(this.options.url));
    this.options.browserWebviewRef.current?.injectJavaScript(`window.postMessage(${message}, ${target}); true;`);
  }
}
