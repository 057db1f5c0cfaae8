import type { Page } from '@playwright/test';
import { openHome } from '../../journeys/engineFrame.ts';
import '../../src/platform/browserDevice.ts';
import { timeToList } from './chooser.ts';
import { medianOf, onSlowPhone, timeOf, type Measurement } from './measure.ts';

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

/** How late the sheet may come in, and how long it may then take. */
const SHEET_DELAY = 300;
const SHEET_TIME = 300;

/** From the tap on a way to earn until its sheet can be read. */
async function timeToPoolSheet(page: Page): Promise<number> {
  await openHome(page);
  const sheet = page.getByText('Stake to earn');
  const showWays = async () => {
    await page.evaluate(() => window.device?.openLink('quillet://earning-preview'));
    await page.getByText('DOT', { exact: true }).last().waitFor();
    await page.waitForTimeout(2000);
  };
  const open = async () => {
    await page.getByText('DOT', { exact: true }).last().tap();
    await sheet.waitFor();
  };
  // The first time the browser still loads the script of the form.
  await showWays();
  await open();
  await page.keyboard.press('Escape');
  await sheet.waitFor({ state: 'detached' });
  await showWays();
  return timeOf(open);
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
    {
      what: 'earning: tap on a pool to its sheet, which waits 300 ms',
      unit: 'ms',
      goal: SHEET_DELAY + SHEET_TIME,
      value: await medianOf(5, () => onSlowPhone(browser, timeToPoolSheet)),
    },
  ];
};
