/** The only road from the app's code into the engine: it posts requests and brings each reply to whoever waits for it. */
import type EventEmitter from 'eventemitter3';
import { isRecord } from '@/base/isRecord';
import { ownValue } from '@/base/ownValue';
import { ReservedId, type WebRunnerReply, type WebRunnerRequest } from '@/core/messages/records/transport';
import type { WebViewRef } from '@/platform/web-view/types';
import {
  NOT_SUPPORTED,
  type MessageType,
  type PushOf,
  type ReplyOf,
  type RequestlessType,
  type RequestOf,
  type SubscriptionType,
  transactionTypes,
} from './contract';
import { WebviewError, WebviewNotReadyError, WebviewResponseError } from './errors';
import { getId } from './ids';

export { getId } from './ids';

/** Who sends such messages: the app, dApp pages, or the app to the engine's mobile layer ("UNKNOWN"). */
export type HandlerType = 'PRI' | 'PUB' | 'EVM' | 'UNKNOWN';

/** What waits for the replies of one request. */
interface MessageHandler {
  resolve: (value: unknown) => void;
  reject: (error: Error) => void;
  /** Receives the later values of a subscription. */
  subscriber?: (value: unknown) => void;
}

interface Entry {
  /** Absent for requests of dApp pages: their replies become events. */
  handler?: MessageHandler;
  /** Absent until the request is posted. */
  envelope?: WebRunnerRequest;
  /** Posted again whenever the engine has reloaded. */
  isLasting?: boolean;
}

/** Hears of every message, so that the engine's storage can be backed up after changes. */
export interface MessageObserver {
  /** The message has been handed to the engine's page. */
  onPosted: (message: string) => void;
  /** The engine has answered it without an error. */
  onAnswered: (message: string) => void;
}

interface WebViewHolder {
  readonly current: Pick<WebViewRef, 'injectJavaScript'> | null;
}

/** Ids of the engine's own reports and the emitter's event names: a page that used one could read or fake them. */
const takenIds: ReadonlySet<string> = new Set([...Object.values(ReservedId), 'update-status', 'reloading', 'sleep']);

const entries = new Map<string, Entry>();
/** Ids of the requests that the engine's page has not seen yet, in the order in which they were posted. */
const waitingIds = new Set<string>();
let webView: WebViewHolder | undefined;
let emitter: EventEmitter | undefined;
let observer: MessageObserver | undefined;
let status = 'init';

export function setupWebview(newWebView: WebViewHolder, newEmitter: EventEmitter): void {
  webView = newWebView;
  if (!emitter) {
    newEmitter.on('update-status', onStatus);
    newEmitter.on('reloading', failLostRequests);
  }
  emitter = newEmitter;
}

export function observeMessages(newObserver: MessageObserver): void {
  observer = newObserver;
}

export function getMessageType(message: string): HandlerType {
  if (message.startsWith('pri(')) return 'PRI';
  if (message.startsWith('pub(')) return 'PUB';
  if (message.startsWith('evm(')) return 'EVM';
  return 'UNKNOWN';
}

/** The engine knows by the request's id whether it has sent this already. */
const isPageTransaction = ({ message, request }: WebRunnerRequest) =>
  message === 'evm(request)' && isRecord(request) && request['method'] === 'eth_sendTransaction';

const isPageMessage = (message: string) => message.startsWith('pub(') || message.startsWith('evm(');

function onStatus(newStatus: string): void {
  status = newStatus;
  if (status === 'reloading' || status === 'sleep') failLostRequests();
  if (status === 'crypto_ready') Array.from(waitingIds).forEach(inject);
}

/**
 * The page that was to answer is gone. Requests that never reached it go on waiting, and lasting subscriptions are posted
 * again. A transaction may have been sent: the next page is asked for the answer, or gets a site's request once more.
 */
function failLostRequests(): void {
  for (const [id, { handler, envelope, isLasting }] of Array.from(entries)) {
    if (!envelope || isLasting || waitingIds.has(id)) continue;
    if (ownValue(transactionTypes, envelope.message)) {
      const question: MessageType = 'pri(transactions.findAnswer)';
      entries.set(id, { handler, envelope: { id, message: question, request: {} }, isLasting: true });
      continue;
    }
    if (isPageTransaction(envelope)) {
      waitingIds.add(id);
      continue;
    }
    entries.delete(id);
    const error = new WebviewNotReadyError('Webview is not ready');
    if (handler) handler.reject(error);
    else emitter?.emit(id, JSON.stringify({ id, error: error.message }));
  }
}

/** Hands a request to the engine's page. Without a page it waits for the next one. */
function inject(id: string): void {
  const page = webView?.current;
  if (!page) {
    waitingIds.add(id);
    return;
  }
  waitingIds.delete(id);
  const envelope = entries.get(id)?.envelope;
  // Forgotten while it waited.
  if (!envelope) return;
  const { message, request, origin } = envelope;
  page.injectJavaScript(`window.postMessage(${JSON.stringify({ id, message, request, origin })})`);
  observer?.onPosted(message);
}

/**
 * Posts a request as soon as the engine accepts it; a lasting one, a subscription, again after each reload. A page's
 * request carries the page's address as origin. Pages can ask for anything, so only the messages that are meant for
 * them get through.
 */
export function postMessage(envelope: WebRunnerRequest, isLasting = false): void {
  const { id, message, origin } = envelope;
  if (!webView || !emitter) throw new WebviewError('Webview is not init');
  // Its answer would go to the page, or the page's answer to the app.
  if (origin !== undefined && isOwnId(id)) return;
  if (origin !== undefined && !isPageMessage(message)) {
    emitter.emit(id, JSON.stringify({ id, error: NOT_SUPPORTED }));
    return;
  }
  const entry = entries.get(id);
  entries.set(id, { handler: entry?.handler, envelope, isLasting: isLasting || entry?.isLasting });
  const canPass = status === 'crypto_ready' || (status === 'require_restore' && message.startsWith('mobile'));
  if (canPass) inject(id);
  else waitingIds.add(id);
}

function register(subscriber: MessageHandler['subscriber'], id = getId()): { id: string; promise: Promise<unknown> } {
  const promise = new Promise<unknown>((resolve, reject) => {
    entries.set(id, { handler: { resolve, reject, subscriber } });
  });
  return { id, promise };
}

/** Sends a request. The later values of a subscription go to the subscriber until the engine reloads. */
export function sendMessage<Type extends RequestlessType>(
  message: Type,
  request?: undefined,
  subscriber?: (value: PushOf<Type>) => void,
  id?: string,
): Promise<ReplyOf<Type>>;
export function sendMessage<Type extends MessageType>(
  message: Type,
  request: RequestOf<Type>,
  subscriber?: (value: PushOf<Type>) => void,
  id?: string,
): Promise<ReplyOf<Type>>;
export async function sendMessage(
  message: string,
  request?: unknown,
  subscriber?: (value: never) => void,
  givenId?: string,
): Promise<unknown> {
  const { id, promise } = register(subscriber as MessageHandler['subscriber'], givenId);
  postMessage({ id, message, request: request || {} });
  return promise;
}

/** A request that is prepared, but not posted yet. */
export interface LazyMessageHandle {
  /** Settles with the first reply. */
  promise: Promise<unknown>;
  start: () => void;
}

export interface LazySubscriptionHandle extends LazyMessageHandle {
  unsub: () => void;
}

/** A subscription that outlives reloads of the engine: under its old id it goes on with the current value. */
export function lazySubscribeMessage<Type extends SubscriptionType>(
  message: Type,
  request: RequestOf<Type>,
  onReply: (reply: ReplyOf<Type>) => void,
  subscriber: (value: PushOf<Type>) => void,
): LazySubscriptionHandle {
  const { id, promise } = register(subscriber as MessageHandler['subscriber']);
  let isStopped = false;
  promise.then(
    (reply) => isStopped || onReply(reply as ReplyOf<Type>),
    () => null,
  );
  return {
    promise,
    start: () => postMessage({ id, message, request: request || {} }, true),
    unsub: () => {
      isStopped = true;
      const handler = entries.get(id)?.handler;
      if (!handler) return;
      handler.subscriber = undefined;
      handler.resolve(null);
    },
  };
}

export function lazySendMessage<Type extends MessageType>(
  message: Type,
  request: RequestOf<Type>,
  onReply: (reply: ReplyOf<Type>) => void,
): LazyMessageHandle {
  const { id, promise } = register(undefined);
  promise.then(
    (reply) => onReply(reply as ReplyOf<Type>),
    () => null,
  );
  return { promise, start: () => postMessage({ id, message, request: request || {} }) };
}

export function subscribeMessage<Type extends SubscriptionType>(
  ...subscription: Parameters<typeof lazySubscribeMessage<Type>>
): Pick<LazySubscriptionHandle, 'promise' | 'unsub'> {
  const { promise, start, unsub } = lazySubscribeMessage(...subscription);
  start();
  return { promise, unsub };
}

/** Brings a reply to whoever waits for it; replies that nobody waits for go to the fallback. */
export function listenMessage(
  reply: WebRunnerReply,
  pageEmitter?: EventEmitter,
  fallback?: (reply: WebRunnerReply) => void,
): void {
  const { id, response, subscription, error } = reply;
  const entry = entries.get(id);
  const message = entry?.envelope?.message;
  if (message && !subscription && !error) observer?.onAnswered(message);

  if (message && isPageMessage(message)) {
    const isOver = 'error' in reply || ('response' in reply && !entry?.isLasting);
    // Pages ask many times a minute: nothing is kept of what has been answered.
    if (isOver) entries.delete(id);
    if (isOver || 'response' in reply || 'subscription' in reply) pageEmitter?.emit(id, JSON.stringify(reply));
    return;
  }
  const handler = entry?.handler;
  if (!handler) {
    fallback?.(reply);
    return;
  }
  if (!handler.subscriber) entries.delete(id);
  if (subscription) handler.subscriber?.(subscription);
  else if (error) handler.reject(new WebviewResponseError(error));
  else handler.resolve(response);
}

/** After a reload of the engine: posts the lasting subscriptions again. */
export function restartAllHandlers(): void {
  for (const { envelope, isLasting } of Array.from(entries.values())) if (envelope && isLasting) postMessage(envelope);
}

/** Ends a subscription or a page's request in the engine, and forgets who waits for it. */
export async function cancelSubscription(id: string): Promise<boolean> {
  entries.delete(id);
  try {
    return await sendMessage('pri(subscription.cancel)', id);
  } catch (error) {
    // A reload has ended it as well.
    if (error instanceof WebviewNotReadyError) return true;
    throw error;
  }
}

/** Forgets a request, and has the engine forget it. */
export async function clearWebRunnerHandler(id: string): Promise<boolean> {
  const message = getMessageByHandleId(id);
  if (message === undefined) return true;
  if (getMessageType(message) !== 'UNKNOWN') return cancelSubscription(id);
  entries.delete(id);
  return true;
}

export function resetHandlerMaps(): void {
  for (const [id, { envelope }] of Array.from(entries)) if (envelope) entries.delete(id);
}

export const getMessageByHandleId = (id: string): string | undefined => entries.get(id)?.envelope?.message;

export const getHandlerId = (message: string, id = getId()): string => `${getMessageType(message)}|${id}`;

/** Pages choose their ids themselves. One that the app uses must not be relayed: its replies would go astray. */
export const isOwnId = (id: string): boolean => takenIds.has(id) || entries.get(id)?.handler !== undefined;
