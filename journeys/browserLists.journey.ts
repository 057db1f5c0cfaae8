import { expect, type Page } from '@playwright/test';
import '../src/platform/browserDevice.ts';
import { openHome } from './engineFrame.ts';
import { test } from './journey.ts';
import { createAccounts } from './newcomer.ts';
import { addressOf, allow, button, visit } from './site.ts';

const openRoute = (page: Page, name: string) => page.evaluate((route) => window.device?.openRoute(route), name);
const searchBox = (page: Page) => page.getByPlaceholder('Search or enter website');
const site = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });

test('a text that is no address is looked up on the web, as it was typed', async ({ page }) => {
  const lookedUp: string[] = [];
  await page.route('https://duckduckgo.com/**', (route) => {
    lookedUp.push(route.request().url());
    return route.fulfill({ contentType: 'text/html', body: 'Found nothing' });
  });
  await openHome(page);
  await openRoute(page, 'BrowserTabsManager');
  await button(page, 'New tab').tap();
  await searchBox(page).pressSequentially('50% off');
  await expect(page.getByText('Search with Duckduckgo')).toBeVisible();
  await searchBox(page).press('Enter');
  await expect(button(page, 'duckduckgo.com')).toBeVisible();
  await expect.poll(() => lookedUp).toContain('https://duckduckgo.com/?q=50%25%20off');
});

test('a recommended site opens, becomes a favourite, and is found again', async ({ page }) => {
  await openHome(page);
  await openRoute(page, 'BrowserSearch');
  await site(page, 'Lamp vote').tap();
  const host = new URL(addressOf('vote')).host;
  await expect(button(page, host)).toBeVisible();
  await expect.poll(() => page.frames().map((frame) => frame.url())).toContain(addressOf('vote'));

  await button(page, 'More options').tap();
  await button(page, 'Add to favourites').tap();
  await button(page, 'Tabs: 1').tap();
  await button(page, `Close ${host}`).tap();
  await expect(page.getByText('Your browsing tabs will appear here')).toBeVisible();

  await button(page, 'Search or enter website').tap();
  await searchBox(page).fill('vote');
  await expect(button(page, 'Remove from favourites').first()).toBeVisible();
  await button(page, 'Clear history').tap();
  await expect(button(page, 'Clear history')).toHaveCount(0);
  await site(page, 'Lamp vote').tap();
  await expect(button(page, host)).toBeVisible();
});

test('a site hears at once what the user changes in the settings', async ({ page }) => {
  await openHome(page);
  const { evm } = await createAccounts(page, 'Bo');
  const shop = await visit(page, 'shop');
  await shop.getByRole('button', { name: 'Connect', exact: true }).click();
  await allow(page, evm);
  const customers = (count: number) => shop.getByText(new RegExp(`^Customer: 0x\\w{40}(, 0x\\w{40}){${count - 1}}$`));
  await expect(customers(1)).toBeVisible();

  await openRoute(page, 'DAppAccess');
  await site(page, 'shop.localhost').tap();
  await button(page, 'More options').tap();
  await button(page, 'Connect all').tap();
  await expect(page.getByText('02/02 account connected')).toBeVisible();
  await expect(customers(2)).toHaveCount(1);

  await page.getByRole('switch', { name: 'Bo' }).tap();
  await expect(page.getByText('01/02 account connected')).toBeVisible();
  await expect(customers(1)).toHaveCount(1);
  await expect(shop.getByText(`Customer: ${evm}`)).toHaveCount(0);

  await button(page, 'More options').tap();
  await button(page, 'Forget site').tap();
  await expect(shop.getByText('Nobody is here')).toHaveCount(1);
  await expect(page.getByText('No dApps found')).toBeVisible();
});
