import { createLane } from './createLane';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('an account is asked for at once, every 15 minutes, and until there is the expected news', async () => {
  const read = jest.fn(async () => ({ isNew: false }));
  const lane = createLane(read);
  lane.follow(['ada', 'bo']);
  await jest.advanceTimersByTimeAsync(10);
  expect(read.mock.calls).toEqual([['ada'], ['bo']]);
  jest.setSystemTime(0); // somebody puts the phone's clock back
  await jest.advanceTimersByTimeAsync(15 * 60_000);
  expect(read).toHaveBeenCalledTimes(4);

  lane.expectNews('bo');
  await jest.advanceTimersByTimeAsync(2_000);
  expect(read).toHaveBeenCalledTimes(5);
  read.mockResolvedValueOnce({ isNew: true });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(read).toHaveBeenCalledTimes(6);
});

test('a source that fails is asked later each time', async () => {
  const read = jest.fn(async () => Promise.reject(new Error('429')));
  createLane(read).follow(['ada', 'bo']);
  const counts: number[] = [];
  for (const seconds of [1, 30, 30, 30, 120]) {
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    counts.push(read.mock.calls.length);
  }
  expect(counts).toEqual([1, 2, 2, 3, 4]);
});
