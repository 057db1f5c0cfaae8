import { openHome, openLocked, unlock } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, type Locator, type Page, test } from './journey.ts';

const openLink = (page: Page, url: string) => page.evaluate((link) => window.device?.openLink(link), url);

test('links lead to their screens, the back button leads home, and nothing opens twice', async ({ page }) => {
  await openHome(page);
  const screen = (name: string) => page.getByText(name, { exact: true });

  await openLink(page, 'quillet://earning-preview');
  await expect(screen('Earning options')).toBeVisible();
  await openLink(
    page,
    'https://orvantic.example/drawer/transaction-action/earning?slug=DOT___native_staking___polkadot',
  );
  await expect(screen('Start earning')).toBeVisible();

  // Home lies beneath both: the link brings it back and opens no second one.
  await openLink(page, 'quillet://home/main/tokens');
  await expect(screen('Invite')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(screen('Invite')).toBeVisible();
  await expect(screen('Earning options')).toBeHidden();
  await expect(screen('Invite')).toHaveCount(1);
});

test('a link that comes while the app is locked opens after the unlock, once', async ({ page }) => {
  await openLocked(page);
  await openLink(page, 'quillet://browser?url=dapp.example');
  await unlock(page);
  await expect(page.getByText('dapp.example')).toBeVisible();

  await page.keyboard.press('Escape');
  await expect(page.getByText('Invite')).toBeVisible();
  await page.evaluate(() => window.device?.setAppState('background'));
  await page.evaluate(() => window.device?.setAppState('active'));
  await expect(page.getByText('dapp.example')).toBeHidden();
  expect(await page.evaluate(() => window.device?.openedLinks)).toHaveLength(1);
});

test('a link to a screen beneath the lock opens after the unlock, and stays open', async ({ page }) => {
  const token = page.getByText('Token:');
  const preview = page.getByText('Earning options');
  /** The lock screen closes itself after the unlock: it must not close the link's screen instead. */
  const expectToStay = async (screen: Locator) => {
    await unlock(page);
    await page.waitForTimeout(500);
    await expect(screen).toBeVisible();
  };

  await openLocked(page);
  await openLink(page, 'quillet://home/main/tokens/token-groups-detail');
  await expectToStay(token);

  await openLink(page, 'quillet://earning-preview');
  await expect(preview).toBeVisible();
  await page.evaluate(() => {
    window.device?.setAppState('background');
    const { now } = Date;
    Date.now = () => now() + 20 * 60_000;
    window.device?.setAppState('active');
  });
  await page.getByText('Unlock', { exact: true }).waitFor();
  await openLink(page, 'quillet://earning-preview');
  await expectToStay(preview);
});

test('the link that launched the app leads to its screen, with the lock before it', async ({ page }) => {
  await openHome(page);
  await page.goto(`/?link=${encodeURIComponent('quillet://earning-preview-pools?group=DOT&symbol=DOT')}`);
  // The preview is open to everybody for a moment, until the lock comes back over it.
  await expect.poll(() => page.evaluate(() => window.device?.openedLinks)).toHaveLength(1);
  await page.waitForTimeout(1000);
  await unlock(page);
  await expect(page.getByText('DOT earning options')).toBeVisible();

  await page.goto(`/?link=${encodeURIComponent('https://orvantic.example/browser?url=dapp.example')}`);
  await expect.poll(() => page.evaluate(() => window.device?.openedLinks)).toHaveLength(1);
  await unlock(page);
  await expect(page.getByText('dapp.example')).toBeVisible();
});
