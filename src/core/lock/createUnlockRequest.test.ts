import { createUnlockRequest } from './createUnlockRequest';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const unlocked = () => false;
const locked = () => true;

test('of two quick taps only the later one runs, when nothing has to be unlocked', () => {
  const request = createUnlockRequest();
  const runs: string[] = [];
  void request.ask(() => runs.push('first'), unlocked);
  jest.advanceTimersByTime(60);
  void request.ask(() => runs.push('second'), unlocked);
  jest.runAllTimers();
  expect(runs).toEqual(['second']);
});

test('the action waits for the unlock, runs once and gets the password', async () => {
  const request = createUnlockRequest();
  const action = jest.fn();
  const openSheet = jest.fn(locked);
  expect(request.ask(action, openSheet)).toBeUndefined();
  jest.runAllTimers();
  const waiting = request.ask(action, openSheet);
  jest.runAllTimers();
  expect(openSheet).toHaveBeenCalledTimes(1);
  expect(action).not.toHaveBeenCalled();

  request.complete('secret1');
  request.complete('of another screen');
  jest.runAllTimers();
  expect(action.mock.calls).toEqual([['secret1']]);
  await expect(waiting).resolves.toBe(true);
});

test('a declined unlock runs nothing, and the next tap asks again', async () => {
  const request = createUnlockRequest();
  const action = jest.fn();
  void request.ask(action, locked);
  jest.runAllTimers();
  const waiting = request.ask(action, locked);
  request.cancel();
  request.complete('');
  jest.runAllTimers();
  await expect(waiting).rejects.toThrow('User cancel request');
  expect(action).not.toHaveBeenCalled();
  expect(request.ask(action, locked)).toBeUndefined();
});
