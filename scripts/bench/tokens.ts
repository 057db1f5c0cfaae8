import type { Page } from '@playwright/test';
import { askEngine, openLocked, password } from '../../journeys/engineFrame.ts';
import { prepareWallet } from './largeWallet.ts';
import { medianOf, onSlowPhone, timeOf, type Measurement } from './measure.ts';

/** From the open keyring until the list is shown. */
async function measureOnce(page: Page): Promise<number> {
  await openLocked(page);
  await prepareWallet(page, 20);
  await page.reload();
  const button = page.getByText('Unlock', { exact: true });
  await button.waitFor();
  // What the app does by itself after its start must not count.
  await page.waitForTimeout(4000);
  const derivation = await timeOf(() => askEngine(page, 'pri(keyring.unlock)', { password: 'wrong' }));
  await page.locator('input[type=password]').fill(password);
  const whole = await timeOf(async () => {
    await button.click();
    await button.waitFor({ state: 'detached' });
    await page
      .getByRole('button')
      .filter({ hasText: /^TOKEN/ })
      .first()
      .waitFor();
  });
  return whole - derivation;
}

export const measureTokens: Measurement = async (browser) => [
  {
    what: 'tokens: unlock to the list of 50 accounts with 20 tokens each',
    unit: 'ms',
    goal: 1500,
    value: await medianOf(3, () => onSlowPhone(browser, measureOnce)),
  },
];
