/*
 * Checks which networks processChainMap lists and in what order, and how networkSwitch holds and
 * releases switches. The request to the engine is mocked, so the last test decides when each
 * answer comes and what it is. The pending map belongs to the module and not to a test, and the
 * last test ends with it empty.
 */
import type { ChainInfoWithStateAndStatus } from '@/core/chains/useChainInfoWithStateAndStatus';
import { updateChainActiveState } from '@/core/messages/requests';
import { networkSwitch } from './networkSwitch';
import { processChainMap } from './processChainMap';

jest.mock('@/core/messages/requests', () => ({ updateChainActiveState: jest.fn() }));

const chains = (active: Record<string, boolean>, providers: Record<string, string> = { A: 'wss://a.example' }) =>
  Object.fromEntries(
    Object.entries(active).map(([slug, isActive]) => [
      slug,
      { slug, active: isActive, providers } as ChainInfoWithStateAndStatus,
    ]),
  );
/**
 * Polkadot is switched on but belongs to no mode, so its absence from the results shows that the
 * filter works.
 */
const all = chains({
  bitcoin: false,
  polkadot: true,
  ethereum: true,
  sepolia_ethereum: true,
  btc_test: false,
  halvernDevelopment: true,
});

// In the third row the wishes turn btc_test on and ethereum off. btc_test and halvernDevelopment
// then tie and keep their order from the map, and ethereum goes last.
test.each([
  ['mainnet', 'mainnet', {}, ['ethereum', 'halvernDevelopment', 'bitcoin']],
  ['testnet', '', {}, ['sepolia_ethereum', 'halvernDevelopment', 'btc_test']],
  ['mainnet', 'testnet', { ethereum: false, btc_test: true }, ['btc_test', 'halvernDevelopment', 'ethereum']],
])('networks of the modes %s and %s, while %j is asked for', (eth, btc, pending, slugs) => {
  expect(processChainMap(all, eth, btc, pending).map(({ slug }) => slug)).toEqual(slugs);
});

test('a network that cannot be reached is not listed', () => {
  expect(processChainMap(chains({ ethereum: true }, {}), 'mainnet', 'mainnet', {})).toEqual([]);
});

test('each switch waits for itself: a refusal frees its own, a consent waits for the store', async () => {
  const answers: ((answer: boolean | Promise<boolean>) => void)[] = [];
  // The resolvers are stored in the order of the calls, so answers[0] belongs to ethereum.
  jest.mocked(updateChainActiveState).mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const flips = [
    { slug: 'ethereum', active: true },
    { slug: 'bitcoin', active: false },
    { slug: 'polkadot', active: true },
  ].map(networkSwitch.flip);
  // flip sends its request before its first await, so all three calls are recorded although none
  // is answered yet.
  expect(jest.mocked(updateChainActiveState).mock.calls).toEqual([
    ['ethereum', false],
    ['bitcoin', true],
    ['polkadot', false],
  ]);

  answers[0]?.(false);
  answers[1]?.(true);
  // Resolving with a rejected promise makes the request itself reject, which flip treats as a
  // refusal.
  answers[2]?.(Promise.reject(new Error('The engine is gone')));
  await Promise.all(flips);
  expect(networkSwitch.getPending()).toEqual({ bitcoin: true });

  // Here bitcoin is still off while on is wanted, so it goes on waiting.
  networkSwitch.settle(all);
  expect(networkSwitch.getPending()).toEqual({ bitcoin: true });
  networkSwitch.settle(chains({ bitcoin: true }));
  expect(networkSwitch.getPending()).toEqual({});
});
