import { feeds } from '../src/core/messages/contract.ts';
import '../src/platform/browserDevice.ts';
import { askEngine, engineFrame, isEnginePage, openHome, signIn } from './engineFrame.ts';
import { expect, type Page, test } from './journey.ts';

interface Envelope {
  id: string;
  message: string;
}

/** Writes down what crosses the bridge: statuses as they are reported, requests as they arrive. */
async function recordBridge(page: Page) {
  const bridge: (string | Envelope)[] = [];
  // Through the console, which keeps the order.
  page.on('console', (line) => {
    if (line.text().startsWith('bridge ')) bridge.push(JSON.parse(line.text().slice('bridge '.length)));
  });
  await page.addInitScript(() => {
    const record = (entry: unknown) => console.log(`bridge ${JSON.stringify(entry)}`);
    window.addEventListener('message', ({ data, source }) => {
      // In the engine's frame requests come from the page itself, in the app's page replies from the frame.
      if (source === window && typeof data.message === 'string') record({ id: data.id, message: data.message });
      if (source === window || typeof data !== 'string') return;
      // What the engine's page posts follows in a line of its own.
      const reply = data.slice(data.indexOf('\n') + 1);
      if (reply === '') return;
      const { id, response } = JSON.parse(reply);
      if (id === '0') record(response.status);
    });
  });
  return bridge;
}

/** Those that the app opens as soon as the engine is ready, in their fixed order. */
const firstFeeds = Object.entries(feeds)
  .filter(([, start]) => start === 'at once')
  .map(([type]) => type);

const subscriptions = (bridge: (string | Envelope)[]) =>
  bridge.filter((entry) => typeof entry === 'object' && entry.message in feeds) as Envelope[];

test('the first start asks the engine in order and ends at the sign-in, without a glimpse of the tabs', async ({
  page,
}) => {
  const bridge = await recordBridge(page);
  await page.addInitScript(() => {
    new MutationObserver(() => {
      if (document.querySelector('[role=tablist]')) document.title = 'The tabs were there';
    }).observe(document, { childList: true, subtree: true });
  });
  await page.goto('/');
  await expect(signIn(page)).toBeVisible();

  await expect
    .poll(() =>
      bridge.map((entry) => (typeof entry === 'string' ? entry : entry.message)).slice(0, 3 + firstFeeds.length),
    )
    .toEqual(['require_restore', 'mobile(storage.restore)', 'crypto_ready', ...firstFeeds]);
  expect(await page.title()).not.toBe('The tabs were there');
});

test('a reload of the engine keeps the subscriptions under their ids', async ({ page }) => {
  const bridge = await recordBridge(page);
  await openHome(page);
  const ids = () => subscriptions(bridge).map(({ id }) => id);
  const idsOfThisStart = ids().slice(-firstFeeds.length).toSorted();
  bridge.length = 0;

  // The engine restarts when the network comes back. The machine itself may have none at first.
  await page.evaluate(() => {
    window.device?.setNetwork(true);
    window.device?.setNetwork(false);
    window.device?.setNetwork(true);
  });
  await expect.poll(() => ids().toSorted()).toEqual(idsOfThisStart);
  await expect(page.getByText('Invite')).toBeVisible();
});

test('a new account is on disk when it is answered, though the web view had lost its database', async ({ page }) => {
  await openHome(page);
  await engineFrame(page).evaluate(() => {
    const whole = Object.getOwnPropertyDescriptor(IDBDatabase.prototype, 'transaction')!;
    IDBDatabase.prototype.transaction = () => {
      Object.defineProperty(IDBDatabase.prototype, 'transaction', whole);
      throw new Error('Connection to Indexed Database server lost');
    };
  });
  await askEngine(page, 'pri(accounts.create.substrate.silent)', { name: 'Two', isAllowed: true, types: ['sr25519'] });
  // Nor does a database that no longer answers keep the app from its backup of the keys.
  await engineFrame(page).evaluate(() => {
    IDBObjectStore.prototype.getAll = () => new EventTarget() as IDBRequest;
  });
  const { storage } = await askEngine(page, 'mobile(storage.backup)', {});
  expect(storage).toContain('Two');

  await engineFrame(page).evaluate(() => localStorage.clear());
  await page.reload();
  await page.getByText('Unlock', { exact: true }).waitFor();
  const { accounts } = await askEngine(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  expect(accounts.map(({ name }) => name)).toEqual(['ALL', 'Ada', 'Ada', 'Two']);
});

test('an engine that does not start ends in a message with a way to try again', async ({ page }) => {
  await page.clock.install();
  await page.route(isEnginePage, (route) => route.abort());
  await page.goto('/');
  // The app's timeout starts with its first spinner.
  await page.locator('#root svg').first().waitFor();
  await page.clock.runFor(31_000);
  await expect(page.getByText('An error occurred, please try again')).toBeVisible();

  await page.unroute(isEnginePage);
  await page.getByText('Reload background').click();
  await page.clock.runFor(5_000);
  await expect(signIn(page)).toBeVisible();
});
