import { createState, type Source } from '../state/observable';
import type { Records } from './records';
import { shortenRecord } from './shortenRecord';

export interface StoredState<Value> extends Source<Value> {
  /** Stored and reported to the watchers when this returns. */
  set: (value: Value) => void;
}

/**
 * A value that lives in one record, as JSON. `read` makes a sound value of whatever an older or damaged record held,
 * and the first one of undefined.
 */
export function createStoredState<Value>(
  records: Records,
  key: string,
  read: (stored: unknown) => Value,
): StoredState<Value> {
  function load(): Value {
    try {
      const value = read(JSON.parse(records.get(key) ?? 'null') ?? undefined);
      shortenRecord(records, key, JSON.stringify(value));
      return value;
    } catch {
      return read(undefined);
    }
  }
  const state = createState(load());
  return {
    get: state.get,
    watch: state.watch,
    set(value) {
      void records.commit({ [key]: JSON.stringify(value) });
      state.set(value);
    },
  };
}
