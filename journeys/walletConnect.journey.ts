import { expect, type Frame, type Page } from '@playwright/test';
import { openHome, unlock } from './engineFrame.ts';
import { test } from './journey.ts';
import { createAccounts, reportNewcomer } from './newcomer.ts';
import { button, visit } from './site.ts';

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
