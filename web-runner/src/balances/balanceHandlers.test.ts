/*
 * Tests the free balance requests with the chain watch mocked, so that each test decides when and
 * what the chain answers. The networks are real, while connections are a state that the tests
 * replace to play a broken and a reopened link. Covered are an unreadable balance, a text that is
 * no address, and a subscription that lives through a reconnection.
 */
import { createNetworks, type Networks } from '../chains/networks';
import type { Connections, Links } from '../connections/connections';
import type { ChainLink } from '../connections/openChainLink';
import type { StoredAccount } from '../keyring/account';
import type { Keyring } from '../keyring/keyring';
import { constant, createState } from '../state/observable';
import type { Records } from '../storage/records';
import { createBalanceHandlers } from './balanceHandlers';
import type { BalanceArea } from './balances';
import { watchHoldings } from './watchHoldings';

// Jest lifts this above the imports, so the handlers already get the mocked function.
jest.mock('./watchHoldings', () => ({ watchHoldings: jest.fn() }));

const networks: Networks = createNetworks({ get: () => null } as Partial<Records> as Records);
/**
 * Each call makes a new link object. The handler compares links by identity, so a second call
 * counts as a new connection.
 */
const connected = (): Links => new Map([['ethereum', {} as ChainLink]]);
const links = createState(connected());
const handlers = createBalanceHandlers({
  networks: () => networks,
  connections: () => ({ links, use: async () => links.get().get('ethereum') }) as Partial<Connections> as Connections,
  balances: () => ({}) as BalanceArea,
  keyring: { accounts: constant<readonly StoredAccount[]>([]) } as Partial<Keyring> as Keyring,
  earning: () => ({ refresh: () => undefined }),
});
const request = { address: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266', networkKey: 'ethereum' };

test('a balance that the chain cannot report is an error, not zero', async () => {
  const answer = (free: bigint | null) =>
    jest.mocked(watchHoldings).mockImplementationOnce((_link, _chain, [holding], tell) => {
      // The timer lets the mock return its watch before the news arrives, as a real chain would.
      setTimeout(() => tell(new Map([[holding!, free === null ? null : { free, locked: 0n }]])));
      return { refresh: async () => undefined, stop: () => undefined };
    });
  answer(0n);
  expect(await handlers['pri(freeBalance.get)'](request)).toEqual({ value: '0', symbol: 'ETH', decimals: 18 });
  answer(null);
  await expect(handlers['pri(freeBalance.get)'](request)).rejects.toThrow('cannot be read');
});

test('a text that is not an address never reaches the chain, whose connection would end over it', async () => {
  // Calls made by the test before would otherwise count in the last expectation.
  jest.mocked(watchHoldings).mockClear();
  // The handler throws at once for such a text instead of returning a promise; the async wrapper
  // turns that into a rejection.
  const ask = async (address: string) =>
    handlers['pri(freeBalance.get)']({ address, networkKey: 'halvernDevelopment' });
  for (const text of ['nobody', 'tb1qquv9lg5g2r4jkr0ahun0ddfg5xntxjelvmc7t8']) {
    await expect(ask(text)).rejects.toThrow('not a valid address');
  }
  expect(watchHoldings).not.toHaveBeenCalled();
});

test('a balance that a form follows outlives the connection it began with', async () => {
  const tells: ((free: bigint) => void)[] = [];
  const stopped: number[] = [];
  jest.mocked(watchHoldings).mockImplementation((_link, _chain, [holding], tell) => {
    // The length returned by push, less one, is the number of this watch, which "stopped" records
    // later.
    const place = tells.push((free) => tell(new Map([[holding!, { free, locked: 0n }]]))) - 1;
    return { refresh: async () => undefined, stop: () => void stopped.push(place) };
  });
  const pushed: string[] = [];
  let cancel = () => {};
  const answer = handlers['pri(freeBalance.subscribe)'](request, {
    id: '.1',
    onCancel: (cleanUp) => (cancel = cleanUp),
    push: ({ value }) => void pushed.push(value),
  });
  // One turn of the microtask queue lets the handler get past its awaited connection and begin
  // watch 0.
  await Promise.resolve();
  tells[0]?.(1n);
  expect(await answer).toMatchObject({ id: '.1', value: '1' });

  links.set(new Map());
  links.set(connected());
  tells[1]?.(2n);
  tells[0]?.(1n); // was on its way when the connection broke
  cancel();
  tells[1]?.(3n);
  links.set(connected());
  // Watch 0 ends with its link and watch 1 begins with the next. The late 1 is dropped as it comes
  // from the old link, the 3 because the request was cancelled, and the last connection starts no
  // third watch.
  expect([pushed, stopped, tells.length]).toEqual([['1', '2'], [0, 1], 2]);
});
