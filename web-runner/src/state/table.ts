/*
 * Gathers edits in a draft copy and sets it as the new state in one microtask; lookups by key
 * already see the draft, the state only the finished rows.
 */
import { createState, type Source } from './observable';

export type Rows<Row> = Readonly<Record<string, Row>>;

/** Rows by key. They come one by one, many at a time: watchers hear of all of them together. */
export function createTable<Row>() {
  const state = createState<Rows<Row>>({});
  let next: Record<string, Row> | undefined;

  function change(edit: (rows: Record<string, Row>) => void): void {
    if (!next) {
      next = { ...state.get() };
      queueMicrotask(() => {
        const rows = next!;
        // Cleared before the set: a watcher that edits the table in turn then starts a new draft
        // and leaves the rows just handed out alone.
        next = undefined;
        state.set(rows);
      });
    }
    edit(next);
  }

  return {
    rows: state as Source<Rows<Row>>,
    get: (key: string): Row | undefined => (next ?? state.get())[key],
    put: (key: string, row: Row): void => change((rows) => (rows[key] = row)),
    drop(isGone: (row: Row, key: string) => boolean): void {
      const gone = Object.entries(next ?? state.get()).filter(([key, row]) => isGone(row, key));
      if (gone.length > 0) change((rows) => gone.forEach(([key]) => delete rows[key]));
    },
  };
}
