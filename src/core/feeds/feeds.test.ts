/*
 * Checks the feeds from the posted request to the changed store, with a fake page in place of the
 * engine and a mocked fetch. Further tests cover the pace of balance updates, the account tree and
 * the registry's rules on starting, waiting and removing. The first three share the app's one
 * store, while the tests that need a registry make their own.
 */
import { EventEmitter } from 'eventemitter3';
import { listenMessage, setupWebview } from '@/core/messages/client';
import { feeds } from '@/core/messages/contract';
import type { WebRunnerRequest } from '@/core/messages/records/transport';
import { store } from '@/core/store/store';
import { updateAccountData } from './accounts';
import { allFeeds } from './allFeeds';
import { DataRegistry } from './DataContext';
import { updateBalance } from './wallet';

/**
 * Works only under fake timers, so a test has to switch them on before it calls this.
 */
const wait = (ms: number) => jest.advanceTimersByTime(ms);

test('the engine gets the subscriptions in the agreed order, and answers fill the store', async () => {
  const posted: WebRunnerRequest[] = [];
  const page = {
    // The request is the JSON inside the injected script: from the first brace up to, but without,
    // the script's last character.
    injectJavaScript: (script: string) => void posted.push(JSON.parse(script.slice(script.indexOf('{'), -1))),
  };
  const emitter = new EventEmitter();
  setupWebview({ current: page }, emitter);
  // The page must be ready before the feeds are added, as the posted messages are read right
  // afterwards without waiting.
  emitter.emit('update-status', 'crypto_ready');
  // The body is valid JSON on purpose: the status alone has to make the fetch fail.
  const service = jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue(Response.json({ message: 'Down' }, { status: 503 }));

  const registry = new DataRegistry();
  allFeeds.forEach(registry.addHandler);
  // Adding everything twice shows that taken names are ignored; otherwise the messages would be
  // posted twice and the service called twice.
  allFeeds.forEach(registry.addHandler);

  const types = () => posted.map(({ message }) => message);
  // Relies on the order of the keys in the contract, which is the agreed order.
  const opened = (start: string) => Object.entries(feeds).flatMap(([type, when]) => (when === start ? [type] : []));
  expect(types()).toEqual(opened('at once'));
  // These are 41 subscriptions and one fetch, the missions.
  expect(allFeeds).toHaveLength(42);
  expect(service).toHaveBeenCalledTimes(1);

  const answer = (type: string, reply: object) =>
    listenMessage({ id: posted.find(({ message }) => message === type)?.id ?? '', ...reply });
  const request = { id: '1', url: 'https://site.example', request: {} };
  answer('pri(authorize.requestsV2)', { response: [request] });
  answer('pri(keyring.subscribe)', { response: { isReady: true, isLocked: false, hasMasterPassword: true } });
  // Replies need a turn of the microtask queue before they count. The push further down is checked
  // without such a pause.
  await Promise.resolve();
  expect(store.getState().accountState).toMatchObject({ isReady: true, isLocked: false });
  // The first reply did contain a request, but this feed ignores replies, so the slice is still
  // empty.
  expect(store.getState().requestState.authorizeRequest).toEqual({});
  answer('pri(authorize.requestsV2)', { subscription: [request] });
  expect(store.getState().requestState.authorizeRequest).toEqual({ 1: request });

  // An error page is no list of missions, even if it is JSON.
  await expect(registry.awaitStores(['missionPool'])).rejects.toThrow('503');
  expect(store.getState().missionPool.missions).toEqual([]);

  // Not awaited, because nobody answers these subscriptions here. The slices are named in the
  // order in which the contract lists their messages, or the comparison below would fail.
  void registry.awaitStores(['transactionHistory', 'walletConnect', 'earning']);
  expect(types().slice(opened('at once').length)).toEqual(opened('later'));
});

test('a burst of balances changes the store twice, a stream every three seconds', () => {
  jest.useFakeTimers();
  const seen: string[] = [];
  // Notes all keys of the map at each change. As 'burst 0' doesn't turn up again beside 'burst 9',
  // an update replaces the whole map.
  const stop = store.subscribe(() => seen.push(...Object.keys(store.getState().balance.balanceMap)));
  const push = (name: string) => updateBalance({ details: { [name]: {} } });

  for (let index = 0; index < 10; index++, wait(100)) push(`burst ${index}`);
  expect(seen).toEqual(['burst 0']);
  // The last push came at 900 ms and the loop ended at 1000 ms, so 100 ms of quiet are over; 799
  // more make 899, one short of the 900 needed.
  wait(799);
  expect(seen).toEqual(['burst 0']);
  wait(1);
  expect(seen).toEqual(['burst 0', 'burst 9']);

  seen.length = 0;
  // Pushes 500 ms apart never leave 900 ms of quiet, so without an upper limit on the delay the
  // store would not change until the stream ended.
  for (let ms = 0; ms <= 6000; ms += 500, wait(500)) push(`at ${ms}`);
  expect(seen).toEqual(['at 0', 'at 3000', 'at 6000']);
  stop();
  jest.useRealTimers();
});

test('accounts are shown under their parents, named ones first', () => {
  const accounts = [
    { address: 'C', parentAddress: 'X', name: 'carl' },
    { address: 'B', parentAddress: 'A', name: 'ben' },
    { address: 'old', whenCreated: 1 },
    { address: 'ageless' },
    { address: 'derived', suri: '//0', whenCreated: 0 },
    { address: 'ALL' },
    { address: 'A', name: 'Ann', type: 'sr25519' as const },
  ];
  // No account has this address, so the first of the list, C, becomes the current one.
  updateAccountData({ accounts, currentAddress: 'gone' });
  const { currentAccount, hierarchy, master } = store.getState().accountState;
  expect(currentAccount?.address).toBe('C');
  // Ann goes before carl whatever the case. C is at the top since its parent X is absent.
  // 'derived' is last because its path sorts after an empty one, before age is looked at.
  expect(hierarchy.map(({ address }) => address)).toEqual(['ALL', 'A', 'C', 'old', 'ageless', 'derived']);
  expect(hierarchy[1]?.children).toEqual([accounts[1]]);
  expect(master?.address).toBe('A');

  updateAccountData({ accounts: [], currentAddress: '' });
  expect(store.getState().accountState).toMatchObject({ currentAccount: null, isNoAccount: true, master: undefined });
});

describe('registry', () => {
  const makeFeed = (name: string, extra = {}) => {
    const start = jest.fn();
    return { name, relatedStores: ['price' as const], promise: Promise.resolve(1), start, ...extra };
  };

  test('a subscription starts once, a fetch again at a renewed wait', async () => {
    const registry = new DataRegistry();
    const subscription = makeFeed('subscription', { unsub: jest.fn() });
    const fetched = makeFeed('fetch');
    [subscription, fetched].forEach(registry.addHandler);
    const counts = () => [subscription.start.mock.calls.length, fetched.start.mock.calls.length];

    const first = registry.awaitStores(['price']);
    expect(registry.awaitStores(['price'])).toBe(first);
    await expect(first).resolves.toBe(true);
    expect(counts()).toEqual([1, 1]);
    // A renewed wait is a new promise. It repeats the fetch, which has no unsub, but leaves the
    // running subscription alone.
    expect(registry.awaitStores(['price'], true)).not.toBe(first);
    expect(counts()).toEqual([1, 2]);
  });

  test('the remover of an ignored feed removes the one that has its name', () => {
    const registry = new DataRegistry();
    const unsub = jest.fn();
    registry.addHandler(makeFeed('feed', { unsub }));
    const second = makeFeed('feed', { isStartImmediately: true });
    const remove = registry.addHandler(second);
    expect(second.start).not.toHaveBeenCalled();
    remove();
    // The second call finds no feed of that name and returns early, so unsub runs once.
    remove();
    expect(unsub).toHaveBeenCalledTimes(1);
    expect([registry.handlerMap, registry.storeDependencies]).toEqual([{}, { price: [] }]);
  });
});
