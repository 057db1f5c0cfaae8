/*
 * Plays whole starts of the app against localStorage to check what survives a restart. Each start
 * loads the store module anew and waits for the restore, and closing it writes out what is
 * pending, so the next start sees only what reached the device. Some tests first lay down a record
 * by hand, in the form of an earlier build or a broken one.
 */
import type { RootState } from './store';

/**
 * The root record and the browser record lie in two different stores, each with its own prefix
 * before the key of redux-persist.
 */
const DEVICE = { root: 'async-store:persist:root', browser: 'fast-store:persist:browser' };

/** One start of the app: what earlier starts left on the device is restored before this returns. */
async function startApp() {
  // Without this the second start would get the cached module, with the old state still in memory,
  // and would prove nothing about the device.
  jest.resetModules();
  const { store, persistor } = jest.requireActual<typeof import('./store')>('./store');
  await new Promise<void>((resolve) => {
    const check = () => persistor.getState().bootstrapped && resolve();
    persistor.subscribe(check);
    // The restore may be over before the subscription, in which case no further change would come
    // to resolve the promise.
    check();
  });
  return {
    dispatch: (name: string, payload?: unknown) => store.dispatch({ type: name, payload }),
    getState: (): RootState => store.getState(),
    // Writing goes on after a dispatch returns, so a test has to await this before it starts again
    // or reads the record.
    close: () => persistor.flush(),
  };
}

/** Members are texts within the record's text, as earlier builds wrote them. */
const storeRoot = (version: number, members: object) => {
  const record = Object.entries({ ...members, _persist: { version, rehydrated: true } });
  localStorage.setItem(DEVICE.root, JSON.stringify(Object.fromEntries(record.map(([k, v]) => [k, JSON.stringify(v)]))));
};

// The records outlive the module reset, so they must be removed between tests.
beforeEach(() => localStorage.clear());

test('the browser of an older root record is still there at the second start', async () => {
  const old = {
    activeTab: 'tab-1',
    tabs: [{ id: 'tab-1', url: 'https://one.example' }],
    history: [{ id: 'his-1', url: 'https://one.example', name: 'One' }],
    bookmarks: [{ id: 'bm-1', url: 'https://two.example', name: 'Two' }],
  };
  // The settings hold only the theme. The zero balance flag expected below has to come from the
  // initial state, which shows that old members are merged and do not replace a slice.
  storeRoot(2, { browser: old, appVersion: { buildNumber: 200 }, settings: { theme: 'light' } });

  const first = await startApp();
  expect(first.getState().browser).toMatchObject({ ...old, desktopMode: [] });
  expect(first.getState().appVersion.buildNumber).toBe(200);
  expect(first.getState().settings).toMatchObject({ theme: 'light', isShowZeroBalance: true });
  await first.close();

  const second = await startApp();
  expect(second.getState().browser).toMatchObject(old);
  second.dispatch('browser/closeTab', 'tab-1');
  await second.close();

  // The third start must not bring back the closed tab from the older root record.
  expect((await startApp()).getState().browser).toMatchObject({ ...old, activeTab: null, tabs: [] });
});

test('a full device does not cost the older root record', async () => {
  storeRoot(2, { browser: { tabs: [] }, accountState: { userEmail: 'ann@mail.example' } });
  // Set up only after the record is stored, because storeRoot needs the same method.
  const write = jest.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('The device is full');
  });
  expect((await startApp()).getState().accountState.userEmail).toBe('ann@mail.example');
  write.mockRestore();
});

test('a browser record that was just cut out of the root record is read', async () => {
  const tabs = [{ id: 'tab-1', url: 'https://one.example' }];
  // One text for the whole browser, wrapped once more for the store; its members are no texts of
  // their own, unlike in storeRoot. The history is absent and has to come up empty.
  localStorage.setItem(DEVICE.browser, JSON.stringify(JSON.stringify({ activeTab: 'tab-1', tabs })));
  expect((await startApp()).getState().browser).toMatchObject({ activeTab: 'tab-1', tabs, history: [] });
});

test('only the fields that the engine does not know are kept of the accounts', async () => {
  const first = await startApp();
  first.dispatch('accountState/setUserEmail', 'ann@mail.example');
  // The leading zeros show that the code comes back as text and not as a number.
  first.dispatch('accountState/setUserReferralCode', '0042');
  first.dispatch('accountState/updateCurrentAccount', { address: 'secret-address' });
  first.dispatch('settings/updateIsDeepLinkConnect', true);
  first.dispatch('balance/update', { ALL: {} });
  await first.close();
  // Searching the raw text finds the address at whatever depth it might be nested.
  expect(localStorage.getItem(DEVICE.root)).not.toContain('secret-address');

  const { accountState, settings, balance } = (await startApp()).getState();
  expect(accountState).toMatchObject({ userEmail: 'ann@mail.example', userReferralCode: '0042', currentAccount: null });
  expect(settings.isDeepLinkConnect).toBe(false);
  expect(balance).toMatchObject({ balanceMap: { ALL: {} }, storeStatus: 'ready' });
});

test('a start after one without accounts has whole slices', async () => {
  const first = await startApp();
  const { accountState } = first.getState();
  await first.close();
  // A restore that put only the kept fields in place would lose the others of the slice, which the
  // full comparison would show.
  expect((await startApp()).getState().accountState).toEqual(accountState);
});

test('a record that cannot be read costs its own slice only', async () => {
  storeRoot(3, { appVersion: { buildNumber: 7 } });
  // The outer text is valid and the inner one breaks off, so the failure comes at the second
  // parse.
  localStorage.setItem(DEVICE.browser, JSON.stringify('{"tabs":'));
  const { appVersion, browser } = (await startApp()).getState();
  expect([appVersion.buildNumber, browser.tabs]).toEqual([7, []]);
});
