/*
 * Checks when `followHistory` cancels its subscriptions and when it reports that loading is over,
 * with fake timers and mocked requests.
 */
import type { SubscribedHistory } from '@/core/messages/records/history';
import * as requests from '@/core/messages/requests';
import { followHistory } from './followHistory';

// Jest hoists this above the imports, so `followHistory` gets the mocks too.
jest.mock('@/core/messages/requests', () => ({
  subscribeTransactionHistory: jest.fn(),
  cancelSubscription: jest.fn(async () => true),
}));
const { subscribeTransactionHistory, cancelSubscription } = jest.mocked(requests);

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls but keeps the implementations: `cancelSubscription` must go on
  // returning a promise.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const open = () => {
  const listener = { onItems: jest.fn(), onSettled: jest.fn() };
  return { ...listener, end: followHistory('polkadot', 'ada', 500, listener) };
};

test('each subscription ends, also one that is answered late', async () => {
  const replies: ((reply: SubscribedHistory) => void)[] = [];
  // Replies are held back here, so the test can choose their order.
  subscribeTransactionHistory.mockImplementation(() => new Promise((resolve) => replies.push(resolve)));
  const { end, onItems } = open();
  // Subscriptions start at 0, 5 and 10 seconds, which makes three. The last tick also ends the
  // second, still without an id.
  await jest.advanceTimersByTimeAsync(10_000);
  replies[2]!({ id: 'third', items: [] });
  replies[1]!({ id: 'second', items: [] });
  await jest.advanceTimersByTimeAsync(0);
  // The second was over before its id came, so it is cancelled on arrival.
  expect(cancelSubscription.mock.calls).toEqual([['second']]);
  end();
  // The first reply comes after the end: it is cancelled and its items are dropped.
  replies[0]!({ id: 'first', items: [] });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(cancelSubscription.mock.calls).toEqual([['second'], ['third'], ['first']]);
  expect(onItems).not.toHaveBeenCalled();
});

test('a push ends the loading a little later, and so does a failure', async () => {
  subscribeTransactionHistory.mockImplementationOnce(async (_chain, _address, push) => {
    push([]);
    return { id: 'first', items: [] };
  });
  const { onSettled, end } = open();
  // The push started a delay of 400 ms, so 399 is just too early.
  await jest.advanceTimersByTimeAsync(399);
  expect(onSettled).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(onSettled).toHaveBeenCalledTimes(1);
  end();

  subscribeTransactionHistory.mockRejectedValueOnce(new Error('Webview is not ready'));
  const failed = open();
  // A failure settles at once, without that delay.
  await jest.advanceTimersByTimeAsync(0);
  expect(failed.onSettled).toHaveBeenCalled();
  failed.end();
});
