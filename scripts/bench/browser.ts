import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import type { Frame, Page } from '@playwright/test';
import { openHome } from '../../journeys/engineFrame.ts';
import { visit } from '../../journeys/site.ts';
import { median, onSlowPhone, type Measurement } from './measure.ts';

const RUNS = 31;
const FLOOD = 20_000;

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
          if (!String(data).includes(`ping-${run}\\`)) return;
          window.removeEventListener('message', listen);
          resolve();
        };
        window.addEventListener('message', listen);
        engine.postMessage({ order: 'run', script: `window.postMessage(${envelope})` }, 'http://localhost:9135');
      });
      times.push(performance.now() - start);
    }
    return times;
  }, RUNS);

/** For how long the app stands still at most while a page asks without end. */
async function timeFlood(page: Page, site: Frame): Promise<number> {
  await page.evaluate(() => {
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

export const measureBrowser: Measurement = async (browser) => {
  const { accounts, ping, flood } = await onSlowPhone(browser, async (page) => {
    await openHome(page);
    const site = await visit(page, 'lamps');
    return {
      accounts: median(await timeAccounts(site)),
      ping: median(await timePing(page)),
      flood: await timeFlood(page, site),
    };
  });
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
    { what: "browser: the pages' script, gzip", unit: 'kB', value: script, goal: 5 },
  ];
};
