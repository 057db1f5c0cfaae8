import type { Page } from '@playwright/test';
import type { MessageType, ReplyOf, RequestOf } from '../src/core/messages/contract.ts';
import { engineFrame } from './engineFrame.ts';

/** `inTurn`: one answer after the other, the last one for good. */
export type PreparedAnswers = { [Type in MessageType]?: ReplyOf<Type> | { inTurn: ReplyOf<Type>[] } };

interface Wire {
  id: string;
  response?: unknown;
  subscription?: unknown;
}

/** From the next start on the engine's answers and pushes of these types say what the journey needs. */
export async function prepareAnswers(page: Page, answers: PreparedAnswers): Promise<void> {
  await page.addInitScript((prepared: Record<string, unknown>) => {
    const messages = new Map<string, string>();
    const asked: { message: string; request: unknown }[] = [];
    const takeAnswer = (message: string): unknown => {
      const answer = prepared[message];
      if (typeof answer !== 'object' || answer === null || !('inTurn' in answer)) return answer;
      const left = answer.inTurn as unknown[];
      return left.length > 1 ? left.shift() : left[0];
    };
    const replace = (data: string): string => {
      const reply = JSON.parse(data) as Wire;
      const message = messages.get(reply.id) ?? '';
      if (!(message in prepared)) return data;
      const field = reply.subscription ? 'subscription' : 'response';
      return JSON.stringify({ id: reply.id, [field]: takeAnswer(message) });
    };
    Object.assign(window, {
      askedPrepared: (message: string) => asked.filter((one) => one.message === message).map(({ request }) => request),
      pushPrepared: (message: string, answer: unknown) => {
        prepared[message] = answer;
        const [id] = [...messages].findLast(([, type]) => type === message) ?? [];
        target.ReactNativeWebView?.postMessage(JSON.stringify({ id, subscription: answer }));
      },
    });
    // The engine's page hears its requests as messages to itself, and answers by this bridge.
    const target = window as unknown as { ReactNativeWebView?: { postMessage: (data: string) => void } };
    let isBridged = false;
    window.addEventListener('message', ({ source, data }) => {
      const bridge = target.ReactNativeWebView;
      if (source !== window || typeof data?.message !== 'string' || !bridge) return;
      messages.set(data.id, data.message);
      asked.push(data);
      if (isBridged) return;
      isBridged = true;
      const send = bridge.postMessage;
      bridge.postMessage = (reply) => send(replace(reply));
    });
  }, answers);
}

/** Pushes to the subscription of a prepared message, as the engine does when something has changed. */
export async function pushPrepared<Type extends MessageType>(page: Page, message: Type, answer: ReplyOf<Type>) {
  await engineFrame(page).evaluate(
    ([type, value]) =>
      (window as unknown as { pushPrepared: (message: string, answer: unknown) => void }).pushPrepared(type, value),
    [message, answer] as const,
  );
}

/** What the app has asked the engine in this type of message since its last start. */
export const readRequests = <Type extends MessageType>(page: Page, message: Type): Promise<RequestOf<Type>[]> =>
  engineFrame(page).evaluate(
    (type) => (window as unknown as { askedPrepared: (message: string) => RequestOf<Type>[] }).askedPrepared(type),
    message as string,
  );
