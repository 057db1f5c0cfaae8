import type { Browser, BrowserContext, Page } from '@playwright/test';
import type { Files } from './Files.ts';
import type { ViewNode } from './Views.ts';

export interface PageMessage {
  messagingModuleName: unknown;
  nativeEvent: { url: string; data: string };
}

/**
 * Android's web view is Chromium, and so are these. They share one storage, like those of one app, and reach nothing but
 * the app's own file server.
 */
export class WebViews {
  /** How often the app had a page loaded, reloads among them. */
  loadCount = 0;
  private readonly pages = new Map<number, Promise<Page>>();
  private readonly context: Promise<BrowserContext>;

  constructor(
    browser: Browser,
    private readonly files: Files,
    private readonly isServing: () => boolean,
    private readonly onMessage: (message: PageMessage) => void,
  ) {
    this.context = this.prepare(browser);
  }

  /** Opens a page for each new view, and closes those whose views are gone. */
  follow(views: readonly ViewNode[]): void {
    for (const view of views) {
      if (this.pages.has(view.tag)) continue;
      // A page that opens while the phone is being closed never comes.
      const never = () => new Promise<never>(() => {});
      this.pages.set(view.tag, this.open(view).catch(never));
    }
    const tags = new Set(views.map(({ tag }) => tag));
    for (const [tag, page] of this.pages) {
      if (tags.has(tag)) continue;
      this.pages.delete(tag);
      void page.then((open) => open.close());
    }
  }

  async command({ tag }: ViewNode, command: string, [value]: unknown[]): Promise<void> {
    if (command === 'reload') this.loadCount += 1;
    const page = await this.pages.get(tag);
    // The page may be on its way to another address, or gone: a phone says nothing either.
    if (command === 'injectJavaScript') await page?.evaluate(String(value)).catch(() => undefined);
    if (command === 'reload') await page?.reload().catch(() => undefined);
  }

  /** Nobody waits for it: a busy browser may take long, and it ends with the tests anyway. */
  close(): void {
    void this.context.then((context) => context.close()).catch(() => undefined);
  }

  private async prepare(browser: Browser): Promise<BrowserContext> {
    const context = await browser.newContext();
    await context.routeWebSocket(/./, (socket) => void socket.close());
    await context.route(/./, async (route) => {
      const { host, pathname } = new URL(route.request().url());
      const file = host === '127.0.0.1:9135' && this.isServing() ? this.files.findServed(pathname) : undefined;
      // The phone may have been closed meanwhile.
      await (file ? route.fulfill({ path: file }) : route.abort()).catch(() => undefined);
    });
    return context;
  }

  private async open({ props }: ViewNode): Promise<Page> {
    this.loadCount += 1;
    const page = await (await this.context).newPage();
    await page.exposeBinding('postToApp', ({ frame }, data: string) => {
      // Of the sender Android names the origin alone.
      const { origin } = new URL(frame.url());
      this.onMessage({ messagingModuleName: props['messagingModuleName'], nativeEvent: { url: origin, data } });
    });
    await page.addInitScript('window.ReactNativeWebView = { postMessage: (data) => void postToApp(data) }');
    page.on('load', () => {
      void page.evaluate(String(props['injectedJavaScript'])).catch(() => undefined);
    });
    const { uri } = props['newSource'] as { uri: string };
    void page.goto(uri).catch(() => undefined);
    return page;
  }
}
