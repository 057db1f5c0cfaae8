/*
 * Times four waits in the settings on a slowed page: opening the menu, the first and a later visit
 * of one screen, and a search in a long address book. A run goes through them in this order, as
 * each step starts where the one before left the page. Every row takes the median of its own
 * figure over three runs, so two rows may stem from different runs.
 */
import type { Page } from '@playwright/test';
import { openHome } from '../../journeys/engineFrame.ts';
import { prepareAnswers } from '../../journeys/preparedAnswers.ts';
import '../../src/platform/browserDevice.ts';
import { answerLetter, median, onSlowPhone, repeat, timeOf, TYPING_PAUSE, type Measurement } from './measure.ts';

const contacts = Array.from({ length: 1000 }, (_, index) => ({
  address: `0x${String(index + 1).padStart(40, '0')}`,
  name: `Contact ${index}`,
}));

interface Times {
  menu: number;
  firstVisit: number;
  laterVisit: number;
  letter: number;
}

async function measureOnce(page: Page): Promise<Times> {
  await prepareAnswers(page, { 'pri(accounts.subscribeAddresses)': { addresses: contacts } });
  await openHome(page);
  // What the app does by itself after its start must not count.
  await page.waitForTimeout(4000);
  const openMenu = () => page.getByLabel('Settings', { exact: true }).tap();
  const row = page.getByText('Security settings');
  // Ends when both the tap and the row are done, whichever comes later.
  const menu = await timeOf(() => Promise.all([openMenu(), row.waitFor()]));
  await page.waitForTimeout(500);

  const screen = page.getByText('Require unlock');
  const visit = async () => {
    const time = await timeOf(() => Promise.all([row.first().tap(), screen.waitFor()]));
    await page.getByLabel('Back').last().tap();
    // While the old screen is still there, the next visit would find it at once and measure
    // nothing.
    await screen.waitFor({ state: 'detached' });
    await page.waitForTimeout(500);
    return time;
  };
  const firstVisit = await visit();
  const laterVisit = await visit();

  await page.evaluate(() => window.device?.openRoute('ManageAddressBook'));
  const search = page.getByPlaceholder('Account name');
  // "Contact 1" has no 9, so its leaving shows that this letter was answered. The 8 then makes the
  // search "98", which "Contact 999" lacks, so that row has to change.
  await search.press('9');
  await page.getByText('Contact 1', { exact: true }).waitFor({ state: 'detached' });
  await page.waitForTimeout(TYPING_PAUSE);
  const { time: letter } = await answerLetter(page, page.getByText('Contact 999', { exact: true }), '8');
  return { menu, firstVisit, laterVisit, letter };
}

export const measureSettings: Measurement = async (browser) => {
  const times = await repeat(3, () => onSlowPhone(browser, measureOnce));
  const row = (what: string, goal: number, name: keyof Times) => ({
    what: `settings: ${what}`,
    unit: 'ms' as const,
    goal,
    value: median(times.map((run) => run[name])),
  });
  return [
    row('tap to the menu', 200, 'menu'),
    row('first visit of a screen', 600, 'firstVisit'),
    row('later visit of a screen', 300, 'laterVisit'),
    row('letter to its answer among 1,000 contacts', 100, 'letter'),
  ];
};
