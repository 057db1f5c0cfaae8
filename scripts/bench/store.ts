import type { Browser, Page } from '@playwright/test';
import type { BalanceMap } from '../../src/core/messages/records/balances.ts';
import { median, onSlowPhone, repeat, type Measurement } from './measure.ts';
import { openFirstScreen } from './start.ts';

interface EnginePage {
  balanceFeed?: string;
  ReactNativeWebView: { postMessage: (text: string) => void };
}

interface AppPage {
  /** In ms, since the last task. */
  writing: number;
}

const list = <T>(length: number, make: (index: number) => T) => Array.from({ length }, (_, index) => make(index));

const balances: BalanceMap = Object.fromEntries(
  list(50, (account) => {
    const address = `5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGK${account}`;
    const item = { address, state: 'ready', free: '123456789012345', locked: '0' } as const;
    return [
      address,
      Object.fromEntries(list(20, (token) => [`token-${token}`, { ...item, tokenSlug: `token-${token}` }])),
    ];
  }),
);

/** Sends the app balances as the engine would. */
async function pushBalances(page: Page) {
  const engine = await page.waitForSelector('iframe').then((frame) => frame.contentFrame());
  await engine?.waitForFunction(() => (window as unknown as EnginePage).balanceFeed);
  // What the app does by itself after its start must not count.
  await page.waitForTimeout(4000);
  await engine?.evaluate((details) => {
    const { balanceFeed: id, ReactNativeWebView } = window as unknown as EnginePage;
    setTimeout(() => ReactNativeWebView.postMessage(JSON.stringify({ id, subscription: { details } })), 200);
  }, balances);
}

/**
 * The longest time within three seconds for which the page did not come to its next task. What a browser takes to write
 * into its storage does not count: a phone's store is a piece of memory.
 */
const longestTask = (page: Page) =>
  page.evaluate(async () => {
    const state = window as unknown as AppPage;
    const start = performance.now();
    let longest = 0;
    for (let last = start, now = start; now < start + 3000; last = now) {
      state.writing = 0;
      await new Promise((resolve) => setTimeout(resolve));
      now = performance.now();
      longest = Math.max(longest, now - last - state.writing);
    }
    return longest;
  });

const measureOnce = (browser: Browser) =>
  onSlowPhone(browser, async (page) => {
    await page.addInitScript(() => {
      const state = window as unknown as AppPage & Partial<EnginePage>;
      const write = Object.getOwnPropertyDescriptor(Storage.prototype, 'setItem')?.value;
      Storage.prototype.setItem = function (...entry) {
        const start = performance.now();
        Reflect.apply(write, this, entry);
        state.writing += performance.now() - start;
      };
      window.addEventListener('message', (event: MessageEvent<{ id: string; message: string }>) => {
        const { id, message } = event.data;
        if (message === 'pri(balance.getSubscription)') state.balanceFeed = id;
      });
    });
    await openFirstScreen(page);
    await pushBalances(page);
    return { blocked: await longestTask(page), restart: await openFirstScreen(page) };
  });

export const measureStore: Measurement = async (browser) => {
  const runs = await repeat(5, () => measureOnce(browser));
  return [
    {
      what: 'store: 50 accounts with 20 balances each, longest task',
      unit: 'ms',
      goal: 16,
      value: median(runs.map(({ blocked }) => blocked)),
    },
    {
      what: 'store: start to first screen with these balances stored',
      unit: 'ms',
      goal: 1500,
      value: median(runs.map(({ restart }) => restart)),
    },
  ];
};
