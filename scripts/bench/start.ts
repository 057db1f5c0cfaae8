import type { Page } from '@playwright/test';
import { medianOf, onSlowPhone, type Measurement } from './measure.ts';

/** In ms since the page was asked for. */
export async function openFirstScreen(page: Page): Promise<number> {
  await page.goto('http://localhost:4173');
  const handle = await page.waitForFunction(
    () => document.querySelector('#root')?.textContent !== '' && performance.now(),
  );
  return Number(await handle.jsonValue());
}

export const measureStart: Measurement = async (browser) => [
  {
    what: 'app: start to first screen',
    unit: 'ms',
    goal: 1500,
    value: await medianOf(7, () => onSlowPhone(browser, openFirstScreen)),
  },
];
