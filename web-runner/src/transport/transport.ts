import { NOT_SUPPORTED } from '@/core/messages/contract';
import { ReservedId, type WebRunnerReply, type WebRunnerRequest } from '@/core/messages/records/transport';
import type { Call } from './call';
import { readableText } from './readableText';

type AnyCall = Call & { push: (value: unknown) => void };
/**
 * A handler whose type has been forgotten: the tables are checked against the contract where they are written.
 * Taken from a method, so that handlers of any request type fit.
 */
type AnyHandler = { handle(request: unknown, call: AnyCall): unknown }['handle'];
export type HandlerTable = { readonly [type: string]: AnyHandler };

interface Options {
  post: (reply: WebRunnerReply) => void;
  /** The "mobile(…)" messages, served from the first moment on. */
  control: HandlerTable;
  /** All others: their requests wait until the engine is ready. */
  areas: Promise<HandlerTable>;
  /** Called for every request of the app before it is served. */
  onAppRequest?: (type: string) => void;
}

/** What is being served under one id. */
interface Running {
  isFromPage: boolean;
  cleanUps: (() => void)[];
}

const reservedIds: readonly string[] = Object.values(ReservedId);

const isPageType = (type: string) => type.startsWith('pub(') || type.startsWith('evm(');

export function isRequest(value: unknown): value is WebRunnerRequest {
  if (typeof value !== 'object' || value === null) return false;
  const { id, message } = value as Partial<WebRunnerRequest>;
  return typeof id === 'string' && typeof message === 'string';
}

/** Brings requests to their handlers and sees to it that each gets exactly one answer. */
export function createTransport({ post, control, areas, onAppRequest }: Options): (request: WebRunnerRequest) => void {
  const running = new Map<string, Running>();

  function cancel(id: unknown): true {
    const cancelled = running.get(String(id));
    running.delete(String(id));
    cancelled?.cleanUps.forEach((cleanUp) => cleanUp());
    return true;
  }

  async function findHandler(type: string): Promise<AnyHandler> {
    const table = type.startsWith('mobile(') ? control : await areas;
    const handler = Object.hasOwn(table, type) ? table[type] : undefined;
    if (!handler) throw new Error(NOT_SUPPORTED);
    return handler;
  }

  async function serve({ id, message: type, request, origin }: WebRunnerRequest): Promise<void> {
    const isFromPage = origin !== undefined;
    // A page chooses its ids itself: it must not speak in the name of the engine, or of one of the app's requests.
    if (isFromPage && (reservedIds.includes(id) || running.get(id)?.isFromPage === false)) return;
    // Whatever a page posts is relayed. This rule keeps the keyring out of its reach.
    if (isFromPage !== isPageType(type)) {
      post({ id, error: 'This request is not allowed' });
      return;
    }
    if (!isFromPage) onAppRequest?.(type);
    if (type === 'pri(subscription.cancel)') {
      post({ id, response: cancel(request) });
      return;
    }

    // The app took its request for lost, but this page has it, and will answer.
    if (type === 'pri(transactions.findAnswer)' && running.has(id)) return;
    cancel(id);
    const self: Running = { isFromPage, cleanUps: [] };
    running.set(id, self);
    const isCurrent = () => running.get(id) === self;

    let isAnswered = false;
    /** The latest value that was pushed before the first answer had left. */
    let early: { value: unknown } | undefined;
    const push = (value: unknown) => {
      if (!isAnswered) early = { value };
      else if (isCurrent()) post({ id, subscription: value });
    };

    try {
      const handler = await findHandler(type);
      if (!isCurrent()) return;
      const onCancel = (cleanUp: () => void) => (isCurrent() ? void self.cleanUps.push(cleanUp) : cleanUp());
      const response = await handler(request, { id, origin, onCancel, push });
      if (!isCurrent()) return;
      post({ id, response: response ?? null }); // JSON drops undefined, and with it the answer
      isAnswered = true;
      // Whoever pushes serves a subscription: it lives on until it is cancelled.
      if (early) push(early.value);
      else running.delete(id);
    } catch (error) {
      if (!isCurrent()) return;
      running.delete(id);
      post({ id, error: readableText(error) });
    }
  }

  return (request) => void serve(request);
}
