import { findNodeError } from '../evm/nodeError';

test('a node is understood where errors know no cause', async () => {
  const NewError = Error;
  const { hasOwn } = Object;
  Reflect.deleteProperty(Object, 'hasOwn'); // as in these web views
  globalThis.Error = new Proxy(Error, {
    construct: (target, [message]: unknown[], newTarget) => Reflect.construct(target, [message], newTarget) as Error,
  });
  try {
    const said = Object.assign(new Error('execution reverted'), { code: 3 });
    expect(findNodeError(new Error('The request failed', { cause: said }))).toBeUndefined();
    await import('./polyfills');
    class Wrapped extends Error {}
    const wrapped = new Wrapped('The request failed', { cause: said });
    expect(findNodeError(wrapped)).toEqual({ code: 3, message: 'execution reverted' });
    expect([wrapped instanceof Wrapped, new TypeError() instanceof Error, Object.keys(wrapped)]).toEqual([
      true,
      true,
      [],
    ]);
  } finally {
    globalThis.Error = NewError;
    Object.hasOwn = hasOwn;
  }
});
