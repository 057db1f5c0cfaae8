/** The way from a page's providers to the wallet and back: messages of the window to itself, which the app forwards. */
import { pageErrorCode } from '@/base/errors/pageErrors';
import type { MessageType, PushOf, ReplyOf, RequestOf } from '@/core/messages/contract';
import { PageMessageOrigin, type WebRunnerReply } from '@/core/messages/records/transport';

type PageMessage = Extract<MessageType, `pub(${string}` | `evm(${string}`>;
type PageSubscription = 'pub(accounts.subscribe)' | 'evm(events.subscribe)';

interface Waiting {
  resolve: (value: never) => void;
  reject: (error: Error) => void;
}

const prefix = process.env['EXPO_PUBLIC_EXTENSION_PREFIX'] ?? '';

export const randomBytes = (length: number) =>
  Array.from(crypto.getRandomValues(new Uint8Array(length)), (byte) => byte.toString(16).padStart(2, '0')).join('');

// A frame that could guess an id would answer in the wallet's place.
const own = randomBytes(8);
let count = 0;
const waiting = new Map<string, Waiting>();
const subscribers = new Map<string, (value: never) => void>();
/** Begins each subscription again. */
const restarts: (() => void)[] = [];

const toError = (text: string) => Object.assign(new Error(text), { code: pageErrorCode(text) });

function post(message: string, request: unknown): string {
  const id = `${own}.${++count}`;
  window.postMessage({ id, message, request, origin: prefix + PageMessageOrigin.PAGE }, '*');
  return id;
}

/** Fails with the code that the libraries of pages know. */
export const ask = <Type extends PageMessage>(message: Type, request: RequestOf<Type>): Promise<ReplyOf<Type>> =>
  new Promise((resolve, reject) => {
    waiting.set(post(message, request), { resolve, reject });
  });

/**
 * Follows a value for the life of the page, as soon as somebody wants it. All who want it share one subscription: there
 * is no way to end one.
 */
export function share<Type extends PageSubscription>(message: Type, request: RequestOf<Type>) {
  type Value = PushOf<Type>;
  const listeners = new Set<(value: Value) => void>();
  let latest: { value: Value } | undefined;
  let id: string | undefined;

  const take = (value: Value) => {
    latest = { value };
    listeners.forEach((listener) => listener(value));
  };
  const start = () => {
    const started = post(message, request);
    id = started;
    subscribers.set(started, take);
    waiting.set(started, {
      resolve: take,
      reject: () => {
        subscribers.delete(started);
        if (id === started) id = undefined; // the next who listens tries again
      },
    });
  };
  restarts.push(() => id !== undefined && start());

  return (listener: (value: Value) => void): (() => void) => {
    listeners.add(listener);
    if (latest) listener(latest.value);
    if (id === undefined) start();
    return () => void listeners.delete(listener);
  };
}

window.addEventListener('message', ({ source, data }: MessageEvent<(WebRunnerReply & { origin?: unknown }) | null>) => {
  if (source !== window || data?.origin !== prefix + PageMessageOrigin.CONTENT) return;
  const { id, response, subscription, error } = data;
  if ('subscription' in data) {
    subscribers.get(id)?.(subscription as never);
    return;
  }
  const request = waiting.get(id);
  waiting.delete(id);
  if (error) request?.reject(toError(error));
  else request?.resolve(response as never);
});

// The user came back to a page that was kept. When they left, the wallet ended all that it had asked for.
window.addEventListener('pageshow', ({ persisted }) => {
  if (!persisted) return;
  waiting.forEach(({ reject }) => reject(toError('The page was left')));
  waiting.clear();
  subscribers.clear();
  restarts.forEach((restart) => restart());
});
