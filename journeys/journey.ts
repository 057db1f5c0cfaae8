import { type BrowserContext, expect, type Page, test as base } from '@playwright/test';

export * from '@playwright/test';

const STRAY_TEXT = 'Text outside of a text element: ';

/** The browser draws a text that stands directly in a view; on phones it ends the app. */
function reportStrayTexts({ app, prefix }: { app: string | undefined; prefix: string }): void {
  // Sites that the app shows may do as they like.
  if (window.location.origin !== app) return;
  const check = (text: Node) => {
    // Views alone are laid out this way.
    const isInView = text.parentElement && getComputedStyle(text.parentElement).display === 'flex';
    if (text.nodeValue && isInView) console.error(prefix + text.nodeValue);
  };
  new MutationObserver((changes) => {
    for (const { target, addedNodes } of changes) {
      for (const changed of [target, ...addedNodes]) {
        if (changed.nodeType === Node.TEXT_NODE) check(changed);
      }
      for (const added of addedNodes) {
        const texts = document.createTreeWalker(added, NodeFilter.SHOW_TEXT);
        while (texts.nextNode()) check(texts.currentNode);
      }
    }
  }).observe(document, { subtree: true, childList: true, characterData: true });
}

/** Runs `use` and fails for what only phones would find wrong with a screen. */
async function watch(context: BrowserContext, app: string | undefined, use: () => Promise<void>): Promise<void> {
  const strayTexts = new Set<string>();
  context.on('console', (message) => {
    if (message.text().startsWith(STRAY_TEXT)) strayTexts.add(message.text());
  });
  await context.addInitScript(reportStrayTexts, { app, prefix: STRAY_TEXT });
  // The machine may be without internet. Journeys that are about that pull `device.setNetwork`.
  await context.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: true }));
  await use();
  expect([...strayTexts]).toEqual([]);
}

/** The test of all journeys. `otherPhone` has a wallet of its own. */
export const test = base.extend<{ otherPhone: Page }>({
  context: async ({ context, baseURL }, use) => {
    await watch(context, baseURL, () => use(context));
  },
  otherPhone: async ({ browser, baseURL }, use) => {
    const context = await browser.newContext();
    await watch(context, baseURL, async () => use(await context.newPage()));
    await context.close();
  },
});

/** Of several buttons with this name the last, which belongs to the newest screen or sheet. */
export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

/**
 * Presses the button in front. `tap` holds on to the first one that it finds, and a screen that is being left shows its
 * own for one more frame.
 */
export async function press(page: Page, name: string | RegExp): Promise<void> {
  await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))));
  // Unlike `tap` it looks again until there is one.
  await button(page, name).waitFor();
  await button(page, name).tap();
}

/** Settles once the app has written this down: a journey ends the app sooner after a change than any person can. */
export const isStored = (page: Page, text: RegExp) =>
  expect.poll(() => page.evaluate(() => Object.values(localStorage).join())).toMatch(text);
