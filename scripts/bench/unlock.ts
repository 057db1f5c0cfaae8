import type { Page } from '@playwright/test';
import { askEngine, openLocked, password } from '../../journeys/engineFrame.ts';
import { medianOf, onSlowPhone, timeOf, type Measurement } from './measure.ts';

/** What the app adds to the time that the engine takes for the password. */
async function measureOnce(page: Page): Promise<number> {
  await openLocked(page);
  // What the app does by itself after its start must not count.
  await page.waitForTimeout(4000);
  // A wrong password takes the engine as long as the right one. The first time is slower.
  const deriveKey = () => askEngine(page, 'pri(keyring.unlock)', { password: 'wrong' });
  await deriveKey();
  const derivation = await timeOf(deriveKey);

  await page.locator('input[type=password]').fill(password);
  const button = page.getByText('Unlock', { exact: true });
  const whole = await timeOf(async () => {
    await button.click();
    await button.waitFor({ state: 'detached' });
  });
  return whole - derivation;
}

export const measureUnlock: Measurement = async (browser) => [
  {
    what: 'unlock: tap to home, beyond the key derivation',
    unit: 'ms',
    goal: 500,
    value: await medianOf(3, () => onSlowPhone(browser, measureOnce)),
  },
];
