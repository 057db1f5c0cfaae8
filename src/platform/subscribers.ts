/** Listeners of one event, called in the order in which they were added. */
export class Subscribers<Args extends unknown[]> {
  private readonly entries = new Set<{ listener: (...args: Args) => void }>();

  /** Gives the operation that ends this subscription. */
  add(listener: (...args: Args) => void): () => void {
    // Wrapped, so that the same function can listen twice and leave once.
    const entry = { listener };
    this.entries.add(entry);
    return () => {
      this.entries.delete(entry);
    };
  }

  call(...args: Args): void {
    // A copy, because listeners come and go while the event runs.
    for (const { listener } of Array.from(this.entries)) listener(...args);
  }
}
