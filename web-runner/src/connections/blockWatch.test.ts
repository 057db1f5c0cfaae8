import { createBlockWatch } from './blockWatch';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a chain whose answers begin and never end is lost, too', async () => {
  const onLost = jest.fn();
  const stalled = () => new Promise<never>(() => undefined);
  createBlockWatch({ ask: stalled, every: 100, onLost }).watch(stalled);
  await jest.advanceTimersByTimeAsync(300_000);
  expect(onLost).toHaveBeenCalledTimes(1);
});

test('reads at once and after each new block, repeats what failed, and gives up after three failures', async () => {
  let block: number | Error = 1;
  const ask = jest.fn(async () => {
    if (block instanceof Error) throw block;
    return block;
  });
  const read = jest.fn(async () => undefined);
  const onLost = jest.fn();
  const blocks = createBlockWatch({ ask, every: 100, onLost });
  await jest.advanceTimersByTimeAsync(1000);
  expect(ask).not.toHaveBeenCalled(); // nobody wants to know

  const stop = blocks.watch(read);
  await jest.advanceTimersByTimeAsync(250);
  expect(read).toHaveBeenCalledTimes(1);

  block = 2;
  read.mockRejectedValueOnce(new Error('busy'));
  await jest.advanceTimersByTimeAsync(200);
  expect(read).toHaveBeenCalledTimes(3);

  block = new Error('down');
  await jest.advanceTimersByTimeAsync(1000);
  expect(onLost).toHaveBeenCalledTimes(1);
  stop();
  expect(jest.getTimerCount()).toBe(0);
});
