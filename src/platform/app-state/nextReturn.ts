import { getAppState, onAppStateChange } from '@/platform/app-state';

/** Settles when the app comes to the front the next time. */
export const nextReturn = (): Promise<void> =>
  new Promise((resolve) => {
    const stop = onAppStateChange((state) => {
      if (state !== 'active') return;
      stop();
      resolve();
    });
  });

/** Settles once the app is in front: at once when it is. */
export const untilActive = async (): Promise<void> => (getAppState() === 'active' ? undefined : nextReturn());
