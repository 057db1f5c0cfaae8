import type { Browser, Page } from '@playwright/test';
import { median, onSlowPhone, repeat, type Measurement } from './measure.ts';

const MARK = 'First screen after ';

/** In ms since the page was asked for, until the browser painted the first text. */
export async function openFirstScreen(page: Page): Promise<number> {
  await page.addInitScript((mark) => {
    // The browser's own time: a timer set at that moment would wait for all that the engine sends then.
    new PerformanceObserver((list) => {
      const text = (list.getEntries() as (PerformanceEntry & { element?: Element })[]).find(
        ({ element }) => element?.textContent,
      );
      if (text) console.info(mark + text.startTime);
    }).observe({ type: 'largest-contentful-paint', buffered: true });
  }, MARK);
  const message = page.waitForEvent('console', (candidate) => candidate.text().startsWith(MARK));
  await page.goto('http://localhost:4173');
  return Number((await message).text().slice(MARK.length));
}

const measureOnce = (browser: Browser) =>
  onSlowPhone(browser, async (page) => {
    const first = await openFirstScreen(page);
    // What the app does by itself after its start must not count.
    await page.waitForTimeout(3000);
    return { first, second: await openFirstScreen(page) };
  });

export const measureStart: Measurement = async (browser) => {
  const runs = await repeat(7, () => measureOnce(browser));
  return [
    {
      what: 'app: start to first screen, scripts compiled as on a phone',
      unit: 'ms',
      goal: 1500,
      value: median(runs.map(({ second }) => second)),
    },
    {
      what: 'app: the same on a first visit, while the browser compiles them',
      unit: 'ms',
      value: median(runs.map(({ first }) => first)),
    },
  ];
};
