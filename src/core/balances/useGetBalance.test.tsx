/*
 * Drives useGetBalance through a real store and a web-runner context, with the engine's requests
 * replaced by mocks. The store's contents are fixed; a test varies the hook's arguments, the
 * focus, the engine's readiness and what the mocks answer. It then checks the requests that went
 * out and the balances, loading state and error that came back. The wrapper shares `isReady` and
 * `eventEmitter` between the tests, so one that changes readiness has to leave it true.
 */
import { useIsFocused } from '@react-navigation/native';
import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import EventEmitter from 'eventemitter3';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { cancelSubscription, getFreeBalance, subscribeFreeBalance, updateAssetSetting } from '@/core/messages/requests';
import { WebRunnerContext } from '@/core/web-runner/WebRunnerContext';
import { useGetBalance } from './useGetBalance';

jest.mock('@react-navigation/native', () => ({ useIsFocused: jest.fn() }));
jest.mock('@/core/messages/requests', () => ({
  getFreeBalance: jest.fn(),
  subscribeFreeBalance: jest.fn(),
  cancelSubscription: jest.fn(async () => true),
  updateAssetSetting: jest.fn(async () => true),
}));

/**
 * Gives a [slug, chain] pair for Object.fromEntries. Without a symbol the chain names no token of
 * its own, so its native token has to be found among the assets, as for bitcoin here.
 */
const chain = (slug: string, name: string, symbol?: string) => [
  slug,
  { slug, name, evmInfo: null, substrateInfo: symbol ? { symbol, decimals: 10 } : null },
];
/**
 * The slug's parts become the fields: "polkadot-LOCAL-USDT" gives the chain "polkadot", the type
 * "LOCAL" and the symbol "USDT".
 */
const assets = ['polkadot-NATIVE-DOT', 'polkadot-LOCAL-USDT', 'bitcoin-NATIVE-BTC', 'kusama-NATIVE-KSM'].map((slug) => {
  const [originChain, assetType, symbol] = slug.split('-');
  return [slug, { slug, originChain, assetType, symbol }];
});
const wallet = configureStore({
  reducer: {
    chainStore: () => ({
      chainInfoMap: Object.fromEntries([
        chain('polkadot', 'Polkadot', 'DOT'),
        chain('kusama', 'Kusama', 'KSM'),
        chain('bitcoin', 'Bitcoin'),
      ]),
      chainStateMap: { polkadot: { active: true }, bitcoin: { active: true }, kusama: { active: false } },
    }),
    // USDT and KSM have no setting, which counts as hidden.
    assetRegistry: () => ({
      assetRegistry: Object.fromEntries(assets),
      assetSettingMap: { 'polkadot-NATIVE-DOT': { visible: true }, 'bitcoin-NATIVE-BTC': { visible: true } },
    }),
  },
});
/**
 * The wrapper reads this when it renders, so a new value reaches the hook with the next rerender.
 */
let isReady = true;
const eventEmitter = new EventEmitter();
const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={wallet}>
    <WebRunnerContext value={{ webState: {}, isReady, eventEmitter }}>{children}</WebRunnerContext>
  </Provider>
);
const watch = (...initialProps: Parameters<typeof useGetBalance>) =>
  renderHook((props: typeof initialProps) => useGetBalance(...props), { wrapper, initialProps });

const amount = (value: string) => ({ value, symbol: 'DOT', decimals: 10 });
const nothing = { value: '0', symbol: '', decimals: 18 };

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(useIsFocused).mockReturnValue(true);
  // The amount tells the requests apart: "7" is for a named token, "5" for the native one.
  jest.mocked(getFreeBalance).mockImplementation(async ({ token }) => amount(token ? '7' : '5'));
});

test('the native token is asked for once, on Bitcoin too', async () => {
  for (const [chainSlug, tokenSlug] of [
    ['polkadot', 'polkadot-NATIVE-DOT'],
    ['bitcoin', 'bitcoin-NATIVE-BTC'],
  ]) {
    // `beforeEach` runs once for both rounds; without this the second would also see the first
    // one's request.
    jest.mocked(getFreeBalance).mockClear();
    const { result } = await watch(chainSlug, 'me', tokenSlug);
    expect(jest.mocked(getFreeBalance).mock.calls).toEqual([[{ address: 'me', networkKey: chainSlug }]]);
    expect(result.current).toMatchObject({
      nativeTokenBalance: amount('5'),
      tokenBalance: nothing,
      nativeTokenSlug: tokenSlug,
      isLoading: false,
      error: null,
    });
  }
  expect(updateAssetSetting).not.toHaveBeenCalled();
});

const showUsdt = {
  tokenSlug: 'polkadot-LOCAL-USDT',
  assetSetting: { visible: true },
  autoEnableNativeToken: true,
};
// USDT is a known asset without a setting, so the focus alone decides here whether it is made
// visible. Both amounts are asked for either way. The last column is a list of calls, each a list
// of arguments.
test.each([
  ['in front makes a hidden token visible before it asks', true, [[showUsdt]]],
  ['behind others changes no setting', false, []],
])('a screen %s', async (_, isFocused, updates) => {
  jest.mocked(useIsFocused).mockReturnValue(isFocused);
  const { result } = await watch('polkadot', 'me', 'polkadot-LOCAL-USDT');
  expect(jest.mocked(updateAssetSetting).mock.calls).toEqual(updates);
  expect(result.current).toMatchObject({ nativeTokenBalance: amount('5'), tokenBalance: amount('7') });
});

test('a subscription follows the balance, and is cancelled even when its first answer comes late', async () => {
  const answer = Promise.withResolvers<ReturnType<typeof amount> & { id: string }>();
  jest
    .mocked(subscribeFreeBalance)
    .mockResolvedValueOnce({ ...amount('5'), id: 'first' })
    .mockReturnValueOnce(answer.promise);
  const { result, rerender, unmount } = await watch('polkadot', 'me', '', true);
  // The callback of the first subscription, kept to send amounts both while it runs and after it
  // is cancelled.
  const push = jest.mocked(subscribeFreeBalance).mock.calls[0]?.[1];
  await act(async () => push?.({ ...amount('6'), id: 'first' }));
  expect(result.current.nativeTokenBalance).toEqual(amount('6'));

  await rerender(['polkadot', 'you', '', true]);
  expect(cancelSubscription).toHaveBeenLastCalledWith('first');
  // A late amount from the cancelled subscription has to be ignored: "6" stays as the previous
  // native balance while the new address loads.
  await act(async () => push?.({ ...amount('9'), id: 'first' }));
  expect(result.current).toMatchObject({ nativeTokenBalance: amount('6'), isLoading: true });

  // The second subscription's id isn't known yet, so it can be cancelled only once its answer
  // brings the id.
  await unmount();
  await act(async () => answer.resolve({ ...amount('8'), id: 'second' }));
  expect(cancelSubscription).toHaveBeenLastCalledWith('second');
});

test('an engine that has restarted is asked again, and the old amount stays until it answers', async () => {
  const subscribe = jest.mocked(subscribeFreeBalance);
  subscribe.mockRejectedValueOnce(new Error('The chain is down')).mockResolvedValue({ ...amount('5'), id: 'first' });
  const { result, rerender } = await watch('polkadot', 'me', '', true);
  expect(result.current.error).not.toBeNull();
  const restart = async () => {
    // Assigns the shared variable and rerenders for each value, ending with true. The arguments
    // stay equal, so the query stays the same and the changed engine page alone causes the new
    // request.
    for (isReady of [false, true]) await rerender(['polkadot', 'me', '', true]);
  };

  await restart();
  expect(result.current).toMatchObject({ nativeTokenBalance: amount('5'), error: null });
  const answer = Promise.withResolvers<ReturnType<typeof amount> & { id: string }>();
  subscribe.mockReturnValueOnce(answer.promise);
  await restart();
  // The query is the same as before, so the stored answer still counts: no loading state, unlike
  // after a change of address.
  expect(result.current).toMatchObject({ nativeTokenBalance: amount('5'), isLoading: false });
  await act(async () => answer.resolve({ ...amount('6'), id: 'second' }));
  expect(result.current.nativeTokenBalance).toEqual(amount('6'));

  // A page that reloads by itself is ready before anybody has seen that it wasn't.
  subscribe.mockResolvedValue({ ...amount('7'), id: 'third' });
  await act(async () => eventEmitter.emit('reloading'));
  expect(result.current.nativeTokenBalance).toEqual(amount('7'));
});

test('the reason for a missing balance is given, and nothing is asked for in vain', async () => {
  expect((await watch('kusama', 'me')).result.current).toMatchObject({
    isLoading: false,
    error: 'Please enable KSM on Kusama',
  });
  // Without an address there is nothing to ask about, which shows as loading and not as an error.
  expect((await watch('polkadot', '')).result.current).toMatchObject({ isLoading: true, error: null });
  expect(getFreeBalance).not.toHaveBeenCalled();

  jest.mocked(getFreeBalance).mockRejectedValueOnce(new Error('The chain is down'));
  const { result } = await watch('polkadot', 'me');
  const error = 'Unable to get balance. Please re-enable the network';
  expect(result.current).toMatchObject({ nativeTokenBalance: nothing, isLoading: false, error });

  await act(async () => result.current.refreshBalance());
  expect(result.current).toMatchObject({ nativeTokenBalance: amount('5'), isLoading: false, error: null });
});

test('a form that stays open gets its balance once the chain has come back', async () => {
  jest.useFakeTimers();
  const subscribe = jest.mocked(subscribeFreeBalance).mockImplementation(async ({ token }) => {
    if (token) throw new Error('The chain is down');
    return { ...amount('5'), id: 'first' };
  });
  const { result, unmount } = await watch('polkadot', 'me', 'polkadot-LOCAL-USDT', true);
  // The native amount is shown beside the error: the failure of one token doesn't hold back the
  // other.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(result.current).toMatchObject({ nativeTokenBalance: amount('5'), isLoading: false });
  expect(result.current.error).not.toBeNull();

  subscribe.mockResolvedValue({ ...amount('7'), id: 'second' });
  await act(() => jest.advanceTimersByTimeAsync(5_000));
  expect(result.current).toMatchObject({ tokenBalance: amount('7'), isLoading: false, error: null });
  // Unmounts while the timers are still fake, so that the hook's cleanup meets the same timers it
  // started.
  await unmount();
  jest.useRealTimers();
});
