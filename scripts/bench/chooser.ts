import type { Page } from '@playwright/test';
import { medianOf, onSlowPhone, type Measurement } from './measure.ts';

const CHOOSERS = 'http://localhost:4173/gallery?only=Choosers';
/** The sheet comes in before its list is built. */
const LIST_DELAY = 100;

/** From the moment the list may be built until its first row has been painted. */
async function timeToList(page: Page) {
  await page.addInitScript((listDelay) => {
    const wait = window.setTimeout.bind(window);
    const state = window as unknown as { drawnAfter?: number };
    const isListShown = () => document.body.textContent?.includes('(Kusama 2)');
    window.setTimeout = ((action: () => void, time?: number) =>
      wait(() => {
        const start = performance.now();
        action();
        if (time !== listDelay) return;
        const look = () => {
          if (isListShown()) wait(() => (state.drawnAfter ??= performance.now() - start));
          else if (performance.now() - start < 5000) requestAnimationFrame(look);
        };
        requestAnimationFrame(look);
      }, time)) as typeof setTimeout;
  }, LIST_DELAY);
  await openTokens(page);
  const handle = await page.waitForFunction(() => (window as unknown as { drawnAfter?: number }).drawnAfter);
  return Number(await handle.jsonValue());
}

/** From a typed letter until the list that answers it has been painted. */
async function timeToAnswer(page: Page) {
  await openTokens(page);
  await page.getByText('(Kusama 2)').waitFor();
  await page.getByPlaceholder('Search').focus();
  await page.evaluate(() => {
    const state = window as unknown as { answeredAfter?: number };
    document.addEventListener(
      'keydown',
      ({ timeStamp }) => {
        const look = () => {
          if (document.body.textContent?.includes('(Kusama 2)')) requestAnimationFrame(look);
          else setTimeout(() => (state.answeredAfter = performance.now() - timeStamp));
        };
        requestAnimationFrame(look);
      },
      { once: true },
    );
  });
  await page.keyboard.press('x');
  const handle = await page.waitForFunction(() => (window as unknown as { answeredAfter?: number }).answeredAfter);
  return Number(await handle.jsonValue());
}

async function openTokens(page: Page) {
  await page.goto(CHOOSERS);
  await page.getByText('Token', { exact: true }).tap();
}

export const measureChooser: Measurement = async (browser) => [
  {
    what: 'chooser: 1,000 tokens, first sight of the list',
    unit: 'ms',
    goal: 100,
    value: await medianOf(7, () => onSlowPhone(browser, timeToList)),
  },
  {
    what: 'chooser: a letter typed to its answer',
    unit: 'ms',
    value: await medianOf(7, () => onSlowPhone(browser, timeToAnswer)),
  },
];
