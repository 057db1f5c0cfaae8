import '@/platform/browserDevice';
import { watchReachability } from './watchReachability';

type Step = 'leave' | 'return' | 'online' | 'offline' | 'wait';

const steps: Record<Step, () => unknown> = {
  leave: () => device?.setAppState('background'),
  return: () => device?.setAppState('active'),
  online: () => device?.setNetwork(true),
  offline: () => device?.setNetwork(false),
  wait: () => jest.advanceTimersByTimeAsync(2_000),
};

beforeEach(() => jest.useFakeTimers());

test.each<[string, Step[], boolean[]]>([
  ['a lost connection is reported at once', ['wait', 'offline', 'online'], [true, false, true]],
  ['a visit to another app is none', ['wait', 'leave', 'offline', 'return', 'online', 'wait'], [true, true]],
  ['nor is one of which the news comes late', ['wait', 'leave', 'return', 'offline', 'online', 'wait'], [true, true]],
  [
    'one that is lost meanwhile is reported after the return',
    ['wait', 'leave', 'offline', 'return', 'wait'],
    [true, false],
  ],
])('%s', async (_case, way, expected) => {
  steps.return();
  steps.online();
  const heard: boolean[] = [];
  const stop = watchReachability((isReachable) => heard.push(isReachable));
  for (const step of way) await steps[step]();
  stop();
  expect(heard).toEqual(expected);
});
