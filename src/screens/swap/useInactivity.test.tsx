/*
 * Drives the hook with fake timers through a touch, a long idle stretch, a second touch and an
 * unmount.
 */
import { act, renderHook } from '@testing-library/react-native';
import { touches } from '@/platform/touches';
import { useInactivity } from './useInactivity';

test('reports inactivity once, and again only after a touch', async () => {
  jest.useFakeTimers();
  const onInactive = jest.fn();
  const { unmount } = await renderHook(() => useInactivity(300_000, onInactive));
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await wait(200_000);
  touches.call();
  // 499 s after the start, but 299 s after the touch: the timer that ran out at 300 s only set
  // itself again.
  await wait(299_000);
  expect(onInactive).not.toHaveBeenCalled();
  await wait(1000);
  await wait(900_000);
  expect(onInactive).toHaveBeenCalledTimes(1);
  touches.call();
  await wait(300_000);
  expect(onInactive).toHaveBeenCalledTimes(2);
  // Starts a new wait, which the unmount has to clear.
  touches.call();
  await unmount();
  await wait(900_000);
  expect(onInactive).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
