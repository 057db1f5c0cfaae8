/*
 * Checks the list of networks that `processChainMap` builds and the switches that turn networks on
 * and off. The two meet in the pending requests: a switch holds the state asked for under the
 * chain's slug, and the list goes by it in place of the stored one. `networkSwitch` is one object
 * for all tests, so none may leave a request pending for the next.
 */
import { WebviewNotReadyError } from '@/core/messages/errors';
import { updateChainActiveState } from '@/core/messages/requests';
import { STORE_DELAY } from '@/core/switches/createSwitches';
import { networkSwitch } from './networkSwitch';
import { processChainMap } from './processChainMap';
import type { ChainInfoWithStateAndStatus } from './useChainInfoWithStateAndStatus';

jest.mock('@/core/messages/requests', () => ({ updateChainActiveState: jest.fn() }));

const chains = (active: Record<string, boolean>, providers: Record<string, string> = { A: 'wss://a.example' }) =>
  Object.fromEntries(
    Object.entries(active).map(([slug, isActive]) => [
      slug,
      { slug, active: isActive, providers } as ChainInfoWithStateAndStatus,
    ]),
  );
const all = chains({
  bitcoin: false,
  polkadot: true,
  ethereum: true,
  sepolia_ethereum: true,
  btc_test: false,
  halvernDevelopment: true,
});

// Networks that are on come first, and a pending state counts before the stored one: in the last
// row ethereum, asked to go off, moves behind btc_test, asked to come on.
test.each([
  ['mainnet', 'mainnet', {}, ['ethereum', 'halvernDevelopment', 'bitcoin']],
  ['testnet', '', {}, ['sepolia_ethereum', 'halvernDevelopment', 'btc_test']],
  [
    'mainnet',
    'testnet',
    { ethereum: { isOn: false }, btc_test: { isOn: true } },
    ['btc_test', 'halvernDevelopment', 'ethereum'],
  ],
])('networks of the modes %s and %s, while %j is asked for', (eth, btc, pending, slugs) => {
  expect(processChainMap(all, eth, btc, pending).map(({ slug }) => slug)).toEqual(slugs);
});

test('a network that cannot be reached is not listed', () => {
  expect(processChainMap(chains({ ethereum: true }, {}), 'mainnet', 'mainnet', {})).toEqual([]);
});

describe('switches', () => {
  // The resolvers of the requests, in the order these were made. Resolving with a rejected promise
  // lets a request fail.
  const answers: ((answer: boolean | Promise<boolean>) => void)[] = [];
  beforeEach(() => {
    jest.useFakeTimers();
    answers.length = 0;
    jest.mocked(updateChainActiveState).mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  });
  afterEach(() => {
    networkSwitch.settle(() => undefined);
    jest.useRealTimers();
  });

  test('each waits for itself: a refusal frees its own, a consent waits for the store', async () => {
    // `flip` takes the present state and asks for the opposite. The second flip of bitcoin makes
    // no request, as its first is still pending: four flips, three calls.
    void networkSwitch.flip('ethereum', true);
    void networkSwitch.flip('bitcoin', false);
    void networkSwitch.flip('bitcoin', false);
    void networkSwitch.flip('polkadot', true);
    expect(jest.mocked(updateChainActiveState).mock.calls).toEqual([
      ['ethereum', false],
      ['bitcoin', true],
      ['polkadot', false],
    ]);

    answers[0]?.(false);
    answers[1]?.(true);
    answers[2]?.(Promise.reject(new Error('The chain is in use')));
    await jest.advanceTimersByTimeAsync(100);
    expect(networkSwitch.getPending()).toEqual({ bitcoin: { isOn: true } });

    // A store that still says off hasn't reached the state asked for, so bitcoin keeps waiting.
    networkSwitch.settle(() => false);
    expect(networkSwitch.getPending()).toEqual({ bitcoin: { isOn: true } });
    networkSwitch.settle(() => true);
    expect(networkSwitch.getPending()).toEqual({});
  });

  test('shows what was asked for while the engine restarts, and asks the new one for the same', async () => {
    void networkSwitch.flip('ethereum', true);
    // This error doesn't count as a refusal: the request is made again, and `answers[1]` belongs
    // to the repeated one.
    answers[0]?.(Promise.reject(new WebviewNotReadyError('The page is gone')));
    await jest.advanceTimersByTimeAsync(100);
    expect(networkSwitch.getPending()).toEqual({ ethereum: { isOn: false } });
    expect(jest.mocked(updateChainActiveState).mock.lastCall).toEqual(['ethereum', false]);

    answers[1]?.(false);
    await jest.advanceTimersByTimeAsync(100);
    expect(networkSwitch.getPending()).toEqual({});
  });

  test('one that the engine forgets can be used again, and an old consent does not free a new request', async () => {
    void networkSwitch.flip('ethereum', true);
    answers[0]?.(true);
    await jest.advanceTimersByTimeAsync(100);
    // The store settles the request here; the delay begun by its consent must not free the next
    // one.
    networkSwitch.settle(() => false);

    void networkSwitch.flip('ethereum', false);
    await jest.advanceTimersByTimeAsync(STORE_DELAY);
    expect(networkSwitch.getPending()).toEqual({ ethereum: { isOn: true } });

    answers[1]?.(true);
    // No call of `settle` follows this consent: the request is freed by the delay alone.
    await jest.advanceTimersByTimeAsync(STORE_DELAY);
    expect(networkSwitch.getPending()).toEqual({});
  });
});
