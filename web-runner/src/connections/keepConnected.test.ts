import { keepConnected } from './keepConnected';
import { createLoss, type ChainLink } from './link';

const RETRY_AFTER = 60_000;

/** The other side: each attempt ends as the test says. */
function createServer(outcomes: ('opens' | 'fails' | 'hangs')[]) {
  const links: (ChainLink & { isClosed: boolean })[] = [];
  const attempts: AbortSignal[] = [];
  function open(signal: AbortSignal): Promise<ChainLink> {
    const outcome = outcomes[attempts.length] ?? 'fails';
    attempts.push(signal);
    const { lost, lose } = createLoss();
    const link = { lost, isClosed: false, close: () => ((link.isClosed = true), lose()) };
    if (outcome === 'fails') return Promise.reject(new Error('refused'));
    links.push(link);
    return outcome === 'opens' ? Promise.resolve(link) : new Promise((resolve) => setTimeout(resolve, 45_000, link));
  }
  return { open, links, attempts };
}

function connect(outcomes: Parameters<typeof createServer>[0]) {
  const server = createServer(outcomes);
  const changes: string[] = [];
  const keeper = keepConnected({
    open: server.open,
    retryAfter: RETRY_AFTER,
    onChange: (status, link) => changes.push(link ? `${status} open` : status),
  });
  return { ...server, keeper, changes };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
const pass = (time: number) => jest.advanceTimersByTimeAsync(time);

test('three attempts soon, then rest until the long interval is over', async () => {
  const { changes, attempts } = connect(['fails', 'fails', 'fails', 'fails', 'opens']);
  await pass(6_000);
  expect([changes, attempts.length]).toEqual([['CONNECTING', 'DISCONNECTED'], 3]);
  await pass(RETRY_AFTER - 1_000);
  expect(attempts).toHaveLength(3);
  await pass(4_000);
  expect([changes.at(-1), attempts.length]).toEqual(['CONNECTED open', 5]);
});

test('the user need not wait for the end of a rest', async () => {
  const { changes, keeper } = connect(['fails', 'fails', 'fails', 'opens']);
  await pass(6_000);
  keeper.hurry();
  await pass(0);
  expect(changes.at(-1)).toBe('CONNECTED open');
});

test('an attempt that hangs is given up, and closed should it succeed after all', async () => {
  const { changes, links, attempts } = connect(['hangs', 'opens']);
  await pass(33_000);
  expect([changes.at(-1), attempts[0]?.aborted]).toEqual(['CONNECTED open', true]);
  await pass(12_000);
  expect(links.map(({ isClosed }) => isClosed)).toEqual([true, false]);
});

test('a lost connection is opened again at once, one that broke soon only after the rest', async () => {
  const { changes, links } = connect(['opens', 'opens', 'opens']);
  await pass(RETRY_AFTER);
  links[0]?.close();
  await pass(0);
  expect(changes.slice(1)).toEqual(['CONNECTED open', 'UNSTABLE', 'CONNECTED open']);
  links[1]?.close();
  await pass(RETRY_AFTER - 1);
  expect(changes.at(-1)).toBe('UNSTABLE');
  await pass(1);
  expect(changes.at(-1)).toBe('CONNECTED open');
});

test.each([
  ['while it is open', ['opens'] as const, 1_000],
  ['while it is being opened', ['hangs'] as const, 1_000],
  ['during a rest', ['fails', 'fails', 'fails'] as const, 10_000],
])('nothing is left when it is stopped %s', async (_, outcomes, after) => {
  const { keeper, links, attempts, changes } = connect([...outcomes]);
  await pass(after);
  const before = [attempts.length, changes.length];
  keeper.stop();
  await pass(300_000);
  expect([attempts.length, changes.length]).toEqual(before);
  expect(links.every(({ isClosed }) => isClosed)).toBe(true);
  expect(jest.getTimerCount()).toBe(0);
});
