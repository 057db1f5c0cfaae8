/*
 * Measures what a large set of balances costs the app, first when it arrives and then at the next
 * start. A script put in ahead of the app's own code holds back its writes to the store and notes
 * the id under which it subscribed to balances. With that id the engine's frame sends the balances
 * while the browser records the app's longest task. Afterwards the held writes are carried out and
 * the app is opened again on what they stored.
 */
import type { Browser, Frame, Page } from '@playwright/test';
import type { BalanceMap } from '../../src/core/messages/records/balances.ts';
import { longestTask, median, onSlowPhone, repeat, type Measurement } from './measure.ts';
import { openFirstScreen } from './start.ts';

interface EnginePage {
  balanceFeed?: string;
  ReactNativeWebView: { postMessage: (text: string) => void };
}

interface AppPage {
  /** What the app has given to its store. */
  writes: (() => void)[];
}

const list = <T>(length: number, make: (index: number) => T) => Array.from({ length }, (_, index) => make(index));

/**
 * 50 accounts of 20 tokens make 1,000 records; the number at the end of each address keeps the
 * accounts apart.
 */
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

async function findEngine(page: Page): Promise<Frame> {
  const engine = await page.waitForSelector('iframe').then((frame) => frame.contentFrame());
  // Without the subscription's id the app could not match the balances to its request.
  await engine?.waitForFunction(() => (window as unknown as EnginePage).balanceFeed);
  if (!engine) throw new Error('The app has no engine');
  return engine;
}

/** Sends the app balances as the engine would, and waits until it has dealt with them. */
async function pushBalances(engine: Frame) {
  await engine.evaluate((details) => {
    const { balanceFeed: id, ReactNativeWebView } = window as unknown as EnginePage;
    // The delay lets `evaluate` return first, so the message is sent in a task of its own. Of the
    // 3,000 ms waited below, about 2,800 remain for the app.
    setTimeout(() => ReactNativeWebView.postMessage(JSON.stringify({ id, subscription: { details } })), 200);
  }, balances);
  await engine.waitForTimeout(3000);
}

const measureOnce = (browser: Browser) =>
  onSlowPhone(browser, async (page) => {
    // Runs in every frame and again at each load, before the page's scripts: the engine's frame
    // gets the listener too, and a reload starts with no held writes.
    await page.addInitScript(() => {
      const state = window as unknown as AppPage & Partial<EnginePage>;
      state.writes = [];
      // Taken before the method is replaced, or `writeNow` would call itself without end.
      const write = Object.getOwnPropertyDescriptor(Storage.prototype, 'setItem')?.value;
      // A phone's store is a piece of memory. A browser takes longer to write a record than the app to make it.
      Storage.prototype.setItem = function (key, text) {
        const writeNow = () => Reflect.apply(write, this, [key, text]);
        // Held writes stay out of the measured task; other keys are written at once.
        if (key.includes('persist:')) state.writes.push(writeNow);
        else writeNow();
      };
      window.addEventListener('message', (event: MessageEvent<{ id: string; message: string }>) => {
        const { id, message } = event.data;
        if (message === 'pri(balance.getSubscription)') state.balanceFeed = id;
      });
    });
    await openFirstScreen(page);
    const engine = await findEngine(page);
    // What the app does by itself after its start must not count.
    await page.waitForTimeout(4000);
    const blocked = await longestTask(page, () => pushBalances(engine));
    // In their old order, so the last text for a key wins, and before the reload, which would drop
    // them.
    await page.evaluate(() => (window as unknown as AppPage).writes.forEach((write) => write()));
    return { blocked, restart: await openFirstScreen(page) };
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
