import { type RootState, store } from './store';

/** For a change that the engine has confirmed, but that has not reached the store yet. */
export const waitForState = (holds: (state: RootState) => boolean): Promise<void> =>
  new Promise((resolve) => {
    if (holds(store.getState())) {
      resolve();
      return;
    }
    const stop = store.subscribe(() => {
      if (!holds(store.getState())) return;
      stop();
      resolve();
    });
  });
