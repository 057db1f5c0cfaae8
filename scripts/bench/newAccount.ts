import type { Page } from '@playwright/test';
import { askEngine, signIn } from '../../journeys/engineFrame.ts';
import { medianOf, onSlowPhone, timeOf, type Measurement } from './measure.ts';

const account = { name: 'Account', isAllowed: true, types: ['sr25519' as const] };

/** What the app adds to the time that the engine takes to make an account. */
async function measureOnce(page: Page): Promise<number> {
  await page.goto('/');
  await signIn(page).waitFor();
  await askEngine(page, 'pri(keyring.change)', { createNew: true, newPassword: 'secret1' });
  await page.reload();
  await page.locator('input[type=password]').fill('secret1');
  await page.getByText('Unlock', { exact: true }).click();
  const create = page.getByText('Create a new account', { exact: true });
  await create.waitFor();
  // What the app does by itself after its start must not count.
  await page.waitForTimeout(4000);
  const whole = await timeOf(async () => {
    await create.click();
    await page.getByText('Invite').waitFor();
  });
  return whole - (await timeOf(() => askEngine(page, 'pri(accounts.create.substrate.silent)', account)));
}

export const measureNewAccount: Measurement = async (browser) => [
  {
    what: 'new account: tap to home, beyond making its key',
    unit: 'ms',
    goal: 1000,
    value: await medianOf(3, () => onSlowPhone(browser, measureOnce)),
  },
];
