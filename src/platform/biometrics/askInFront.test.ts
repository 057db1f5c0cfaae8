/*
 * Drives `askInFront` with fake timers and a simulated app state, so that minutes of waiting pass
 * at once. The first case holds the sensor back while the app is in the background and then leaves
 * its promise hanging; the second lets the answer win the race against the loss timer.
 */
import '@/platform/app-state';
import { askInFront } from './askInFront';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const goTo = async (state: 'active' | 'background') => {
  device?.setAppState(state);
  // Zero ms pass, but promise callbacks that the new state has queued get to run before the test
  // goes on.
  await jest.advanceTimersByTimeAsync(0);
};

test('the sensor is asked in front only, and a prompt that is lost on the way out fails at the return', async () => {
  await goTo('background');
  const ask = jest.fn(() => new Promise<string>(() => undefined));
  const outcome = jest.fn();
  askInFront(ask).catch(outcome);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(ask).not.toHaveBeenCalled();

  await goTo('active');
  expect(ask).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(outcome).not.toHaveBeenCalled();

  await goTo('background');
  await goTo('active');
  await jest.advanceTimersByTimeAsync(2000);
  expect(outcome).toHaveBeenCalledWith(new Error('The prompt was lost'));
});

test('an answer that comes just after the return counts', async () => {
  const answer = askInFront(() => new Promise<string>((resolve) => setTimeout(() => resolve('secret'), 1500)));
  await goTo('background');
  await goTo('active');
  // The return started a loss timer of 2000 ms; the answer, due after 1500, settles the race
  // first.
  await jest.advanceTimersByTimeAsync(1500);
  expect(await answer).toBe('secret');
});
