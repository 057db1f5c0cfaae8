import type { UnknownAction } from '@reduxjs/toolkit';
import { dispatch } from './store';

/** Makes an operation that changes the store at once, for code outside of the screens. */
export const updater =
  <Args extends unknown[]>(makeAction: (...args: Args) => UnknownAction) =>
  (...args: Args): void => {
    dispatch(makeAction(...args));
  };
