import type EventEmitter from 'eventemitter3';
import { getId, postMessage } from '@/core/messages/client';
import type { MessageType, ReplyOf, RequestOf } from '@/core/messages/contract';

type PageMessage = Extract<MessageType, `pub(${string}` | `evm(${string}`>;

/** Asks as a tab of the browser does: with the address of its page, and the answer comes as an event. */
export const askWallet = <Type extends PageMessage>(
  emitter: EventEmitter,
  origin: string,
  message: Type,
  request: RequestOf<Type>,
): Promise<ReplyOf<Type>> =>
  new Promise((resolve, reject) => {
    const id = `site.${getId()}`;
    emitter.once(id, (text: string) => {
      const { response, error } = JSON.parse(text) as { response: ReplyOf<Type>; error?: string };
      if (error) reject(new Error(error));
      else resolve(response);
    });
    postMessage({ id, message, request, origin });
  });

interface EvmAnswer {
  result?: unknown;
  error?: { code: number; message: string; data?: unknown };
}

/** What the libraries of EVM sites want of a wallet. */
export const createProvider = (emitter: EventEmitter, origin: string) => ({
  request: async ({ method, params }: { method: string; params?: unknown }): Promise<unknown> => {
    const { result, error } = (await askWallet(emitter, origin, 'evm(request)', { method, params })) as EvmAnswer;
    if (error) throw Object.assign(new Error(error.message), error);
    return result;
  },
});
