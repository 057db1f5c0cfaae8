/*
 * Times how the app's browser holds up under use and gathers the figures as rows for the
 * benchmark. One call of onSlowPhone opens a site and takes the accounts question, the ping and
 * the flood on the same page; a second call opens ten sites and times the changes between them.
 * The clocks are read inside the pages, so the test runner's own round trips stay out of the
 * times. The script's size comes from a built bundle on disk, which must exist before the run.
 */
import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import type { Frame, Page } from '@playwright/test';
import { openHome } from '../../journeys/engineFrame.ts';
import { button, keepTabs, visit } from '../../journeys/site.ts';
import { median, onSlowPhone, type Measurement } from './measure.ts';

/**
 * Handed to evaluate as an argument, because a function that runs in the page cannot see this
 * module's constants.
 */
const RUNS = 31;
const FLOOD = 2_000;
const TABS = Array.from({ length: 10 }, (_, index) => `site${index}`);

/** A page's question and its answer. */
const timeAccounts = (site: Frame) =>
  site.evaluate(async (runs) => {
    const times: number[] = [];
    for (let run = 0; run < runs; run++) {
      const start = performance.now();
      await window.Quillet!.request({ method: 'eth_accounts' });
      times.push(performance.now() - start);
    }
    return times;
  }, RUNS);

/** The app's own shortest question to the engine. */
const timePing = (page: Page) =>
  page.evaluate(async (runs) => {
    const engine = document.querySelector<HTMLIFrameElement>('iframe[src*=":9135"]')!.contentWindow!;
    const times: number[] = [];
    for (let run = 0; run < runs; run++) {
      const envelope = JSON.stringify({ id: `ping-${run}`, message: 'mobile(ping)', request: null });
      const start = performance.now();
      await new Promise<void>((resolve) => {
        const listen = ({ data }: MessageEvent) => {
          // The closing quote keeps the ids apart: `ping-1"` is not found in an answer to
          // `ping-10"`, while a bare `ping-1` would be.
          if (!String(data).includes(`ping-${run}"`)) return;
          window.removeEventListener('message', listen);
          resolve();
        };
        window.addEventListener('message', listen);
        // A line of JSON, then a line of script that posts the envelope in the window where it is
        // run. The browser drops the message if the iframe holds another origin.
        engine.postMessage(`{"order":"run"}\nwindow.postMessage(${envelope})`, 'http://localhost:9135');
      });
      times.push(performance.now() - start);
    }
    return times;
  }, RUNS);

/** The longest time for which the app stands still while a page asks without end. */
async function timeFlood(page: Page, site: Frame): Promise<number> {
  await page.evaluate(() => {
    // The 0 is the answer when no long task is seen; the maximum of an empty list would be
    // -Infinity. Browsers report tasks only from about 50 ms on, so shorter stops also end as 0.
    const tasks = [0];
    Object.assign(window, { tasks });
    new PerformanceObserver((list) => tasks.push(...list.getEntries().map(({ duration }) => duration))).observe({
      type: 'longtask',
    });
  });
  await site.evaluate(
    (count) =>
      Promise.allSettled(Array.from({ length: count }, () => window.Quillet!.request({ method: 'eth_accounts' }))),
    FLOOD,
  );
  return page.evaluate(() => Math.max(...(window as unknown as { tasks: number[] }).tasks));
}

/** From the finger that leaves a tab's card until the tab is seen. */
async function timeTabChange(page: Page, name: string): Promise<number> {
  await button(page, `Tabs: ${TABS.length}`).tap();
  const card = page
    .getByRole('button')
    .filter({ hasText: `${name}.localhost` })
    .last();
  await card.scrollIntoViewIfNeeded();
  // Nobody finds a card at once, and touches count only when the overview has come to rest.
  await page.waitForTimeout(500);
  await card.evaluate((node) => {
    const state = window as unknown as { tabTime?: number };
    // The result of the tab before would otherwise end the wait below at once.
    delete state.tabTime;
    const watch = (start: number) =>
      requestAnimationFrame(() => {
        // The card leaves the document when the overview closes. The timeout then lets the frame
        // be painted before the clock is read.
        if (node.isConnected) watch(start);
        else setTimeout(() => (state.tabTime = performance.now() - start));
      });
    // An event's timeStamp runs on the same clock as performance.now(), so the two can be
    // subtracted.
    window.addEventListener('pointerup', ({ timeStamp }) => watch(timeStamp), { once: true, capture: true });
  });
  const { x = 0, y = 0 } = (await card.boundingBox()) ?? {};
  await page.touchscreen.tap(x + 5, y + 5);
  const time = await page.waitForFunction(() => (window as unknown as { tabTime?: number }).tabTime);
  return Number(await time.jsonValue());
}

async function timeTabChanges(page: Page): Promise<number> {
  await openHome(page);
  await keepTabs(page, TABS);
  await page.evaluate(() => window.device?.openRoute('BrowserTabsManager'));
  // A tab loads its page when it is first shown.
  for (const name of TABS) await timeTabChange(page, name);
  const times: number[] = [];
  for (const name of TABS) times.push(await timeTabChange(page, name));
  return median(times);
}

export const measureBrowser: Measurement = async (browser) => {
  const { accounts, ping, flood } = await onSlowPhone(browser, async (page) => {
    await openHome(page);
    const site = await visit(page, 'lamps');
    // The flood comes last, so its 2,000 requests cannot weigh on the other two figures.
    return {
      accounts: median(await timeAccounts(site)),
      ping: median(await timePing(page)),
      flood: await timeFlood(page, site),
    };
  });
  const tabChange = await onSlowPhone(browser, timeTabChanges);
  const script = gzipSync(readFileSync('PageJs.bundle/page.js')).length / 1000;
  return [
    {
      what: 'browser: a page asks for its accounts, against a ping',
      unit: 'ms',
      value: accounts,
      bare: ping,
      goal: 2.5,
    },
    { what: 'browser: longest stop of the app while a page floods it', unit: 'ms', value: flood, goal: 50 },
    { what: 'browser: changing between 10 open tabs', unit: 'ms', value: tabChange, goal: 100 },
    { what: "browser: the pages' script, gzip", unit: 'kB', value: script, goal: 5 },
  ];
};
