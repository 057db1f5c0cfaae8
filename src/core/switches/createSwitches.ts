import { ownValue } from '@/base/ownValue';
import { wait } from '@/base/wait';
import { WebviewNotReadyError } from '@/core/messages/errors';

/** What the user has asked for and the store does not show yet, by slug. */
export type PendingSwitches = Readonly<Record<string, { isOn: boolean }>>;

/** In ms: by then the store has heard of a change that the engine has agreed to, or never will. */
export const STORE_DELAY = 10_000;

/**
 * Switches whose state the engine keeps. Each one shows the wanted state at once and waits until the store shows it, too.
 * They outlive the screen that shows them, as their requests do.
 */
export function createSwitches(request: (slug: string, isOn: boolean) => Promise<boolean>) {
  let pending: PendingSwitches = {};
  const listeners = new Set<() => void>();

  function replace(next: PendingSwitches): void {
    pending = next;
    listeners.forEach((listener) => listener());
  }
  function keep(isKept: (entry: [slug: string, wanted: { isOn: boolean }]) => boolean): void {
    const entries = Object.entries(pending);
    const kept = entries.filter(isKept);
    if (kept.length < entries.length) replace(Object.fromEntries(kept));
  }

  return {
    getPending: (): PendingSwitches => pending,
    subscribe: (listener: () => void): (() => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** A refusal gives back this switch alone; after a consent it waits for the store. */
    flip: async (slug: string, isOnNow: boolean): Promise<void> => {
      if (ownValue(pending, slug)) return;
      const wanted = { isOn: !isOnNow };
      replace({ ...pending, [slug]: wanted });
      const ask = () => request(slug, wanted.isOn);
      // An engine that has died meanwhile may have done it or not. The next one is asked for the same state.
      const askAgain = (error: unknown) => error instanceof WebviewNotReadyError && ask();
      const isDone = await ask()
        .catch(askAgain)
        .catch(() => false);
      // An engine that has died right after its consent may have forgotten it.
      if (isDone) await wait(STORE_DELAY);
      keep(([, other]) => other !== wanted);
    },
    /** Ends the waiting for those that have come to the wanted state, or are gone. */
    settle: (readStore: (slug: string) => boolean | undefined): void =>
      keep(([slug, { isOn }]) => readStore(slug) === !isOn),
  };
}
