/*
 * Drives the hook with fake timers through its pages of 20, checking how many items are shown and
 * whether a page is loading.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useRestartingLazyList } from './useRestartingLazyList';

/**
 * Two full pages and a last one of five.
 */
const numbers = Array.from({ length: 45 }, (_, index) => index + 1);
const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('at its end a list asks for what is missing, and goes on with it', async () => {
  const onMissing = jest.fn();
  const { result, rerender } = await renderHook(
    (count: number) => useRestartingLazyList(numbers.slice(0, count), [], { onMissing }),
    { initialProps: 20 },
  );
  // All 20 items are shown, so this is the end; the page number still rises to 2, and 45 items
  // then give 2 × 20 = 40.
  await act(async () => result.current.onLoadMore());
  expect(onMissing).toHaveBeenCalledTimes(1);
  await wait(300);
  await rerender(45);
  expect(result.current.lazyList).toHaveLength(40);
});

test('pages come one by one and start again with another search', async () => {
  const { result, rerender } = await renderHook((search: string) => useRestartingLazyList(numbers, [search]), {
    initialProps: '',
  });
  const loadMore = () => act(async () => result.current.onLoadMore());
  const counts = () => [result.current.lazyList.length, result.current.isLoading];
  expect(counts()).toEqual([20, false]);

  await loadMore();
  // Ignored, since a page is already on its way.
  await loadMore();
  expect(counts()).toEqual([20, true]);
  await wait(300);
  expect(counts()).toEqual([40, false]);
  await loadMore();
  await wait(300);
  expect(counts()).toEqual([45, false]);
  await loadMore();
  expect(counts()).toEqual([45, false]);

  await rerender('a');
  expect(counts()).toEqual([20, false]);
  await loadMore();
  // Restarts while a page is coming; that page must not turn 20 into 40.
  await rerender('ab');
  await wait(300);
  expect(counts()).toEqual([20, false]);
});
