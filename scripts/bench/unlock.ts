import type { Page } from '@playwright/test';
import { askEngine, openLocked, password, unlock } from '../../journeys/engineFrame.ts';
import { medianOf, onSlowPhone, timeOf, type Measurement } from './measure.ts';

/** What the app adds to the time that the engine takes for the password. */
async function measureOnce(page: Page): Promise<number> {
  await openLocked(page);
  // What the app does by itself after its start must not count.
  await page.waitForTimeout(4000);
  const whole = await timeOf(() => unlock(page));
  await askEngine(page, 'pri(keyring.lock)', {});
  return whole - (await timeOf(() => askEngine(page, 'pri(keyring.unlock)', { password })));
}

export const measureUnlock: Measurement = async (browser) => [
  {
    what: 'unlock: tap to home, beyond the key derivation',
    unit: 'ms',
    goal: 500,
    value: await medianOf(3, () => onSlowPhone(browser, measureOnce)),
  },
];
