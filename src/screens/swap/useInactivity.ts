import { useEffect, useEffectEvent } from 'react';
import { onKeyboardChange } from '@/platform/keyboard';
import { touches } from '@/platform/touches';

/** Runs `onInactive` once after this many ms without a touch, and again only when there was one in between. */
export function useInactivity(duration: number, onInactive: () => void): void {
  const report = useEffectEvent(onInactive);
  useEffect(() => {
    let lastActivity = 0;
    let waiting: ReturnType<typeof setTimeout> | undefined;
    // Touches are many: they note the time, and the timer looks at it.
    const check = () => {
      const left = lastActivity + duration - Date.now();
      waiting = left > 0 ? setTimeout(check, left) : undefined;
      if (!waiting) report();
    };
    const noteActivity = () => {
      lastActivity = Date.now();
      waiting ??= setTimeout(check, duration);
    };
    noteActivity();
    const stops = [touches.add(noteActivity), onKeyboardChange(noteActivity)];
    return () => {
      clearTimeout(waiting);
      for (const stop of stops) stop();
    };
  }, [duration]);
}
