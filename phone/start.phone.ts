/**
 * The app's real Android scripts and its real engine on a pretended phone. The journeys use the browser's twins of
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
  // The app looks after its file server before it has the page loaded anew.
  await phone.rest(500);
  expect(phone.webViews.loadCount).toBe(1);
});

test('the lock covers the screens, and leaves them and the engine where they are', async ({ phone }) => {
  await signIn(phone);
  await walkToTokens(phone);
  await phone.rest(1000);
  const screens = phone.tagsOf('RNSScreen');
  await phone.lock();
  await phone.see('Request reset password');
  expect(phone.tagsOf('RNSScreen')).toEqual(screens);
  expect(phone.webViews.loadCount).toBe(1);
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
