import { useState } from 'react';
import { wait } from '@/base/wait';

/** In ms: between the press and the answer of bodies that take their time. */
export const ANSWER_DELAY = 300;

/** Sends a body's answers. One that fails changes nothing: the request goes on waiting, and can be answered again. */
export function useAnswer(delay = 0) {
  const [isBusy, setIsBusy] = useState(false);
  const answer = async (send: () => Promise<unknown>) => {
    setIsBusy(true);
    if (delay > 0) await wait(delay);
    await send().catch(() => null);
    setIsBusy(false);
  };
  return { isBusy, answer: (send: () => Promise<unknown>) => void answer(send) };
}
