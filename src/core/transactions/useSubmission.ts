import { useRef, useState } from 'react';

/** Lets one submission run at a time, from the press on: a second press before the first drawing is none. */
export function useSubmission(onError: (error: Error) => void) {
  const isRunning = useRef(false);
  const [isSubmitting, setIsSubmitting] = useState(false);

  const runAlone = async (task: () => Promise<void>): Promise<void> => {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsSubmitting(true);
    try {
      await task();
    } catch (error) {
      onError(error as Error);
    }
    isRunning.current = false;
    setIsSubmitting(false);
  };
  return { isSubmitting, runAlone };
}
