import type { Page } from '@playwright/test';
import '../src/platform/browserDevice.ts';
import { expect } from './journey.ts';

/** No control leads to the screen. */
export const showSwap = (page: Page) =>
  page.evaluate(() => window.device?.openRoute('Drawer', { screen: 'TransactionAction', params: { screen: 'Swap' } }));

/** Opens the swap screen and agrees to its terms. */
export async function openSwap(page: Page) {
  await showSwap(page);
  const accept = page.getByRole('button', { name: 'Continue' });
  const agreement = page.getByText('I understand the associated risk and will act under caution');
  await agreement.waitFor();
  // Touches are swallowed while the sheet comes up.
  await page.waitForTimeout(500);
  await agreement.tap();
  await accept.tap();
  await expect(accept).toHaveCount(0);
  return { amount: page.getByPlaceholder('Amount'), swap: page.getByRole('button', { name: 'Swap', exact: true }) };
}
