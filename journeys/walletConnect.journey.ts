import { expect, type Frame, type Page, type WebSocketRoute } from '@playwright/test';
import { localWorld } from '../dev/world/settings.ts';
import { askEngine, createWallet, openHome, unlock } from './engineFrame.ts';
import { test } from './journey.ts';
import { createAccounts, reportNewcomer } from './newcomer.ts';
import { addressOf, button, visit } from './site.ts';

const press = (site: Frame, name: string) => site.getByRole('button', { name, exact: true }).click();
const answer = (site: Frame, name: string) => site.getByRole('status', { name, exact: true });
const row = (page: Page, address: string) =>
  page.getByRole('button', { name: new RegExp(`${address.slice(0, 4)}….*${address.slice(-4)}`) });
const openRoute = (page: Page, name: 'ConnectList' | 'ConnectWalletConnect') =>
  page.evaluate((route) => window.device?.openRoute(route), name);

/** In one of the fields for accounts, each with a sheet of its own. */
async function choose(page: Page, address: string): Promise<void> {
  await page.getByText('Select account', { exact: true }).first().tap();
  await row(page, address).tap();
  await button(page, 'Apply 1 accounts').tap();
  await expect(button(page, 'Apply 1 accounts')).toHaveCount(0);
}

async function joinClub(page: Page, { evm, substrate }: { evm: string; substrate: string }) {
  const club = await visit(page, 'club');
  await press(club, 'Join');
  await club.getByRole('link').click();
  await choose(page, evm);
  await expect(button(page, 'Approve')).toBeDisabled();
  await choose(page, substrate);
  await button(page, 'Approve').tap();
  await expect(answer(club, 'Join')).toHaveText('Welcome');
  return club;
}

test('a page’s link connects accounts of both kinds, which it can ask for a payment, also after a restart', async ({
  page,
}) => {
  await openHome(page);
  const accounts = await createAccounts(page, 'Bo');
  await reportNewcomer(accounts.substrate, accounts.evm);
  const club = await joinClub(page, accounts);
  await expect(page.getByText('Connection successful')).toBeVisible();
  await expect(club.getByText(/^Members:/)).toContainText(accounts.evm);
  await expect(club.getByText(/^Members:/)).toContainText(accounts.substrate);

  await press(club, 'Pay the fee');
  await button(page, 'Approve').tap();
  await expect(answer(club, 'Pay the fee')).toContainText('The fee is in block 0x', { timeout: 40_000 });

  await page.reload();
  await unlock(page);
  const clubAgain = await visit(page, 'club');
  await press(clubAgain, 'Sign the guest book');
  await button(page, 'Approve').tap();
  await expect(answer(clubAgain, 'Sign the guest book')).toHaveText(/^0x[\da-f]{130}$/);
});

test('a link is typed by hand, an unknown network holds nobody back, and whoever leaves is off the list', async ({
  page,
}) => {
  await openHome(page);
  const { evm } = await createAccounts(page, 'Bo');
  const club = await visit(page, 'club');
  await press(club, 'Join with Ethereum');
  const uri = await club.getByRole('link').textContent();

  await openRoute(page, 'ConnectWalletConnect');
  const field = page.getByLabel('URI', { exact: true });
  await field.fill(' wc:8a5e@1?bridge=x ');
  await expect(page.getByText('Failed to connect. Please use Wallet Connect v2 on dApp')).toBeVisible();
  await expect(button(page, 'Connect')).toBeDisabled();
  await field.fill(`  ${uri} `);
  await button(page, 'Connect').tap();

  await page.getByText('2 networks connected').tap();
  await expect(page.getByText('1 unknown network', { exact: true })).toBeVisible();
  await page.keyboard.press('Escape');
  await row(page, evm).tap();
  await button(page, 'Approve').tap();
  await expect(answer(club, 'Join with Ethereum')).toHaveText('Welcome');

  await openRoute(page, 'ConnectList');
  await page.getByRole('button', { name: /^Lamp club/ }).tap();
  await expect(page.getByText('1 account connected')).toBeVisible();
  await button(page, 'Back').tap();
  await expect(page.getByText('Lamp club')).toBeVisible();
  await club.evaluate(() =>
    [...document.querySelectorAll('button')].find(({ textContent }) => textContent === 'Leave')?.click(),
  );
  await expect(page.getByText('Lamp club')).toHaveCount(0);
});

test('a page that nobody has touched connects itself to nobody', async ({ page }) => {
  await openHome(page);
  await createAccounts(page, 'Bo');
  const club = await visit(page, 'club');
  const script = (selector: string) =>
    club.evaluate((wanted) => document.querySelector<HTMLElement>(wanted)?.click(), selector);
  await script('button');
  await expect(club.getByRole('link')).toBeVisible();
  await script('a');
  await page.waitForTimeout(1_000);
  await expect(button(page, 'Approve')).toHaveCount(0);
  await club.getByRole('link').click();
  await expect(button(page, 'Approve')).toBeVisible();
});

test('a link that fails while the relay is away works when it is back', async ({ page }) => {
  const lines = new Set<WebSocketRoute>();
  let isAway = false;
  await page.routeWebSocket(`**://localhost:${localWorld.relayPort}/**`, (line) => {
    if (isAway) {
      void line.close();
    } else {
      line.connectToServer();
      lines.add(line);
    }
  });
  await openHome(page);
  const club = await visit(page, 'club');
  await press(club, 'Join with Ethereum');
  const uri = (await club.getByRole('link').textContent()) ?? '';

  isAway = true;
  for (const line of lines) await line.close();
  await openRoute(page, 'ConnectWalletConnect');
  await page.getByLabel('URI', { exact: true }).fill(uri);
  await button(page, 'Connect').tap();
  await expect(page.getByText('Fail to add connection')).toBeVisible({ timeout: 25_000 });

  isAway = false;
  await button(page, 'Connect').tap();
  await expect(page.getByText('2 networks connected')).toBeVisible({ timeout: 30_000 });
});

test('a user without a suitable account makes one on the way in', async ({ page }) => {
  await createWallet(page);
  await askEngine(page, 'pri(accounts.create.substrate.silent)', { name: 'Bo', isAllowed: true, types: ['sr25519'] });
  await page.goto('/');
  await page.getByText('Unlock', { exact: true }).waitFor();
  await unlock(page);
  const club = await visit(page, 'club');
  await press(club, 'Join with Ethereum');
  await club.getByRole('link').click();

  await button(page, 'Create one').tap();
  await page.getByText('Copy to clipboard').click();
  const words = (await page.evaluate(() => window.device?.clipboard ?? '')).split(' ');
  await page.getByText('I have kept it somewhere safe').click();
  for (const word of words) {
    await page.getByRole('button', { name: word, exact: true, disabled: false }).last().click();
  }
  await button(page, 'Continue').click();
  await page.getByRole('button', { name: /^Account 2/ }).tap();
  await button(page, 'Approve').tap();
  await expect(answer(club, 'Join with Ethereum')).toHaveText('Welcome');
});

test('what a dApp has asked for while the wallet was closed waits for the user', async ({ page, otherPhone: desk }) => {
  await openHome(page);
  const { evm } = await createAccounts(page, 'Bo');
  await desk.goto(addressOf('club'));
  const club = desk.mainFrame();
  await press(club, 'Join with Ethereum');
  await openRoute(page, 'ConnectWalletConnect');
  await page.getByLabel('URI', { exact: true }).fill((await club.getByRole('link').textContent()) ?? '');
  await button(page, 'Connect').tap();
  await row(page, evm).tap();
  await button(page, 'Approve').tap();
  await expect(answer(club, 'Join with Ethereum')).toHaveText('Welcome');

  await page.goto('about:blank');
  await press(club, 'Sign the guest book');
  await page.goto('/');
  await unlock(page);
  await button(page, 'Approve').tap();
  await expect(answer(club, 'Sign the guest book')).toHaveText(/^0x[\da-f]{130}$/);
});
