import { WebviewNotReadyError } from './errors';

/** An engine that has died meanwhile says nothing about a question: the next one does. For what may be asked twice. */
export const outliveRestart = <Answer>(ask: () => Promise<Answer>): Promise<Answer> =>
  ask().catch((error: unknown) => {
    if (error instanceof WebviewNotReadyError) return ask();
    throw error;
  });
