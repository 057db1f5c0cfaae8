import { act, renderHook } from '@testing-library/react-native';
import { useCreateQrPayload } from './useCreateQrPayload';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const open = (length: number) =>
  renderHook(({ value }: { value: Uint8Array }) => useCreateQrPayload(value), {
    initialProps: { value: new Uint8Array(length) },
  });
const pass = (time: number) => act(async () => jest.advanceTimersByTimeAsync(time));

test('the frames follow one another, a little slower in each pass', async () => {
  const { result, rerender } = await open(1500);
  const { images } = result.current;
  const seen: number[] = [];
  for (const time of [99, 1, 100, 100, 109, 1, 110, 110, 119, 1]) {
    await pass(time);
    seen.push(result.current.index);
  }
  expect(seen).toEqual([0, 1, 2, 0, 0, 1, 2, 0, 0, 1]);

  await rerender({ value: new Uint8Array(1500) });
  expect(result.current).toEqual({ images, index: 1 });
  expect(result.current.images).toBe(images);
  await rerender({ value: new Uint8Array(600) });
  expect([result.current.images.length, result.current.index]).toEqual([2, 0]);
});

test('a longer payload runs, also when a short one stood still before it', async () => {
  const { result, rerender } = await open(10);
  await pass(1000);
  expect([result.current.images.length, result.current.index]).toEqual([1, 0]);
  await rerender({ value: new Uint8Array(600) });
  await pass(100);
  expect(result.current.index).toBe(1);
});
