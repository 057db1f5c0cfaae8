interface LazyEntry {
  callback: () => void;
  /** When the callback last ran, or when the key was first seen. */
  lastFire: number;
  timer?: ReturnType<typeof setTimeout>;
}

const entries = new Map<string, LazyEntry>();

/** Cancels the pending run of a key and forgets the key. */
export function removeLazy(key: string): void {
  clearTimeout(entries.get(key)?.timer);
  entries.delete(key);
}

function runLater(key: string, entry: LazyEntry, delay: number): void {
  entry.timer = setTimeout(() => {
    // Forgotten first: a callback that adds its key again starts afresh instead of being dropped with the old entry.
    removeLazy(key);
    entry.callback();
  }, delay);
}

/**
 * Collapses a burst of calls with one key: the first runs at once (unless `fireFirst` is false), the latest runs
 * `delay` ms after the burst; in an unbroken stream one runs every `maxWait` ms.
 */
export function addLazy(key: string, callback: () => void, delay = 300, maxWait = 3000, fireFirst = true): void {
  const now = Date.now();
  const known = entries.get(key);

  if (!known) {
    const entry: LazyEntry = { callback, lastFire: now };
    entries.set(key, entry);
    if (fireFirst) {
      callback();
    } else {
      runLater(key, entry, delay);
    }
    return;
  }

  clearTimeout(known.timer);
  known.callback = callback;
  if (now - known.lastFire >= maxWait) {
    known.timer = undefined;
    known.lastFire = now;
    callback();
  } else {
    runLater(key, known, delay);
  }
}
