/*
 * Runs the hook on fake timers to check when frames are drawn, when they turn and what survives a
 * new value. The payloads differ in length alone: 10 bytes give one frame, 600 give two and 1500
 * give three.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useCreateQrPayload } from './useCreateQrPayload';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const open = (length: number) =>
  renderHook(({ value }: { value: Uint8Array }) => useCreateQrPayload(value), {
    initialProps: { value: new Uint8Array(length) },
  });
/** In small steps: a frame is drawn only when the one before is on the screen. */
async function pass(time: number): Promise<void> {
  for (let left = time; left > 0; left -= 10) await act(async () => jest.advanceTimersByTimeAsync(Math.min(left, 10)));
}

test('the frames follow one another, a little slower in each pass', async () => {
  const { result, rerender } = await open(1500);
  expect(result.current.images).toHaveLength(1);
  const seen: number[] = [];
  // The first pass turns at 100, 200 and 300 ms. Back at index 0 the pause grows to 110, so the
  // next turn comes at 410, not at 409; after 630 it is 120.
  for (const time of [99, 1, 100, 100, 109, 1, 110, 110, 119, 1]) {
    await pass(time);
    seen.push(result.current.index);
  }
  expect(seen).toEqual([0, 1, 2, 0, 0, 1, 2, 0, 0, 1]);

  const { images } = result.current;
  expect(images).toHaveLength(3);
  // A new array with equal bytes has the same hex content, so drawing and index are kept.
  await rerender({ value: new Uint8Array(1500) });
  expect(result.current).toEqual({ images, index: 1 });
  expect(result.current.images).toBe(images);
  await rerender({ value: new Uint8Array(600) });
  expect([result.current.images.length, result.current.index]).toEqual([1, 0]);
  await pass(20);
  expect([result.current.images.length, result.current.index]).toEqual([2, 0]);
});

test('a longer payload runs, also when a short one stood still before it', async () => {
  const { result, rerender } = await open(10);
  await pass(1000);
  expect([result.current.images.length, result.current.index]).toEqual([1, 0]);
  await rerender({ value: new Uint8Array(600) });
  // A single frame starts no timer, so the pause is still the initial 100 ms.
  await pass(100);
  expect(result.current.index).toBe(1);
});
