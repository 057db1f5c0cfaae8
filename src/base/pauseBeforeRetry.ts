import { wait } from './wait';

/**
 * What a form could not get is asked for again after this pause, since its network may come back. Each question also
 * has the engine connect anew at once, and waits for that: an open form doesn't sit out the engine's own long pauses.
 */
export const pauseBeforeRetry = (): Promise<void> => wait(5_000);
