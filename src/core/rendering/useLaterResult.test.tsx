/*
 * Checks that useLaterResult has its first result at once unless a placeholder is given, and
 * computes later ones only when timers run. Fake timers hold that work back until flush, so a test
 * can look at the result before and after.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useLaterResult } from './useLaterResult';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const flush = () => act(async () => jest.runAllTimers());

test('a burst of changes is computed once, and an equal result stays the same object', async () => {
  const halve = jest.fn((number: number) => ({ half: Math.floor(number / 2) }));
  const { result, rerender } = await renderHook(({ number }: { number: number }) => useLaterResult(halve, [number]), {
    initialProps: { number: 4 },
  });
  const first = result.current;
  expect(first).toEqual({ half: 2 });
  await flush();
  halve.mockClear();

  // There is no flush between the two changes, so 8 must never reach the function.
  await rerender({ number: 8 });
  await rerender({ number: 5 });
  expect(result.current).toBe(first);
  await flush();
  expect(halve.mock.calls).toEqual([[5]]);
  // Half of 5 is rounded down to 2, as with 4: the new but equal object must not replace the
  // first.
  expect(result.current).toBe(first);

  await rerender({ number: 6 });
  await flush();
  expect(result.current).toEqual({ half: 3 });
});

test('a placeholder stands for the first result', async () => {
  const { result } = await renderHook(() => useLaterResult((text: string) => text.length, ['four'], -1));
  expect(result.current).toBe(-1);
  await flush();
  expect(result.current).toBe(4);
});
