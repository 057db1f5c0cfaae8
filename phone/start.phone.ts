/**
 * The app's real Android scripts and its real engine on a simulated phone. The journeys use the browser's twins of
 * `src/platform`; here runs what phones run in their place.
 *
 * To add a scenario, write a test that takes a `phone` and does what a person does: `see`, `press`, `type`.
 * `walkToTokens` leads into a new wallet. A native module that the app asks for and the phone lacks goes into `device/`,
 * with the answers that the library's native source gives.
 *
 *     node scripts/build-engine.mjs && npx playwright test -c phone
 */
import { expect } from '@playwright/test';
import { test } from './test.ts';
import { signIn, walkToTokens } from './walks.ts';

test('a new user comes to the tokens', async ({ phone }) => {
  await signIn(phone);
  await walkToTokens(phone);
  expect(phone.webViews.loadCount).toBe(1);
});

test('the app goes on after a change of the font’s size', async ({ phone }) => {
  await phone.see('Login');
  await phone.changeFontSize();
  await signIn(phone);
  await walkToTokens(phone);
});

test('the engine outlives a visit to another app, for which Android cuts the network', async ({ phone }) => {
  await signIn(phone);
  await walkToTokens(phone);
  phone.setAppState('background');
  phone.setNetwork(false);
  phone.setAppState('active');
  phone.setNetwork(true);
  // The app looks after its file server before it has the page reloaded.
  await phone.rest(500);
  expect(phone.webViews.loadCount).toBe(1);
});

test('requests, their sheets, the lock and toasts lie above each other, and nothing beneath them is moved', async ({
  phone,
}) => {
  await signIn(phone);
  await walkToTokens(phone);
  const site = 'https://lamps.example/';
  const connected = phone.askEngine('pub(site.authorize)', { name: 'Lamps' }, site);
  await phone.press('(5');
  await phone.press('Connect');
  await connected;
  const [account] = (await phone.askEngine('pub(accounts.list)', {}, site)) as { address: string }[];

  const [engine, ...screens] = [...phone.tagsOf('RNCWebView'), ...phone.tagsOf('RNSScreen')];
  const signed = phone.askEngine('pub(sign.raw)', { address: account?.address, data: 'Log in', type: 'bytes' }, site);
  await phone.press('View Detail');
  await phone.seeLayers('Manage tokens', 'Signature request', 'Message details');
  await phone.lock();
  await phone.seeLayers('Message details', 'Request reset password');
  expect([...phone.tagsOf('RNCWebView'), ...phone.tagsOf('RNSScreen')]).toEqual([engine, ...screens]);
  expect(phone.webViews.loadCount).toBe(1);

  await phone.type('Master-pass-1');
  await phone.press('Unlock');
  await phone.miss('Request reset password');
  await phone.press('Close');
  await phone.press('Approve');
  expect(await signed).toHaveProperty('signature');

  await phone.press('Receive');
  await phone.press('(Halvern BTC)');
  await phone.press('Copy to clipboard');
  await phone.seeLayers('Your address', 'Copied to clipboard');
});

test('the splash screen stays until the app can be seen', async ({ phone }) => {
  await phone.see('Login');
  const steps = phone.calls.filter((call) => call === 'frame' || call.startsWith('ExpoSplashScreen'));
  expect(steps[0]).toBe('ExpoSplashScreen.preventAutoHideAsync');
  expect(steps).toContain('ExpoSplashScreen.hide');
});

test.describe('after an update', () => {
  test.use({ hasOldServer: true });

  test('the engine comes from the file server that has outlived the scripts', async ({ phone }) => {
    await phone.see('Login');
  });
});
