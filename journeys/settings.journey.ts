/*
 * Walks through the wallet's settings by tapping what is on screen, and asks the engine directly
 * only whether it is locked. The tests start from a wallet opened by openHome, open the menu by
 * its label and go on through rows found by their exact button names. They cover the way in and
 * out of the menu, preferences that outlast a reload, and the moment at which the password is
 * asked for.
 */
import { askEngine, openHome, password, unlock } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, type Page, test } from './journey.ts';

/**
 * Without exact, a name is matched as a substring regardless of case, so 'Lock' could also find
 * 'Require unlock'.
 */
const row = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const isLocked = async (page: Page) => (await askEngine(page, 'pri(keyring.subscribe)', {})).isLocked;

async function openMenu(page: Page, name = 'Settings') {
  await page.getByLabel(name, { exact: true }).tap();
}

test('the menu leads to the settings and back, out of the app, and behind the lock', async ({ page }) => {
  await openHome(page);
  await expect(page.getByText('Manage networks')).toBeHidden();
  await openMenu(page);
  const pages: string[] = [];
  // The listener must be there before the tap, or a quickly opened page could be missed. The
  // address is noted before the page is closed, and closing it keeps the wallet in front.
  page.context().on('page', (opened) => {
    pages.push(opened.url());
    void opened.close();
  });
  await row(page, 'Contact support').tap();
  await expect.poll(() => pages).toHaveLength(1);

  await row(page, 'General settings').tap();
  await expect(page.getByText('Wallet theme')).toBeInViewport();
  await page.getByLabel('Back').last().tap();
  await expect(row(page, 'General settings')).toBeInViewport();

  const maker = page.getByText('Orvantic', { exact: true });
  // Ten taps must not yet reveal the debugger entry; the eleventh does.
  for (let taps = 0; taps < 10; taps += 1) await maker.tap();
  await expect(page.getByText('Web view debugger')).toBeHidden();
  await maker.tap();
  await expect(page.getByText('Web view debugger')).toBeVisible();
  await page.getByLabel('Back').last().tap();

  await row(page, 'Lock').tap();
  await unlock(page);
  expect(await isLocked(page)).toBe(false);
});

test('the wallet speaks Russian and counts in pounds, also after a restart', async ({ page }) => {
  await openHome(page);
  await openMenu(page);
  await row(page, 'General settings').tap();
  await page.getByText('Currency', { exact: true }).tap();
  await row(page, 'GBP - British Pound Sterling').tap();
  await expect(page.getByText('GBP', { exact: true })).toBeVisible();

  await row(page, 'Language').tap();
  await row(page, 'Russian').tap();
  await row(page, 'Apply').tap();
  await expect(page.getByText('Валюта')).toBeVisible();

  await page.reload();
  await page.locator('input[type=password]').fill(password);
  await page.keyboard.press('Enter');
  // The label of the menu is translated too, so the default name would find nothing after the
  // reload.
  await openMenu(page, 'Настройки');
  await row(page, 'Общие настройки').tap();
  await expect(page.getByText('GBP', { exact: true })).toBeVisible();
});

test('the password is asked for after the time that the user has chosen', async ({ page }) => {
  await page.addInitScript(() => {
    globalThis.deviceAtStart = { biometry: 'accepts' };
  });
  await openHome(page);
  const chooseTime = async (name: string) => {
    await row(page, 'Require unlock').tap();
    await row(page, name).tap();
    await expect(row(page, name)).toBeHidden();
  };
  await openMenu(page);
  await row(page, 'Security settings').tap();
  await chooseTime('If left for 1 minute');

  const passwordField = page.locator('input[type=password]');
  const leaveFor = async (seconds: number) => {
    const now = Date.now();
    // The page's clock is held still on both sides of the absence, so the app measures exactly the
    // given seconds: 50 stays under the chosen minute, 70 goes past it.
    await page.clock.setFixedTime(now);
    await page.evaluate(() => window.device?.setAppState('background'));
    await page.clock.setFixedTime(now + seconds * 1000);
    await page.evaluate(() => window.device?.setAppState('active'));
  };
  await leaveFor(50);
  // toBeHidden passes at once if nothing is there yet, so a prompt that comes late needs this time
  // to show itself.
  await page.waitForTimeout(500);
  await expect(passwordField).toBeHidden();
  await leaveFor(70);
  await expect(passwordField).toBeVisible();
  await unlock(page);

  const biometry = page.getByRole('switch', { name: 'Face ID / Touch ID' });
  await biometry.tap();
  await expect(biometry).not.toBeChecked();
  await chooseTime('Always');
  await biometry.tap();
  await passwordField.fill(password);
  await row(page, 'Apply').tap();
  await expect(biometry).toBeChecked();
  // Under 'Always', the password typed for the switch must not leave the engine unlocked. The lock
  // may follow a moment later, hence the poll.
  await expect.poll(() => isLocked(page)).toBe(true);
});
