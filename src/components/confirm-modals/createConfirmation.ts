import { createAnswer, type PendingAnswer } from '@/base/createAnswer';

/** In ms: the sheet has left the screen by then. */
const COMPLETE_DELAY = 300;

/** One question that is asked again and again. `show` puts it on the screen or takes it away. */
export function createConfirmation(show: (isVisible: boolean) => void) {
  let pending: PendingAnswer | undefined;
  let isConfirmed = false;

  const setVisible = (isVisible: boolean): void => {
    if (isVisible) isConfirmed = false;
    show(isVisible);
  };

  return {
    setVisible,

    /** Resolves with true, or is rejected when the user declines. */
    ask: (): Promise<true> => {
      if (!pending) {
        setVisible(true);
        pending = createAnswer();
      }
      return pending.promise;
    },

    /** Runs `onConfirmed` once for each time that the question was shown, however often the button is tapped. */
    confirm: (onConfirmed: () => void): void => {
      show(false);
      pending?.resolve(true);
      pending = undefined;
      if (!isConfirmed) {
        isConfirmed = true;
        setTimeout(onConfirmed, COMPLETE_DELAY);
      }
    },

    decline: (): void => {
      pending?.reject(new Error('User cancel request'));
      pending = undefined;
    },
  };
}
