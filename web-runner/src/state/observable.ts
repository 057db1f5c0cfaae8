/** Something that has a value now and reports every later one to its watchers. */
export interface Source<Value> {
  get: () => Value;
  /** Returns the function that ends the watch. */
  watch: (listener: (value: Value) => void) => () => void;
}

export interface State<Value> extends Source<Value> {
  /** Watchers have been called when this returns: a feed's push leaves before the reply to the request behind it. */
  set: (value: Value) => void;
}

export function createState<Value>(initial: Value): State<Value> {
  let current = initial;
  const listeners = new Set<(value: Value) => void>();
  return {
    get: () => current,
    set(value) {
      current = value;
      for (const listener of listeners) {
        try {
          listener(value);
        } catch (error) {
          // The others must hear of it, and the change stands: whoever made it must not think that it failed.
          setTimeout(() => {
            throw error;
          });
        }
      }
    },
    watch(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** A value that never changes. */
export function constant<Value>(value: Value): Source<Value> {
  return { get: () => value, watch: () => () => undefined };
}

/** A source that is looked for only when somebody asks: the area behind it starts then. */
export function later<Value>(find: () => Source<Value>): Source<Value> {
  return { get: () => find().get(), watch: (listener) => find().watch(listener) };
}

/** What `view` makes of two sources. */
export function join<One, Other, View>(
  one: Source<One>,
  other: Source<Other>,
  view: (one: One, other: Other) => View,
): Source<View> {
  const get = () => view(one.get(), other.get());
  return {
    get,
    watch(listener) {
      const ends = [one.watch(() => listener(get())), other.watch(() => listener(get()))];
      return () => ends.forEach((end) => end());
    },
  };
}

/** Watchers hear only of values with another content. */
export function distinct<Value>(source: Source<Value>): Source<Value> {
  return {
    get: source.get,
    watch(listener) {
      let last = JSON.stringify(source.get());
      return source.watch((value) => {
        const next = JSON.stringify(value);
        if (next === last) return;
        last = next;
        listener(value);
      });
    },
  };
}

/** What `view` makes of the source's value. Watchers hear of it only when it is another one. */
export function derive<Value, View>(source: Source<Value>, view: (value: Value) => View): Source<View> {
  return {
    get: () => view(source.get()),
    watch(listener) {
      let last = view(source.get());
      return source.watch((value) => {
        const next = view(value);
        if (next === last) return;
        last = next;
        listener(next);
      });
    },
  };
}
