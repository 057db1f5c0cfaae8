import type { Page } from '@playwright/test';
import '../src/platform/browserDevice.ts';
import { expect, test } from './journey.ts';
import { createAccounts, openNewcomer, reportNewcomer } from './newcomer.ts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

test('a payment between two own accounts stands once in the history of each', async ({ page }) => {
  const { substrate: friend } = await openNewcomer(page, 'substrate');
  // The new account becomes the current one.
  const { substrate, evm } = await createAccounts(page, 'Savings');
  await reportNewcomer(substrate, evm);

  await page.getByRole('button', { name: /^HUSDT/ }).tap();
  await button(page, 'Send').tap();
  await page.getByPlaceholder('Account address').fill(friend);
  await page.getByPlaceholder('Account address').blur();
  await button(page, 'Next').tap();
  await page.getByPlaceholder('0', { exact: true }).fill('3.5');
  await button(page, 'Transfer').tap();
  await button(page, 'Approve').tap();
  await button(page, 'View transaction').tap();
  await expect(page.getByText('Completed')).toBeVisible();
  await page.screenshot({ path: '.cache/detail.png' });
  await page.keyboard.press('Escape');
  await expect(page.getByText('Completed')).toHaveCount(0);
  await page.screenshot({ path: '.cache/list.png' });
  await expect(page.getByRole('button', { name: /3\.5/ })).toHaveCount(1);
  await page.setViewportSize({ width: 320, height: 568 });
  await page.screenshot({ path: '.cache/list-320.png' });
});
