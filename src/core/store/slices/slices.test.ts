/*
 * Checks the reducers as pure steps, without a store: a list of actions is run from the initial
 * state and the result is compared. The browser tests put a counter in place of the clock, which
 * makes the ids of tabs and bookmarks predictable. The tests of engine data look at what an empty
 * or partial answer may overwrite. The request test walks one state through a fixed series of
 * actions, where each step builds on those before it.
 */
import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import type { YieldPoolInfo } from '@/core/messages/records/earning';
import accountState, * as account from './accountState';
import balance, * as balances from './balance';
import browser, * as browsing from './browser';
import earning, { updatePoolTargets, updateYieldPoolInfo } from './earning';
import price, { updatePrice } from './price';
import requestState, * as requests from './requestState';
import settings, { updateToggleBalance, updateUiSettings } from './settings';

/**
 * Starting from undefined makes the reducer take its own initial state at the first action.
 * Without actions the reduction gives undefined, so an action that no slice knows fetches the
 * initial state, as in run(price).
 */
const run = <State>(reducer: Reducer<State>, ...actions: UnknownAction[]): State =>
  actions.reduce<State | undefined>(reducer, undefined) ?? reducer(undefined, { type: 'none' });

describe('browser', () => {
  let now = 0;
  beforeEach(() => {
    now = 0;
    // Each reading of the clock gives the next number from 1, so the tabs opened first in a test
    // are tab-1, tab-2 and tab-3.
    jest.spyOn(Date, 'now').mockImplementation(() => ++now);
  });

  // These actions are built once, before the clock is replaced. The expected ids therefore hold
  // only if an id is made while the reducer runs, not when the action is created.
  const openThree = ['a', 'b', 'c'].map((name) => browsing.createNewTab(`https://${name}.example`));

  // Closing the active tab moves on to a neighbour: from tab-3 at the end to tab-2, from tab-1 at
  // the start to tab-2. Closing another tab, or one that does not exist, leaves the active one
  // alone. A row without "active" starts at tab-3.
  test.each([
    { title: 'the active last tab', actions: ['tab-3'], activeTab: 'tab-2', left: ['tab-1', 'tab-2'] },
    {
      title: 'the active first tab',
      active: 'tab-1',
      actions: ['tab-1'],
      activeTab: 'tab-2',
      left: ['tab-2', 'tab-3'],
    },
    { title: 'an inactive tab', actions: ['tab-1'], activeTab: 'tab-3', left: ['tab-2', 'tab-3'] },
    { title: 'an unknown tab', actions: ['tab-9'], activeTab: 'tab-3', left: ['tab-1', 'tab-2', 'tab-3'] },
    { title: 'all tabs', actions: ['tab-1', 'tab-2', 'tab-3'], activeTab: null, left: [] },
  ])('closing $title', ({ active = 'tab-3', actions, activeTab, left }) => {
    const state = run(browser, ...openThree, browsing.updateActiveTab(active), ...actions.map(browsing.closeTab));
    expect({ activeTab: state.activeTab, left: state.tabs.map(({ id }) => id) }).toEqual({ activeTab, left });
  });

  test("a navigation drops the old page's screenshot", () => {
    const shot = browsing.updateTabScreenshot({ id: 'tab-1', screenshot: 'picture' });
    const moved = { id: 'tab-1', url: 'https://d.example' };
    const before = run(browser, ...openThree, shot);
    expect(before.tabs[0]).toMatchObject({ screenshot: 'picture' });
    // The whole tab is compared, so a leftover screenshot would fail here, where toMatchObject
    // would let it pass.
    expect(browser(before, browsing.updateTab(moved)).tabs[0]).toEqual(moved);
  });

  test('history holds the last 50 visits, and a reload is no visit', () => {
    const visit = (url: string) => browsing.addToHistory({ url, name: url });
    const urls = (...visited: string[]) => run(browser, ...visited.map(visit)).history.map(({ url }) => url);
    // The newest visit comes first. The second "a" follows directly on the first and is dropped as
    // a reload; the last one comes after "b" and counts.
    expect(urls('a', 'a', 'b', 'a')).toEqual(['a', 'b', 'a']);
    // Visits "0" to "50" are 51, one too many: "50" stands first, "1" last at index 49, and "0"
    // has fallen out.
    const many = urls(...Array.from({ length: 51 }, (_, index) => String(index)));
    expect([many.length, many[0], many[49]]).toEqual([50, '50', '1']);
  });

  test('endless addresses and names of an earlier build are cut', () => {
    const endless = 'x'.repeat(1_000_000);
    // The port has to survive the cut, while the endless query has to go.
    const site = { id: '1', url: `https://evil.example:8080/?${endless}`, name: endless };
    const shop = { id: '2', url: 'https://shop.example/?item=1', name: 'Shop' };
    const restored = browsing.restoreBrowser({
      tabs: [{ id: '1', url: site.url }],
      history: [site, shop],
      bookmarks: [site],
    });
    // The second entry shows that an ordinary address keeps its query and its name.
    expect(restored.history).toMatchObject([{ url: 'https://evil.example:8080' }, shop]);
    // Measuring the whole text covers the tab and the bookmark too, which are not compared one by
    // one.
    expect(JSON.stringify(restored).length).toBeLessThan(2000);
  });

  test('one bookmark for each address', () => {
    const mark = (url: string, name: string) => browsing.addBookmark({ url, name });
    // The second mark for "a" changes nothing, not even the name, so the first record stays with
    // its id bm-1. Removing needs only the address.
    const state = run(
      browser,
      mark('a', 'A'),
      mark('b', 'B'),
      mark('a', 'again'),
      browsing.removeBookmark({ url: 'b' }),
    );
    expect(state.bookmarks).toEqual([{ id: 'bm-1', url: 'a', name: 'A' }]);
  });
});

describe('what the engine sends', () => {
  // The entry "ALL" stands for all accounts together, so a list that holds nothing else still
  // counts as having no account.
  const all = { address: 'ALL' };
  const alice = { address: 'alice' };

  test('accounts', () => {
    const accounts = (list: (typeof alice)[]) => account.updateAccountsContext({ accounts: list, hierarchy: list });
    expect(run(accountState, accounts([all])).isNoAccount).toBe(true);
    expect(run(accountState, accounts([all, alice])).isNoAccount).toBe(false);
    expect(run(accountState, account.updateCurrentAccount(all)).isAllAccount).toBe(true);
    // Going from "ALL" to null must also reset the flag, not just the account.
    expect(run(accountState, account.updateCurrentAccount(all), account.updateCurrentAccount(null))).toMatchObject({
      currentAccount: null,
      isAllAccount: false,
    });
  });

  test('an answer without balances or prices leaves the old ones', () => {
    const details = { alice: {} };
    // Neither the empty object nor undefined may wipe the balances or take back the ready status.
    expect(run(balance, balances.update(details), balances.update({}), balances.update(undefined))).toEqual({
      balanceMap: details,
      storeStatus: 'ready',
    });
    const euros = { ...run(price), currency: 'EUR' as const, priceMap: { dot: 5 }, ready: true };
    // The second answer is refused as a whole. Were its currency taken over, the amounts in euros
    // would be shown as dollars.
    expect(run(price, updatePrice(euros), updatePrice({ ...euros, currency: 'USD', priceMap: {} }))).toEqual(euros);
  });

  test('settings that the engine does not hold stay', () => {
    const sent = { language: 'vi', isShowBalance: true, accountAllLogo: '', browserConfirmationType: 'popup' } as const;
    // The payload lacks isShowZeroBalance and theme, so both must keep their initial values.
    expect(run(settings, updateUiSettings(sent))).toMatchObject({ ...sent, isShowZeroBalance: true, theme: 'dark' });
    // The status stays at init, because a toggle by the user is no answer of the engine.
    expect(run(settings, updateToggleBalance())).toMatchObject({ isShowBalance: true, storeStatus: 'init' });
  });

  test('a new list of pools replaces the old one, targets gather', () => {
    const targets = ['a', 'b'].map((slug) => updatePoolTargets({ slug, targets: [] }));
    // Targets sent for "a" and then for "b" are both kept, whereas the empty list of pools gives
    // an empty map.
    expect(run(earning, ...targets, updateYieldPoolInfo([]))).toMatchObject({
      poolInfoMap: {},
      poolTargetsMap: { a: [], b: [] },
      storeStatus: 'ready',
    });
  });

  test('a pool without news stays the same object, for those who draw it', () => {
    // The cast allows a pool with just the two fields that this test needs.
    const pool = (slug: string, tvl: string) => ({ slug, statistic: { tvl } }) as unknown as YieldPoolInfo;
    const before = run(earning, updateYieldPoolInfo([pool('a', '1'), pool('b', '1')]));
    const after = earning(before, updateYieldPoolInfo([pool('a', '1'), pool('b', '2')]));
    // Pool "a" arrives as a new object with equal content, yet the old reference must remain: toBe
    // compares identity, toEqual would not notice. Components that compare by reference then skip
    // a redraw.
    expect(after.poolInfoMap['a']).toBe(before.poolInfoMap['a']);
    expect(after.poolInfoMap['b']).toEqual(pool('b', '2'));
  });
});

test('waiting requests are counted, and the slice is ready once every group has reported', () => {
  const site = (id: string) => ({ [id]: { id, url: '', request: {} } });
  const evm = { 9: { id: '9', url: '', isInternal: true, payload: {} } };
  // Each pair is an action and the part of the state expected after it. The order matters: 2
  // requests remain through the empty reports and the internal transaction, the EVM signature
  // makes 3, and the last steps take them away again. The status turns ready at the first
  // confirmation report, as the other three groups have spoken by then, and stays so at a count of
  // 0.
  const steps: [UnknownAction, object][] = [
    [requests.updateAuthorizeRequests({ ...site('1'), ...site('2') }), { numberOfConfirmations: 2 }],
    [requests.updateMetadataRequests({}), { hasConfirmations: true, hasInternalConfirmations: false }],
    [requests.updateSigningRequests({}), { storeStatus: 'init' }],
    [
      { type: 'requestState/updateTransactionRequests', payload: evm },
      { numberOfConfirmations: 2, storeStatus: 'init' },
    ],
    [
      { type: 'requestState/updateConfirmationRequests', payload: { evmSignatureRequest: evm } },
      { numberOfConfirmations: 3, hasInternalConfirmations: true, storeStatus: 'ready' },
    ],
    [requests.updateConfirmationRequestsBitcoin({}), { numberOfConfirmations: 3 }],
    [requests.updateConfirmationRequests({ evmSignatureRequest: {} }), { hasInternalConfirmations: false }],
    [requests.updateAuthorizeRequests({}), { numberOfConfirmations: 0, hasConfirmations: false, storeStatus: 'ready' }],
  ];
  let state = requestState(undefined, { type: 'none' });
  // The set of groups lives in the slice's module and not in the state, so a fresh state within
  // the same module does not start the waiting again.
  for (const [action, expected] of steps) {
    state = requestState(state, action);
    expect(state).toMatchObject(expected);
  }
});
