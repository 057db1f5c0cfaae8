import { createTestClient, http, parseAbi, walletActions } from 'viem';
import { sepolia } from 'viem/chains';
import { evmTokens, localWorld, pictures } from '../dev/world/settings.ts';
import { askEngine, openHome, unlock } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, isStored, type Page, test } from './journey.ts';
import { openNewcomer } from './newcomer.ts';

const DAY = 24 * 60 * 60 * 1000;
const fromNow = (days: number) => new Date(Date.now() + days * DAY).toISOString();
const info = (name: string) => ({ name, platforms: ['mobile'], start_time: fromNow(-1), stop_time: fromNow(100) });
const usdc = `sepolia_ethereum-ERC20-USDC-${evmTokens.USDC.address}`;

const popup = (id: string, priority: number, more: object = {}) => ({
  id,
  position: 'token',
  priority,
  repeat: 'weekly',
  info: info(id),
  content: `All about **${id}**`,
  buttons: [{ id: 1, label: 'Fine', color: 'primary' }],
  ...more,
});
const banner = (id: number, media: string) => ({
  id,
  position: 'token_detail',
  position_params: [{ property: 'tokenSlug', value: 'NATIVE-ETH' }],
  priority: id,
  info: info('Picture'),
  media,
  action: { url: `http://shop.localhost:${localWorld.dAppsPort}/?lamp=${id}&colour=red` },
});
const picture = (id: number) => `${pictures}${id}.svg`;
const question = {
  id: 1,
  position: 'send-fund',
  content: 'Do you know to whom you send?',
  confirm_label: 'Yes',
  cancel_label: 'Not now',
};

interface News {
  popups?: unknown;
  banners?: unknown;
  confirmations?: unknown;
}

/** What the service says from the next start on. */
const publish = (page: Page, news: News) =>
  page.route(/\/app-(popups|banners|confirmations)\/list\.json$/, (route) => {
    const kind = /app-(\w+)/.exec(route.request().url())?.[1] as keyof News;
    const headers = { 'Access-Control-Allow-Origin': '*' };
    const list = news[kind] ?? [];
    return route.fulfill(typeof list === 'string' ? { headers, body: list } : { headers, json: list });
  });

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();

/** The banner that stands still; the carousel holds each of them twice. */
const getWholePicture = (page: Page) =>
  page.evaluate((folder) => {
    const isWhole = ({ left, right }: DOMRect) => left >= 0 && right <= innerWidth;
    const banners = [...document.images].filter(({ src }) => src.startsWith(folder));
    return banners.find((image) => isWhole(image.getBoundingClientRect()))?.src;
  }, pictures);

async function restart(page: Page) {
  await page.reload();
  await unlock(page);
}

test('an answered pop-up comes back when its time has come', async ({ page }) => {
  await publish(page, { popups: [popup('News', 1)] });
  await openHome(page);
  const news = page.getByText('All about News');
  await expect(news).toBeVisible();
  await page.touchscreen.tap(200, 100);
  await page.keyboard.press('Escape');
  await expect(news).toBeVisible();
  await button(page, 'Fine').tap();
  await expect(news).toHaveCount(0);
  await isStored(page, /showTimes\W+1\b/);

  await page.clock.setSystemTime(Date.now() + 6 * DAY);
  await restart(page);
  await expect(button(page, 'Send')).toBeVisible();
  await page.waitForTimeout(1000);
  await expect(news).toHaveCount(0);
  await page.clock.setSystemTime(Date.now() + 8 * DAY);
  await restart(page);
  await expect(news).toBeVisible();
});

test('a pop-up for the rich waits until somebody is rich', async ({ page }) => {
  const forSavers = { 'condition-balance': [{ chain_asset: usdc, comparison: 'gte', value: 400 }] };
  await publish(page, { popups: [popup('News', 2), popup('For savers', 1, { conditions: forSavers })] });
  const { evm } = await openNewcomer(page, 'evm');
  await expect(page.getByText('All about News')).toBeVisible();
  await button(page, 'Fine').tap();

  const outside = createTestClient({
    mode: 'anvil',
    chain: sepolia,
    transport: http(`http://127.0.0.1:${localWorld.evmPort}`),
  }).extend(walletActions);
  await outside.writeContract({
    account: '0x70997970C51812dc3A010C7d01b50e0d17dc79C8',
    address: evmTokens.USDC.address,
    abi: parseAbi(['function mint(address to, uint256 value)']),
    functionName: 'mint',
    args: [evm, 200_000_000n],
    gas: 200_000n,
  });
  await expect
    .poll(async () => (await askEngine(page, 'pri(balance.getSubscription)', {})).details[evm]?.[usdc]?.free)
    .toBe('450000000');
  // One pop-up is enough for one start, and the answer to the first must be written down before the next.
  await isStored(page, /showTimes\W+1\b/);
  await restart(page);
  const forRich = page.getByText('All about For savers');
  await expect(async () => {
    // The first screen may come up before the balances do.
    if (await forRich.isHidden())
      for (const name of ['Security', 'Home']) await page.evaluate((route) => window.device?.openRoute(route), name);
    await expect(forRich).toBeVisible({ timeout: 3000 });
  }).toPass();
});

test('banners stand below their token, until they are closed', async ({ page }) => {
  await publish(page, { banners: [banner(1, picture(1)), banner(2, picture(2))] });
  await openHome(page);
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: 'ALL' });
  const banners = page.locator(`img[src^="${pictures}"]`);
  const close = button(page, 'Close');

  await button(page, /^HUSDC/).tap();
  await expect(page.getByText('Token: HUSDC')).toBeVisible();
  await page.waitForTimeout(500);
  await expect(banners).toHaveCount(0);
  await page.getByLabel('Back').last().tap();

  await button(page, /^ETH/).tap();
  for (const id of [1, 2, 1]) await expect.poll(() => getWholePicture(page)).toBe(picture(id));
  const { x = 0, y = 0 } = (await close.boundingBox()) ?? {};
  await page.touchscreen.tap(x - 100, y + 20);
  await expect(page.frameLocator('iframe[src*="lamp=1&colour=red"]').locator('body')).toBeVisible();

  await page.evaluate(() => window.device?.openRoute('Home'));
  await close.tap();
  await expect(banners).toHaveCount(0);
  await restart(page);
  await button(page, /^ETH/).tap();
  await expect(page.getByText('Token: ETH')).toBeVisible();
  await page.waitForTimeout(500);
  await expect(banners).toHaveCount(0);
});

test('a question before the first payment is answered once', async ({ page }) => {
  await publish(page, { confirmations: [question] });
  await openHome(page);
  await button(page, 'Bridge').tap();
  await expect(page.getByText(question.content)).toBeVisible();
  await button(page, 'Not now').tap();
  await expect(page.getByText(question.content)).toHaveCount(0);
  await button(page, 'Bridge').tap();
  await expect(page.getByText('Bridge Tokens')).toBeVisible();
});

test('nonsense from the service harms nobody, now or later', async ({ page }) => {
  await publish(page, {
    popups: [
      null,
      popup('Bad', 1, { buttons: 'none' }),
      popup('Silent', 1, { buttons: [], repeat: 'once' }),
      ...Array.from({ length: 5000 }, (_, id) => popup(`${id}`, 5, { position: 'nft' })),
    ],
    banners: [{ ...banner(1, 'http://localhost:1/none.png') }, { ...banner(2, ''), media: 5 }],
    confirmations: [null, { ...question, content: undefined }],
  });
  await openHome(page);
  await expect(page.getByText('All about Silent')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('All about Silent')).toHaveCount(0);
  await button(page, 'Send').tap();
  await expect(button(page, 'Receive')).not.toBeInViewport();

  await publish(page, { popups: '<html>', banners: '<html>' });
  await restart(page);
  await expect(button(page, 'Send')).toBeVisible();
  await page.route(/\.json$/, (route) => route.abort());
  await restart(page);
  await button(page, 'Send').tap();
  await expect(button(page, 'Receive')).not.toBeInViewport();
});
