/**
 * A table that is read like a plain object, but whose rows are made at the first look into it: what never reads a
 * table pays nothing for it.
 */
export function lazyTable<Row>(load: () => Record<string, Row>): Readonly<Record<string, Row>> {
  // No prototype: a look-up of "constructor" finds nothing.
  const table = Object.create(null) as Record<string, Row>;
  const handler: ProxyHandler<Record<string, Row>> = {};

  function fill() {
    // From now on the proxy hands everything straight on.
    for (const trap of Object.keys(handler)) {
      Reflect.deleteProperty(handler, trap);
    }
    Object.assign(table, load());
    return table;
  }

  handler.get = (_, key) => Reflect.get(fill(), key) as Row;
  handler.has = (_, key) => Reflect.has(fill(), key);
  handler.ownKeys = () => Reflect.ownKeys(fill());
  handler.getOwnPropertyDescriptor = (_, key) => Reflect.getOwnPropertyDescriptor(fill(), key);
  handler.preventExtensions = () => Reflect.preventExtensions(fill());
  return new Proxy(table, handler);
}
