import type { Source } from '../state/observable';
import type { Call } from './call';

/**
 * The handler of a feed: it answers with the current value, pushes it once more right after (the app takes only pushes
 * after a reload) and then every change.
 */
export function feed<Value>(source: Source<Value>) {
  return (_request: unknown, call: Call & { push: (value: Value) => void }): Value => {
    call.onCancel(source.watch(call.push));
    call.push(source.get());
    return source.get();
  };
}
