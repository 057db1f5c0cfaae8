/**
 * What the engine and its packages call and the oldest web view (Chrome 74, Safari 14) lacks. Imported before anything
 * else. The build fails for newer functions that are missing here.
 */

function add(target: object, name: string, value: (...given: never[]) => unknown): void {
  if (!(name in target)) Object.defineProperty(target, name, { value, writable: true, configurable: true });
}

// No browser had `hasOwn` before causes. Trying them with an error would be slow while an inspector is attached, as in all
// journeys: for the error's stack the browser parses the whole script again.
const lacksCauses = !('hasOwn' in Object);

add(Object, 'hasOwn', (target: object, key: PropertyKey) => Object.prototype.hasOwnProperty.call(target, key));

function at(this: ArrayLike<unknown>, index: number): unknown {
  const whole = Math.trunc(index) || 0;
  return this[whole < 0 ? this.length + whole : whole];
}
add(Array.prototype, 'at', at);
add(String.prototype, 'at', at);
add(Uint8Array.prototype, 'at', at);

add(Array.prototype, 'toSorted', function (this: unknown[], compare?: (a: unknown, b: unknown) => number): unknown[] {
  // oxlint-disable-next-line unicorn/no-array-sort -- a copy is sorted
  return Array.from(this).sort(compare);
});

add(String.prototype, 'replaceAll', function (this: string, search: string | RegExp, replacement: string): string {
  return typeof search === 'string' ? this.split(search).join(replacement) : this.replace(search, replacement);
});

add(Promise, 'allSettled', (promises: Iterable<unknown>) =>
  Promise.all(
    Array.from(promises, (promise) =>
      Promise.resolve(promise).then(
        (value) => ({ status: 'fulfilled', value }),
        (reason: unknown) => ({ status: 'rejected', reason }),
      ),
    ),
  ),
);

add(crypto, 'randomUUID', () => {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = (bytes[6]! & 0x0f) | 0x40;
  bytes[8] = (bytes[8]! & 0x3f) | 0x80;
  const hex = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12})$/, '$1-$2-$3-$4-$5');
});

// Packages wrap what a node has said in errors of their own, and name it as the cause.
if (lacksCauses) {
  globalThis.Error = new Proxy(Error, {
    construct(target, [message, options]: [unknown?, unknown?], newTarget) {
      const error = Reflect.construct(target, message === undefined ? [] : [message], newTarget) as Error;
      if (typeof options === 'object' && options !== null && 'cause' in options)
        Object.defineProperty(error, 'cause', { value: options.cause, writable: true, configurable: true });
      return error;
    },
  });
}
