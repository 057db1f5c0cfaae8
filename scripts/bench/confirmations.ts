/*
 * Times a signing request from a site in two parts: until its popup is painted, and from the
 * approval until the site has its signature. Each phone connects the site once, reloads the app
 * and then signs four times in a row. The pending signature waits on the site's window between the
 * two parts. The first popup is reported apart from the later three, whose medians stand for the
 * usual case.
 */
import type { Frame, Page } from '@playwright/test';
import { openHome, unlock } from '../../journeys/engineFrame.ts';
import { openSite, visit } from '../../journeys/site.ts';
import { median, onSlowPhone, repeat, timeOf, type Measurement } from './measure.ts';

const account = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
/** From a site's request to the first picture of the popup. */
async function timePopup(page: Page, site: Frame): Promise<number> {
  // Not awaited yet: the watch has to be under way before the site asks.
  const shown = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const look = () =>
          document.body.innerText.includes('View Detail')
            ? setTimeout(() => resolve(performance.timeOrigin + performance.now()))
            : requestAnimationFrame(look);
        look();
      }),
  );
  const start = await site.evaluate((address) => {
    // Kept on the window and not returned, since evaluate would wait for a returned promise and so
    // for an approval that comes later.
    Object.assign(window, { signed: window.Quillet!.request({ method: 'personal_sign', params: ['0x61', address] }) });
    // Page and site each count from their own time origin; adding it makes the two times
    // comparable.
    return performance.timeOrigin + performance.now();
  }, account);
  return (await shown) - start;
}

async function measureOnce(page: Page) {
  await openHome(page);
  // Awaited only after the taps below, which are what answers it.
  const connected = (await openSite(page, 'lamps')).client.requestAddresses();
  await page.getByRole('button', { name: /^Ada \(0xf3/ }).tap();
  await page.getByRole('button', { name: 'Connect', exact: true }).tap();
  await connected;
  await page.reload();
  await unlock(page);
  const site = await visit(page, 'lamps');
  // What the app does by itself after its start must not count.
  await page.waitForTimeout(4000);

  const times: { popup: number; answer: number }[] = [];
  for (let run = 0; run < 4; run++) {
    const popup = await timePopup(page, site);
    const button = page.getByRole('button', { name: 'Approve', exact: true });
    // A trial waits until the button can be tapped but does not tap, which keeps that wait out of
    // the answer's time.
    await button.tap({ trial: true });
    const answer = await timeOf(async () => {
      await button.tap();
      await site.evaluate(() => (window as unknown as { signed: Promise<unknown> }).signed);
    });
    // A popup still on screen would satisfy the next run's search for its text at once.
    await button.waitFor({ state: 'detached' });
    times.push({ popup, answer });
  }
  const [first, ...later] = times;
  return {
    first: first?.popup ?? 0,
    popup: median(later.map(({ popup }) => popup)),
    answer: median(later.map(({ answer }) => answer)),
  };
}

export const measureConfirmations: Measurement = async (browser) => {
  const runs = await repeat(3, () => onSlowPhone(browser, measureOnce));
  // The median over three phones. The answer then loses 1,100 ms, so 1,500 is reported as 400.
  const of = (part: 'first' | 'popup' | 'answer') => median(runs.map((run) => run[part]));
  return [
    { what: "popup: a site's request to the first picture, the first time", unit: 'ms', goal: 800, value: of('first') },
    { what: "popup: a site's request to the first picture", unit: 'ms', goal: 150, value: of('popup') },
    {
      what: 'popup: approval to the answer, beyond the time that the user gets to look',
      unit: 'ms',
      goal: 500,
      value: of('answer') - 1100,
    },
  ];
};
