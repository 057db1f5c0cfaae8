import type EventEmitter from 'eventemitter3';
import { TOO_MANY_REQUESTS } from '@/base/errors/pageErrors';
import { isRecord } from '@/base/isRecord';
import { siteLimits } from '@/base/siteLimits';
import { clearWebRunnerHandler, getId, getMessageType, postMessage } from '@/core/messages/client';
import { NOT_SUPPORTED } from '@/core/messages/contract';
import { MESSAGE_ORIGIN_CONTENT } from '@/core/messages/ids';
import { evmSignatureMethods } from '@/core/messages/records/confirmations';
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

/** Requests of a page; the next ones wait while too many are open. */
interface Line {
  open: number;
  /** In their order, with what they cost in characters. */
  waiting: { begin: () => void; cost: number }[];
}

/** What the engine answers without a node. Not the choice of another network: the reads before it are for the last one. */
const walletMethods: ReadonlySet<unknown> = new Set([
  ...evmSignatureMethods,
  'eth_accounts',
  'eth_chainId',
  'eth_requestAccounts',
  'net_version',
]);
const asksNode = ({ message, request }: Omit<WebRunnerRequest, 'id'>) =>
  message === 'pub(token.add)' ||
  (message === 'evm(request)' && !(isRecord(request) && walletMethods.has(request['method'])));

const isLasting = (message: string) => message.endsWith('subscribe)');
/** A subscription stays in memory as long as its page: it can't be long. */
const isPageRequest = (message: string, length: number) =>
  ['PUB', 'EVM'].includes(getMessageType(message)) && (!isLasting(message) || length <= siteLimits.short);

/** Relays the requests of one page to the engine, and the answers back into that page and no other. */
export class BrowserService {
  private isDisconnected = false;
  /** Open requests and subscriptions under ids of the relay's own: those of pages are not unique, nor honest. */
  private readonly open = new Map<string, { listener: (text: string) => void; line: Line }>();
  /** A silent node holds for half a minute what asks it, and nothing else. */
  private readonly nodeLine: Line = { open: 0, waiting: [] };
  private readonly walletLine: Line = { open: 0, waiting: [] };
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
    const line = asksNode(request) ? this.nodeLine : this.walletLine;
    const begin = () => this.relay(request, answer, line);
    if (!isPageRequest(request.message, length)) answer({ error: NOT_SUPPORTED });
    else if (line.open < siteLimits.openRequests) begin();
    else if (this.waitingCost + cost > siteLimits.flow.length) this.refuse(id);
    else {
      line.waiting.push({ begin, cost });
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
    for (const id of Array.from(this.open.keys())) {
      this.forget(id);
      clearWebRunnerHandler(id).catch(() => undefined);
    }
  }

  private relay(request: Omit<WebRunnerRequest, 'id'>, onReply: (reply: Reply) => void, line = this.walletLine): void {
    const id = getId();
    const isSubscription = isLasting(request.message);
    const listener = (text: string) => {
      const { id: _own, ...reply } = JSON.parse(text) as WebRunnerReply;
      if (!isSubscription || 'error' in reply) this.forget(id);
      onReply(reply);
    };
    this.open.set(id, { listener, line });
    line.open += 1;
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
    const request = this.open.get(id);
    if (!request) return;
    const { listener, line } = request;
    this.open.delete(id);
    this.options.webRunnerEventEmitter.off(id, listener);
    line.open -= 1;
    const next = this.isDisconnected ? undefined : line.waiting.shift();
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
