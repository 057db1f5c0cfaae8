/*
 * Checks when `addLazy` runs its callbacks, on a fake clock that also drives `Date.now()`. Most
 * timings go through `runsOf`, which replays a list of call times and returns the runs as texts;
 * the last two tests look at removal and re-entry.
 */
import { addLazy, removeLazy } from './addLazy';

type Options = [delay?: number, maxWait?: number, fireFirst?: boolean];

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  // A key whose first call ran at once stays in the module's map with no timer to remove it, so
  // the next test would start with a known key.
  removeLazy('key');
  jest.useRealTimers();
});

/** Calls `addLazy` at the given times; each run is listed as "time of the call @ time of the run". */
function runsOf(callTimes: number[], options: Options = []): string[] {
  const start = Date.now();
  const runs: string[] = [];
  for (const time of callTimes) {
    // `time` counts from the start, so only the remaining distance is advanced: calls at 0, 50 and
    // 100 take steps of 0, 50 and 50.
    jest.advanceTimersByTime(time - (Date.now() - start));
    addLazy('key', () => runs.push(`${time}@${Date.now() - start}`), ...options);
  }
  jest.runAllTimers();
  return runs;
}

/**
 * `last` is included: `every(100, 6100)` gives 62 times, from 0 to 6100.
 */
const every = (step: number, last: number) => Array.from({ length: last / step + 1 }, (_, index) => index * step);

// In the stream, calls 100 ms apart keep replacing the 300 ms timer, so runs come only when 3000
// ms have passed since the last one; the call at 6100 is left over and runs at 6400.
test.each<[string, number[], Options, string[]]>([
  ['a single call runs at once', [0], [], ['0@0']],
  ['the latest of a burst runs after it', [0, 50, 100, 1000], [], ['0@0', '100@400', '1000@1000']],
  ['a stream runs every longest wait', every(100, 6100), [], ['0@0', '3000@3000', '6000@6000', '6100@6400']],
  ['without a first run only the latest runs', [0, 100], [300, 3000, false], ['100@400']],
  ['then the longest wait counts from the first call', every(1000, 9000), [3000, 9000, false], ['9000@9000']],
])('%s', (_, calls, options, expected) => {
  expect(runsOf(calls, options)).toEqual(expected);
});

test('a removed key neither runs nor is remembered, other keys are untouched', () => {
  const dropped = jest.fn();
  const other = jest.fn();
  const again = jest.fn();
  addLazy('key', jest.fn());
  addLazy('key', dropped);
  addLazy('other', jest.fn());
  addLazy('other', other);
  removeLazy('key');
  addLazy('key', again);
  expect(again).toHaveBeenCalledTimes(1);
  jest.runAllTimers();
  expect(dropped).not.toHaveBeenCalled();
  expect(other).toHaveBeenCalledTimes(1);
});

// The entry is gone before the pending callback runs, so `inner` counts as a first call and runs
// at once; removing the entry afterwards would cancel it.
test('a callback may add its own key again', () => {
  const inner = jest.fn();
  addLazy('key', jest.fn());
  addLazy('key', () => addLazy('key', inner));
  jest.runAllTimers();
  expect(inner).toHaveBeenCalledTimes(1);
});
