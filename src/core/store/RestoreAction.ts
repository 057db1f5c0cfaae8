import type { REHYDRATE } from 'redux-persist';

/** A record has been read. `Members`: those that their slices take over themselves; only the root record holds them. */
export interface RestoreAction<Members> {
  type: typeof REHYDRATE;
  payload?: Partial<Members> | null;
}
