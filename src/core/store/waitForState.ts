import { type RootState, store } from './store';

/** For what the engine has answered, but not yet told the store. */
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
