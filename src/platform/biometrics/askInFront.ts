import { onAppStateChange } from '@/platform/app-state';
import { untilActive } from '@/platform/app-state/nextReturn';

/** In ms: an answer may arrive a moment after the prompt has gone. */
const ANSWER_DELAY = 2000;

/**
 * Asks the sensor when the app is in front. To an app that isn't, the system may never answer: one that has come back
 * and still waits has lost its prompt.
 */
export async function askInFront<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  await untilActive();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stop = () => {};
  const loss = new Promise<never>((_, reject) => {
    stop = onAppStateChange((state) => {
      clearTimeout(timer);
      if (state === 'active') timer = setTimeout(() => reject(new Error('The prompt was lost')), ANSWER_DELAY);
    });
  });
  try {
    return await Promise.race([ask(), loss]);
  } finally {
    stop();
    clearTimeout(timer);
  }
}
