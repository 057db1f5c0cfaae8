import type { Records } from './records';

/** Replaces what an earlier build let grow by its short form, so that a full storage has room again. */
export function shortenRecord(records: Records, key: string, text: string): void {
  if (text.length >= (records.get(key)?.length ?? 0)) return;
  try {
    void records.commit({ [key]: text });
  } catch {
    // Another page has the storage by now.
  }
}
