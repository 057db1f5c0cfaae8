import type { Page } from '@playwright/test';
import { timeToList } from './chooser.ts';
import { medianOf, onSlowPhone, type Measurement } from './measure.ts';

const url = 'http://localhost:4173/gallery?only=Targets';

const pools = {
  url,
  row: 'Pool of the month 2',
  open: async (page: Page) => {
    await page.getByText('(Recommended)').tap();
    await page.getByText('Pool of the month 2').first().waitFor();
  },
};
const validators = {
  url,
  row: 'Validator 2',
  open: async (page: Page) => {
    await page.getByText('Select validator').first().tap();
    await page.getByText('Validator 2').first().waitFor();
  },
};

/** How long the page is busy with new figures of the pools while the list is open above it. */
async function timeOfPush(page: Page): Promise<number> {
  await page.goto(url);
  await validators.open(page);
  await page.waitForTimeout(1500);
  const push = () =>
    page.getByText('New pool records').evaluate(async (button) => {
      const start = performance.now();
      (button as HTMLElement).click();
      await scheduler.postTask(() => undefined, { priority: 'user-blocking' });
      return performance.now() - start;
    });
  // The first time the browser still compiles the code.
  await push();
  await page.waitForTimeout(500);
  return push();
}

export const measureEarningTargets: Measurement = async (browser) => {
  const open = (list: typeof pools) => medianOf(7, () => onSlowPhone(browser, (page) => timeToList(page, list)));
  return [
    { what: '600 nomination pools: list delay to list', unit: 'ms', goal: 150, value: await open(pools) },
    { what: '600 validators: list delay to list', unit: 'ms', goal: 150, value: await open(validators) },
    {
      what: '600 validators, open: busy with a push of pool records',
      unit: 'ms',
      goal: 16,
      value: await medianOf(7, () => onSlowPhone(browser, timeOfPush)),
    },
  ];
};
