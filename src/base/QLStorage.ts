/** The part of the page's local storage that is used here. */
export type TextStore = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'clear' | 'key' | 'length'>;

/** A mirror of the page's local string store. Without a page it keeps its texts in memory. */
export class QLStorage {
  #copy = new Map<string, string>();
  readonly #store: TextStore | undefined;

  constructor(store: TextStore | undefined) {
    this.#store = store;
    this.sync();
  }

  static get instance(): QLStorage {
    const host: { QLStorage?: QLStorage; localStorage?: TextStore } = globalThis;
    host.QLStorage ??= new QLStorage(host.localStorage);
    return host.QLStorage;
  }

  setItem(key: string, value: string): void {
    this.#copy.set(key, value);
    this.#store?.setItem(key, value);
  }

  /** An empty text counts as none. */
  getItem(key: string): string | null {
    return this.#copy.get(key) || this.#store?.getItem(key) || null;
  }

  removeItem(key: string): void {
    this.#copy.delete(key);
    this.#store?.removeItem(key);
  }

  clear(): void {
    this.#copy.clear();
    this.#store?.clear();
  }

  key(index: number): string | null {
    return this.keys()[index] ?? null;
  }

  keys(): string[] {
    return [...this.#copy.keys()];
  }

  copy(): Map<string, string> {
    return new Map(this.#copy);
  }

  /** Takes over what others wrote into the page's store. */
  sync(): void {
    const store = this.#store;
    if (!store) return;
    this.#copy = new Map();
    for (let index = 0; index < store.length; index++) {
      const key = store.key(index);
      if (key !== null) this.#copy.set(key, store.getItem(key) ?? '');
    }
  }
}
