import type { Page } from '@playwright/test';
import { medianOf, onSlowPhone, type Measurement } from './measure.ts';

const MARK = 'First screen after ';

/** In ms since the page was asked for. The page itself takes the time: asking from outside would hold up its start. */
export async function openFirstScreen(page: Page): Promise<number> {
  await page.addInitScript((mark) => {
    const observer = new MutationObserver(() => {
      if (!document.querySelector('#root')?.textContent) return;
      observer.disconnect();
      // Once it has been painted.
      requestAnimationFrame(() => setTimeout(() => console.info(mark + performance.now())));
    });
    observer.observe(document, { childList: true, subtree: true, characterData: true });
  }, MARK);
  const message = page.waitForEvent('console', (candidate) => candidate.text().startsWith(MARK));
  await page.goto('http://localhost:4173');
  return Number((await message).text().slice(MARK.length));
}

export const measureStart: Measurement = async (browser) => [
  {
    what: 'app: start to first screen',
    unit: 'ms',
    goal: 1500,
    value: await medianOf(7, () => onSlowPhone(browser, openFirstScreen)),
  },
];
