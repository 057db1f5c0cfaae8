import { askEngine, engineFrame, openHome, openLocked, password, unlock } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, isStored, type Page, test } from './journey.ts';

const passwordField = (page: Page) => page.locator('input[type=password]');
const biometricButton = (page: Page) => page.getByText('Unlock with your biometric');
const unlockButton = (page: Page) => page.getByText('Unlock', { exact: true });

/** The app locks at the return from a visit elsewhere. The engine reports its own lock a moment late. */
const leaveUntilLocked = (page: Page) =>
  expect(async () => {
    for (const state of ['background', 'active'] as const)
      await page.evaluate((next) => window.device?.setAppState(next), state);
    await expect(unlockButton(page)).toBeVisible({ timeout: 1000 });
  }).toPass();

test('after a restart only the master password opens the wallet', async ({ page }) => {
  await openLocked(page);
  await passwordField(page).fill('wrong12');
  // A press while the lock screen comes up is lost. Once it has refused the password, the button is off.
  await expect(async () => {
    if (await unlockButton(page).isEnabled()) await unlockButton(page).click({ timeout: 2000 });
    await expect(page.getByText('Invalid master password')).toBeVisible({ timeout: 5000 });
  }).toPass();
  await expect(passwordField(page)).toHaveValue('wrong12');
  await expect(biometricButton(page)).toBeHidden();

  await page.keyboard.press('Escape');
  await expect(unlockButton(page)).toBeVisible();
  await unlock(page);
  await page.getByText('Invite').click({ trial: true });
});

test('nothing under the lock takes the focus', async ({ page }) => {
  await openHome(page);
  await page.getByText(/^Ada/).first().click();
  await page.getByText('Select account').waitFor();
  await askEngine(page, 'pri(keyring.lock)', {});
  await leaveUntilLocked(page);
  const reached: string[] = [];
  // More often than the lock has controls.
  for (let step = 0; step < 12; step += 1) {
    await page.keyboard.press('Tab');
    const focused = page.locator(':focus:not(body, iframe)');
    reached.push((await focused.count()) ? await focused.innerText() : '');
  }
  expect(reached).toContain('Request reset password');
  expect(reached.join()).not.toMatch(/Ada|Import|Account/);
});

test('a finger opens the wallet, and where it does not, the typed password does so from then on', async ({ page }) => {
  await page.addInitScript(() => {
    globalThis.deviceAtStart = { biometry: 'cancels', keychain: '{"ql-user":"yesterday"}' };
  });
  await openLocked(page);
  await expect(passwordField(page)).toBeFocused();

  await page.evaluate(() => window.device?.setBiometry('accepts'));
  await biometricButton(page).click();
  await expect(page.getByText('Invalid master password')).toBeVisible();

  const lock = async () => {
    await askEngine(page, 'pri(keyring.lock)', {});
    await page.evaluate(() => window.device?.setBiometry('cancels'));
    await leaveUntilLocked(page);
    await page.evaluate(() => window.device?.setBiometry('accepts'));
  };
  const openByFinger = async () => {
    await lock();
    await biometricButton(page).click();
    await expect(biometricButton(page)).toBeHidden();
    await page.getByText('Invite').click({ trial: true });
  };
  await unlock(page);
  await page.getByText('Invite').click({ trial: true });
  await openByFinger();

  // As phones do when another finger is enrolled.
  await page.evaluate(() => window.device?.keychain.import('{}'));
  await lock();
  await expect(biometricButton(page)).toBeHidden();
  await unlock(page);
  await page.getByText('Invite').click({ trial: true });
  await openByFinger();
});

test('with auto-lock "always" an import asks for the password and then goes on by itself', async ({ page }) => {
  await openHome(page);
  await page.evaluate(() => window.device?.openRoute('Security'));
  await page.getByRole('button', { name: 'Require unlock' }).click();
  await page.getByRole('button', { name: 'Always' }).click();
  await isStored(page, /timeAutoLock\W+0\b/);
  await page.reload();
  await unlock(page);
  await page.evaluate(() => window.device?.openRoute('ImportEvmSeedPhrase'));
  const phrase = page.getByRole('textbox', { name: 'Seed phrase' });
  await phrase.fill('legal winner thank year wave sausage worth useful legal winner thank yellow');
  await page.getByRole('button', { name: 'Import account' }).click();

  const sheet = page.getByText('Enter password');
  await expect(sheet).toBeVisible();
  // A press at the very moment at which the sheet comes up is lost.
  await expect(async () => {
    await page.mouse.click(200, 100);
    await expect(sheet).toBeHidden({ timeout: 2000 });
  }).toPass();
  await expect(phrase).toHaveValue(/^legal winner/);

  await page.getByRole('button', { name: 'Import account' }).click();
  await passwordField(page).fill(password);
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(page.getByText(/^Account 3/)).toBeVisible();

  await leaveUntilLocked(page);
});

test('screens that an outdated web view took away come back behind the lock', async ({ page }) => {
  await openLocked(page);
  const reportWebView = (version: number) =>
    engineFrame(page).evaluate(
      (report) =>
        (window as unknown as { ReactNativeWebView: Window }).ReactNativeWebView.postMessage(JSON.stringify(report)),
      { id: '-1', response: { userAgent: `Chrome/${version}.0` } },
    );
  await reportWebView(73);
  await expect(page.getByText('Outdated Webview')).toBeVisible();

  const isLockFirst = page.evaluate(
    () =>
      new Promise((resolve) => {
        new MutationObserver((_, observer) => {
          const first = document.querySelector('input[type=password], [role=tablist]');
          if (!first) return;
          observer.disconnect();
          resolve(first.matches('input'));
        }).observe(document, { childList: true, subtree: true });
      }),
  );
  await reportWebView(74);
  expect(await isLockFirst).toBe(true);
  await unlock(page);
  await page.getByText('Invite').click({ trial: true });
});

test('moving about quickly does not keep the lock away', async ({ page }) => {
  await openHome(page);
  await askEngine(page, 'pri(keyring.lock)', {});
  const isLocked = await page.evaluate(async () => {
    for (const state of ['background', 'active'] as const) window.device?.setAppState(state);
    for (let visit = 0; visit < 10 && !document.querySelector('input[type=password]'); visit += 1) {
      const params = { screen: 'Tokens', params: { screen: 'TokenGroupsDetail', params: { slug: String(visit) } } };
      window.device?.openRoute('Home', { screen: 'Main', params });
      await new Promise((resolve) => setTimeout(resolve, 200));
    }
    return document.querySelector('input[type=password]') !== null;
  });
  expect(isLocked).toBe(true);
});
