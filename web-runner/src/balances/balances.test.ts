/*
 * Tests that balances take answers only from the watch that is in force. The chain watch is mocked
 * and keeps each question with its callback, so the test can answer an old one after a new one.
 * Changing the network maps is what replaces the questions; connections, accounts and database are
 * minimal stubs.
 */
import type { ChainAsset, ChainInfo } from '@/chain-registry/types';
import type { NetworkMaps } from '../chains/networkMaps';
import type { Networks } from '../chains/networks';
import type { Connections, Links } from '../connections/connections';
import type { ChainLink } from '../connections/openChainLink';
import type { StoredAccount } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import { createState } from '../state/observable';
import type { Database } from '../storage/database';
import { createBalances } from './balances';
import type { Holding } from './holdings';
import type { Tell } from './watch';
import { watchHoldings } from './watchHoldings';

jest.mock('./watchHoldings', () => ({ watchHoldings: jest.fn() }));
// With fake timers, delayed work in the balances runs only when the test moves the clock.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const ADDRESS = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const account = { address: ADDRESS } as StoredAccount;
/**
 * Gives a pair of slug and asset, as Object.fromEntries wants it.
 */
const asset = (slug: string) => [slug, { slug, originChain: 'ethereum', assetType: 'ERC20' } as ChainAsset];
/**
 * Both tokens are registered, but only ETH is set visible, so that showing USDC later changes the
 * question.
 */
const maps: NetworkMaps = {
  chainInfoMap: { ethereum: { slug: 'ethereum', evmInfo: {} } as ChainInfo },
  chainStateMap: { ethereum: { slug: 'ethereum', active: true, currentProvider: 'A' } },
  assetRegistry: Object.fromEntries([asset('ETH'), asset('USDC')]),
  assetSettingMap: { ETH: { visible: true } },
};

test('an answer to a question that has been replaced changes nothing', async () => {
  // Watches are kept in the order in which they began: 0 is the first question, 1 the one that
  // replaced it.
  const watches: { holdings: readonly Holding[]; tell: Tell }[] = [];
  jest.mocked(watchHoldings).mockImplementation((_link, _chain, holdings, tell) => {
    watches.push({ holdings, tell });
    return { refresh: async () => undefined, stop: () => undefined };
  });
  const networks = createState(maps);
  const { balances } = createBalances(
    { maps: networks } as Partial<Networks> as Networks,
    {
      links: createState<Links>(new Map([['ethereum', {} as ChainLink]])),
      statuses: createState({}),
    } as Partial<Connections> as Connections,
    { accounts: createState([account]), bitcoinNetwork: 'mainnet' } as Partial<Keyring> as Keyring,
    { get: async () => undefined, set: async () => undefined } as Partial<Database> as Database,
  );
  // Moves no time, but lets waiting promises finish, the stubbed database read among them, before
  // a watch is answered.
  await jest.advanceTimersByTimeAsync(0);
  const answer = (watch: number, free: bigint) => {
    const { holdings, tell } = watches[watch]!;
    // Each watch answers for the holdings it was given, so the older one can speak of fewer tokens
    // than the newer.
    tell(new Map(holdings.map((holding) => [holding, { free, locked: 0n }])));
  };

  // Showing USDC replaces watch 0 by watch 1. The new watch says 2 and the old one then says 1;
  // both tokens must stay at 2.
  networks.set({ ...maps, assetSettingMap: { ETH: { visible: true }, USDC: { visible: true } } });
  answer(1, 2n);
  answer(0, 1n);
  expect(balances.get().details[ADDRESS]).toMatchObject({ ETH: { free: '2' }, USDC: { free: '2' } });

  // With the chain switched off its balances vanish, and the 3 that still arrives from watch 1
  // must not bring them back.
  networks.set({ ...maps, chainStateMap: {} });
  answer(1, 3n);
  expect(balances.get().details).toEqual({});
  // Back on, the chain has not answered yet, so the last accepted amount returns as cached. It is
  // 2, which shows that the late 3 was not kept anywhere.
  networks.set(maps);
  expect(balances.get().details[ADDRESS]).toMatchObject({ ETH: { state: 'cached', free: '2' } });
});
