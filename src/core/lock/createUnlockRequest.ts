import { createAnswer, type PendingAnswer } from '@/base/createAnswer';

/** In ms: the keyboard is gone by then. */
const PRESS_DELAY = 100;
/** In ms: the sheet has left the screen by then. */
const COMPLETE_DELAY = 300;

/** `password` is there only when the sheet was opened to hand it on. */
export type GuardedAction = (password?: string) => unknown;

/** Holds one action back until the user has unlocked the keyring. */
export function createUnlockRequest() {
  let pending: (PendingAnswer & { action: GuardedAction }) | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** Of several quick taps only the last one counts. */
  const runLater = (run: () => void, delay: number) => {
    clearTimeout(timer);
    timer = setTimeout(run, delay);
  };

  return {
    /** `openSheet` returns whether the action has to wait. While one is waiting, its promise is returned. */
    ask: (action: GuardedAction, openSheet: () => boolean): Promise<true> | undefined => {
      if (pending) return pending.promise;
      runLater(() => {
        if (openSheet()) pending = { ...createAnswer(), action };
        else action();
      }, PRESS_DELAY);
      return undefined;
    },

    complete: (password: string): void => {
      if (!pending) return;
      const { action, resolve } = pending;
      pending = undefined;
      resolve(true);
      runLater(() => action(password), COMPLETE_DELAY);
    },

    cancel: (): void => {
      pending?.reject(new Error('User cancel request'));
      pending = undefined;
    },
  };
}
