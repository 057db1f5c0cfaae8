import type { Page } from '@playwright/test';
import { answerLetter, median, medianOf, onSlowPhone, repeat, TYPING_PAUSE, type Measurement } from './measure.ts';

// Both are measured the second time: the first time the browser still compiles the code, as a phone never does.

const CHOOSERS = 'http://localhost:4173/gallery?only=Choosers';
/** The sheet comes in before its list is built. */
const LIST_DELAY = 100;
/** A row on the first screen that has no "x". */
const ROW = '(Kusama 2)';

const openTokens = async (page: Page) => {
  await page.getByText('Token', { exact: true }).tap();
  await page.getByText(ROW).waitFor();
};

interface List {
  url: string;
  /** On the first screen of the list, and nowhere else. */
  row: string;
  open: (page: Page) => Promise<void>;
}

/** From the end of the list delay until the first rows have been painted. */
export async function timeToList(page: Page, { url, row: firstRow, open }: List) {
  await page.addInitScript(
    ([listDelay, row]) => {
      const wait = window.setTimeout.bind(window);
      const state = window as unknown as { times: number[] };
      state.times = [];
      const watch = (start: number) => {
        if (document.body.textContent?.includes(row)) wait(() => state.times.push(performance.now() - start));
        else if (performance.now() - start < 5000) requestAnimationFrame(() => watch(start));
      };
      window.setTimeout = ((action: () => void, time?: number) =>
        wait(() => {
          if (time === listDelay) watch(performance.now());
          action();
        }, time)) as typeof setTimeout;
    },
    [LIST_DELAY, firstRow] as const,
  );
  await page.goto(url);
  await open(page);
  // The header's back button. The list is built again unless the chooser opens again at once.
  await page.touchscreen.tap(26, 28);
  await page.getByText(firstRow).waitFor({ state: 'detached' });
  await page.waitForTimeout(500);
  await open(page);
  const handle = await page.waitForFunction(() => (window as unknown as { times: number[] }).times[1]);
  return Number(await handle.jsonValue());
}

const tokens: List = { url: CHOOSERS, row: ROW, open: openTokens };

async function typeLetter(page: Page) {
  await page.goto(CHOOSERS);
  await openTokens(page);
  const search = page.getByPlaceholder('Search');
  await search.press('x');
  await page.getByText(ROW).waitFor({ state: 'detached' });
  await page.waitForTimeout(TYPING_PAUSE);
  await search.press('Backspace');
  await page.getByText(ROW).waitFor();
  await page.waitForTimeout(TYPING_PAUSE);
  return answerLetter(page, page.getByText(ROW), 'x');
}

export const measureChooser: Measurement = async (browser) => {
  const answers = await repeat(9, () => onSlowPhone(browser, typeLetter));
  return [
    {
      what: 'chooser of 1,000 tokens: list delay to list',
      unit: 'ms',
      goal: 100,
      value: await medianOf(7, () => onSlowPhone(browser, (page) => timeToList(page, tokens))),
    },
    {
      what: 'chooser of 1,000 tokens: pictures from a letter to its answer',
      unit: '',
      goal: 1,
      value: median(answers.map(({ pictures }) => pictures)),
    },
    {
      what: 'chooser of 1,000 tokens: letter to answer',
      unit: 'ms',
      // As long as a picture lasts. By the same clock a bare page of ten rows takes 14 ms, and 17 ms when React draws them.
      goal: 16.7,
      value: median(answers.map(({ time }) => time)),
    },
  ];
};
