import type { Source } from '../state/observable';
import type { Call } from './call';

/**
 * The handler of a feed: it answers with the current value, pushes it once more right after (the app takes only pushes
 * after a reload) and then every change. Where something is still to be read from the disk, `whenRead` has to be given:
 * an empty value would tell the forms of the app that there is nothing any more.
 */
export function feed<Value>(source: Source<Value>, whenRead?: () => Promise<unknown>) {
  return async (_request: unknown, call: Call & { push: (value: Value) => void }): Promise<Value> => {
    await whenRead?.();
    call.onCancel(source.watch(call.push));
    call.push(source.get());
    return source.get();
  };
}
