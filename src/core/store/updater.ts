import type { UnknownAction } from '@reduxjs/toolkit';
import { dispatch } from './store';

/** Makes an operation that changes the store at once, for code that stands in no screen. */
export const updater =
  <Args extends unknown[]>(makeAction: (...args: Args) => UnknownAction) =>
  (...args: Args): void => {
    dispatch(makeAction(...args));
  };
