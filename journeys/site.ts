import { expect, type Frame, type Page } from '@playwright/test';
import { createWalletClient, custom, type EIP1193RequestFn } from 'viem';
import { sepolia } from 'viem/chains';
import '../src/platform/browserDevice.ts';
import { localWorld } from '../dev/world/settings.ts';
import { unlock } from './engineFrame.ts';

export const addressOf = (site: string) => `http://${site}.localhost:${localWorld.dAppsPort}/`;

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const row = (page: Page, address: string) =>
  page.getByRole('button', { name: new RegExp(`${address.slice(0, 4)}….*${address.slice(-4)}`) });

/** The user gives the site that asks one account. */
export async function allow(page: Page, address: string): Promise<void> {
  await row(page, address).tap();
  await button(page, 'Connect').tap();
}

/** Opens a site in the shown tab of the wallet's browser. Each name is a site of the local world. */
export async function visit(page: Page, site: string): Promise<Frame> {
  const url = addressOf(site);
  await page.evaluate((address) => window.device?.openRoute('BrowserTabsManager', { url: address }), url);
  const find = () => page.frames().findLast((frame) => frame.url() === url);
  const readState = () => find()?.evaluate(() => 'Quillet' in window && document.readyState);
  // On a slowed processor, as the measurements use it, a first page takes its time.
  await expect.poll(readState, { timeout: 30_000 }).toBe('complete');
  return find()!;
}

/** Has the browser find these sites open, as after a restart. */
export async function keepTabs(page: Page, sites: string[]): Promise<void> {
  const tabs = sites.map((site, index) => ({ id: `tab-${index}`, url: addressOf(site) }));
  const record = { activeTab: 'tab-0', tabs, _persist: { version: -1, rehydrated: true } };
  await page.evaluate((text) => localStorage.setItem('fast-store:persist:browser', `'${text}`), JSON.stringify(record));
  await page.reload();
  await unlock(page);
}

/** In the overview. */
export const pickTab = (page: Page, index: number): Promise<void> =>
  page
    .getByRole('button', { name: /^\S+:\d+$/ })
    .nth(index)
    .tap();

/** Asks as the script in the page does, under an id that the page chooses. */
export async function ask(site: Frame, message: string, request: unknown, id?: string): Promise<unknown> {
  // Errors of the page itself would come with a text around them.
  const { response, error } = await site.evaluate(
    (envelope) =>
      new Promise<{ response?: unknown; error?: string }>((resolve) => {
        const listen = ({ data }: MessageEvent) => {
          if (data.origin !== 'tarvo-content' || data.id !== envelope.id) return;
          window.removeEventListener('message', listen);
          resolve(data);
        };
        window.addEventListener('message', listen);
        window.postMessage({ ...envelope, origin: 'tarvo-page' }, '*');
      }),
    { id: id ?? `journey-${Math.random()}`, message, request },
  );
  if (error !== undefined) throw new Error(error);
  return response;
}

/** A site whose script is the journey's own. */
export async function openSite(page: Page, name: string) {
  const site = await visit(page, name);
  const request = async ({ method, params }: { method: string; params?: unknown }): Promise<unknown> => {
    const answer = (await ask(site, 'evm(request)', { method, params })) as {
      result?: unknown;
      error?: { message: string };
    };
    if (answer.error) throw Object.assign(new Error(answer.error.message), answer.error);
    return answer.result;
  };
  const client = createWalletClient({
    chain: sepolia,
    transport: custom({ request: request as EIP1193RequestFn }, { retryCount: 0 }),
  });
  return { site, ask: (message: string, data: unknown) => ask(site, message, data), client };
}
