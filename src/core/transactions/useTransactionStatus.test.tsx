/*
 * Runs useTransactionStatus against a mocked history subscription and checks which lists may
 * change the status. answer sets what the engine says first and returns a function that pushes
 * later lists; follow renders the hook inside a context whose readiness the tests can switch.
 * Together they play a change of id, a restart of the engine's page, a disabled hook and a failed
 * subscription.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import type { TransactionHistoryItem } from '@/core/messages/records/history';
import { cancelSubscription, subscribeTransactionHistory } from '@/core/messages/requests';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { useTransactionStatus } from './useTransactionStatus';

jest.mock('@/core/messages/requests', () => ({
  subscribeTransactionHistory: jest.fn(),
  cancelSubscription: jest.fn(async () => true),
}));

type Entry = Pick<TransactionHistoryItem, 'transactionId' | 'extrinsicHash' | 'status'>;
const entry = (transactionId: string, status: Entry['status']): Entry => ({ transactionId, status });

/** The engine's first list, and a way to push later ones to the newest subscription. */
function answer(items: Entry[]) {
  // Numbers the subscriptions, so that a test can tell which of them was cancelled.
  let count = 0;
  jest.mocked(subscribeTransactionHistory).mockImplementation(async () => ({
    id: `subscription ${++count}`,
    items: items as TransactionHistoryItem[],
  }));
  // The third argument of the latest call is the hook's own callback. It stays reachable after the
  // hook has cancelled, which lets a test send a list that comes too late.
  return (later: Entry[]) =>
    act(async () => jest.mocked(subscribeTransactionHistory).mock.lastCall![2](later as TransactionHistoryItem[]));
}

let isReady = true;
/**
 * Reads isReady at each render, so a changed value reaches the hook only with the next rerender.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <WebRunnerContext value={{ webState: {}, isReady }}>{children}</WebRunnerContext>
);
const follow = (id: string) =>
  renderHook((props: { id: string; enabled?: boolean }) => useTransactionStatus(props.id, 'eth', 'me', props.enabled), {
    wrapper,
    initialProps: { id },
  });

beforeEach(() => {
  jest.clearAllMocks();
  // clearAllMocks does not touch this variable, and a test that fails halfway could leave it
  // false.
  isReady = true;
});

test('the status is that of the transaction, from the first list on, and goes with its id', async () => {
  // This entry has no transactionId and is found by its extrinsicHash; the next push finds the
  // same id as a transactionId. The list after that lacks it and must leave "success" in place.
  const push = answer([entry('other', 'fail'), { extrinsicHash: '0x1', status: 'processing' }]);
  const { result, rerender } = await follow('0x1');
  expect(result.current).toMatchObject({ internalId: '0x1', status: 'processing', isLoading: false });
  await push([entry('0x1', 'success')]);
  await push([entry('other', 'fail')]);
  expect(result.current.status).toBe('success');

  // The old status has to go with the old id, and loading goes on because the list has no entry
  // for "next".
  await rerender({ id: 'next' });
  expect(result.current).toEqual({ internalId: 'next', isLoading: true });
});

test('it ends once, and starts again when the engine has forgotten it', async () => {
  const push = answer([]);
  const { result, rerender } = await follow('a');
  // Not ready and ready again stands for a restarted page: the effect cleans up and subscribes a
  // second time.
  isReady = false;
  await rerender({ id: 'a' });
  isReady = true;
  await rerender({ id: 'a' });
  expect(subscribeTransactionHistory).toHaveBeenCalledTimes(2);
  await push([entry('a', 'success')]);
  expect(result.current.status).toBe('success');

  // The restart has already cancelled the first subscription; without this its call would be
  // counted below.
  jest.mocked(cancelSubscription).mockClear();
  await rerender({ id: 'a', enabled: false });
  // Pushed through the callback of the ended subscription, so "fail" must not replace "success".
  await push([entry('a', 'fail')]);
  expect(jest.mocked(cancelSubscription).mock.calls).toEqual([['subscription 2']]);
  expect(result.current.status).toBe('success');
});

test('a history that cannot be loaded ends the loading', async () => {
  jest.mocked(subscribeTransactionHistory).mockRejectedValue(new Error('no'));
  const { result } = await follow('a');
  expect(result.current).toEqual({ internalId: 'a', isLoading: false });
});
