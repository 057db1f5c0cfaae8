import { openHome } from './engineFrame.ts';
import { expect, type Locator, type Page, test } from './journey.ts';

/** As people do whose finger shakes, or who are used to a mouse: the second tap comes 0.2 s after the first one. */
async function tapTwice(page: Page, place: Locator) {
  await place.tap({ trial: true });
  const { x, y, width, height } = (await place.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  // By the app's own clock: a busy machine would turn it into half a second.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.clock.runFor(200);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.clock.resume();
  await page.waitForTimeout(500);
}

const current = (page: Page) => page.getByRole('button', { name: /\(\.\.\.\w+\)/ });
const account = (page: Page) => page.getByRole('button', { name: /0xf39Fd6e…/ });

test('a second tap reaches neither what comes up nor what lies beneath', async ({ page }) => {
  await page.clock.install();
  await openHome(page);

  await tapTwice(page, page.getByRole('button', { name: 'Receive' }));
  await expect.soft(page.getByPlaceholder('Search token')).toBeVisible();
  await expect.soft(page.getByText('Your address')).toHaveCount(0);
  await page.keyboard.press('Escape');

  await current(page).tap();
  await tapTwice(page, account(page));
  await expect.soft(current(page)).toHaveText(/266/);

  await current(page).tap();
  await page.getByRole('button', { name: 'Import Wallet' }).tap();
  await tapTwice(page, page.getByRole('button', { name: 'Import Evm Address' }));
  await expect.soft(page.getByRole('textbox', { name: 'Seed phrase' })).toBeVisible();
  await expect.soft(page.getByText('Connect a Hardware Device')).toHaveCount(0);
});
