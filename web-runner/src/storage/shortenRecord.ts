import type { Records } from './records';

/** Puts the short form of what an earlier build let grow in its place: a full storage has room again. */
export function shortenRecord(records: Records, key: string, text: string): void {
  if (text.length >= (records.get(key)?.length ?? 0)) return;
  try {
    void records.commit({ [key]: text });
  } catch {
    // Another page has the storage by now.
  }
}
