import { act, renderHook } from '@testing-library/react-native';
import { useRestartingLazyList } from './useRestartingLazyList';

const numbers = Array.from({ length: 45 }, (_, index) => index + 1);
const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('pages come one by one and begin anew with another search', async () => {
  const { result, rerender } = await renderHook((search: string) => useRestartingLazyList(numbers, [search]), {
    initialProps: '',
  });
  const loadMore = () => act(async () => result.current.onLoadMore());
  const counts = () => [result.current.lazyList.length, result.current.isLoading];
  expect(counts()).toEqual([20, false]);

  await loadMore();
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
  await rerender('ab');
  await wait(300);
  expect(counts()).toEqual([20, false]);
});
