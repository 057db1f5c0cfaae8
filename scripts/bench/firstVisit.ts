import type { Page } from '@playwright/test';
import { openHome } from '../../journeys/engineFrame.ts';
import { medianOf, onSlowPhone, timeOf, type Measurement } from './measure.ts';

/** How much longer the list of accounts takes to open the first time than the second time. */
async function measureOnce(page: Page): Promise<number> {
  await openHome(page);
  // Somebody who looks at the tokens first.
  await page.waitForTimeout(4000);
  const title = page.getByText('Select account', { exact: true });
  const open = () =>
    timeOf(async () => {
      await page.getByRole('button', { name: /\(\.\.\.\w+\)/ }).tap();
      await title.waitFor();
    });
  const first = await open();
  await page.keyboard.press('Escape');
  await title.waitFor({ state: 'detached' });
  await page.waitForTimeout(1000);
  return first - (await open());
}

export const measureFirstVisit: Measurement = async (browser) => [
  {
    what: "a screen's first visit, beyond the second",
    unit: 'ms',
    goal: 150,
    value: await medianOf(5, () => onSlowPhone(browser, measureOnce)),
  },
];
