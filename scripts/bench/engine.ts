/*
 * Compares the engine with the least that a page could do: its load against a page with only the
 * cryptography, and its ping against a bare listener. Both pages write the moment they are ready
 * to the same field of their window, so one function can wait for either. The engine's replies
 * arrive at a substitute channel, which also carries out the restore that the engine asks for
 * during its start. The functions that open the pages serve the keyring benchmark too.
 */
import type { Browser, Page } from '@playwright/test';
import { medianOf, onSlowPhone, type Measurement } from './measure.ts';
import { serveBarePage } from './serveBarePage.ts';

const BARE_PORT = 4174;
const ENGINE = 'http://localhost:9135/site/index.html?platform=android';

/** Loads the cryptography that the engine cannot do without, and nothing else. */
const bareScript = `
  import { cryptoWaitReady, scryptEncode } from '@polkadot/util-crypto';
  import { Keyring } from '@polkadot/keyring';
  cryptoWaitReady().then(() => {
    window.keyring = new Keyring();
    window.scryptEncode = scryptEncode;
    window.readyAt = performance.now();
  });`;

/**
 * Holds the promise and not a flag, so later calls wait for the same server and do not start a
 * second one on the port.
 */
let bareSite: Promise<void> | undefined;

export async function openBarePage(page: Page) {
  await (bareSite ??= serveBarePage(bareScript, BARE_PORT));
  await page.goto(`http://localhost:${BARE_PORT}`);
}

/** The engine's page alone; what it sends to the app goes to this substitute for the phone's channel. */
export async function openEngine(page: Page) {
  // An init script runs before the page's own scripts and again after each reload, so the channel
  // is there for the engine's first reply.
  await page.addInitScript(() => {
    const state = window as unknown as { readyAt?: number; onReply?: (id: string) => void };
    const send = (id: string, message: string, request: unknown) => window.postMessage({ id, message, request }, '*');
    Object.assign(window, {
      ReactNativeWebView: {
        postMessage(text: string) {
          const { id, response } = JSON.parse(text) as { id: string; response?: { status?: string } };
          if (response?.status === 'require_restore') send('restore', 'mobile(storage.restore)', {});
          // performance.now() counts from the start of the navigation, so this is the load time
          // itself.
          if (response?.status === 'crypto_ready') state.readyAt = performance.now();
          // Whoever waits for a reply puts a function here. There is one slot, so a new waiter
          // replaces the one before.
          state.onReply?.(id);
        },
      },
    });
  });
  await page.goto(ENGINE);
}

export const readyAt = async (page: Page) => {
  // Goes on as soon as the field is set; until then it is undefined and the wait continues.
  const handle = await page.waitForFunction(() => (window as unknown as { readyAt?: number }).readyAt);
  return Number(await handle.jsonValue());
};

const timeToReady = (browser: Browser, open: (page: Page) => Promise<unknown>) =>
  medianOf(9, () =>
    onSlowPhone(browser, async (page) => {
      await open(page);
      return readyAt(page);
    }),
  );

/** Window messages there and back: answered by the engine, or by a bare listener that does nothing else. */
const pingTime = (browser: Browser, isBare: boolean) =>
  onSlowPhone(browser, async (page) => {
    await openEngine(page);
    await readyAt(page);
    return page.evaluate(async (bare) => {
      const state = window as unknown as {
        onReply?: (id: string) => void;
        ReactNativeWebView: { postMessage(text: string): void };
      };
      // The bare answer takes the same way back through the substitute channel, so both figures
      // include the same parsing and the difference is the engine's own work.
      if (bare) {
        window.addEventListener('message', ({ data }: MessageEvent<{ id: string; message: string }>) => {
          if (data.message === 'bare')
            state.ReactNativeWebView.postMessage(JSON.stringify({ id: data.id, response: 'mobile:ping' }));
        });
      }
      const times = 500;
      const start = performance.now();
      for (let i = 0; i < times; i++) {
        await new Promise<void>((resolve) => {
          const id = `ping-${i}`;
          state.onReply = (replied) => replied === id && resolve();
          window.postMessage({ id, message: bare ? 'bare' : 'mobile(ping)', request: null }, '*');
        });
      }
      // The pings run one after another, so this is the mean of single trips: 250 ms for 500 of
      // them gives 0.5.
      return (performance.now() - start) / times;
    }, isBare);
  });

export const measureEngine: Measurement = async (browser) => {
  const bareReady = await timeToReady(browser, openBarePage);
  const ready = await timeToReady(browser, openEngine);
  return [
    { what: 'engine: page load to "crypto_ready"', value: ready, unit: 'ms', bare: bareReady, goal: 1.3 },
    {
      what: 'engine: a ping there and back',
      value: await pingTime(browser, false),
      unit: 'ms',
      bare: await pingTime(browser, true),
      goal: 2,
    },
  ];
};
