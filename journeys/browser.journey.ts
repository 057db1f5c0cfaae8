import { expect, type Frame, type Page, type WebSocketRoute } from '@playwright/test';
import { createPublicClient, http, parseEther } from 'viem';
import { sepolia } from 'viem/chains';
import { dApps, localWorld, substrateChains } from '../dev/world/settings.ts';
import { askEngine, engineFrame, openHome } from './engineFrame.ts';
import { test } from './journey.ts';
import { createAccounts, reportNewcomer } from './newcomer.ts';
import { addressOf, allow, ask, button, keepTabs, pickTab, visit } from './site.ts';

const chain = createPublicClient({
  chain: sepolia,
  transport: http(`http://127.0.0.1:${localWorld.evmPort}`),
});

const press = (site: Frame, name: string) => site.getByRole('button', { name, exact: true }).click();
/** What came of the last press of a button. */
const answer = (site: Frame, name: string) => site.getByRole('status', { name, exact: true });
const approve = (page: Page) => button(page, 'Approve').tap();

/** A wallet with a second account of each kind, which has coins. */
async function openWallet(page: Page) {
  await openHome(page);
  const accounts = await createAccounts(page, 'Bo');
  await reportNewcomer(accounts.substrate, accounts.evm);
  return accounts;
}

test('a shop sells a lamp, hears a no, knows its customer after a reload, and asks for the other accounts too', async ({
  page,
}) => {
  const { evm, substrate } = await openWallet(page);
  const shop = await visit(page, 'shop');
  await press(shop, 'Connect');
  await allow(page, evm);
  await expect(shop.getByText(`Customer: ${evm}`)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Connect website' })).toBeVisible();

  const before = await chain.getBalance({ address: dApps.shopkeeper });
  await press(shop, 'Buy a lamp');
  await approve(page);
  await expect(answer(shop, 'Buy a lamp')).toContainText('Receipt: 0.05 ETH, success', { timeout: 30_000 });
  expect((await chain.getBalance({ address: dApps.shopkeeper })) - before).toBe(parseEther('0.05'));

  await press(shop, 'Buy a lamp');
  await button(page, 'Cancel').tap();
  await expect(answer(shop, 'Buy a lamp')).toContainText('UserRejectedRequestError');

  await button(page, 'Reload').tap();
  await expect(shop.getByText(`Customer: ${evm}`)).toBeVisible();
  await press(shop, 'Join the lamp club');
  await allow(page, substrate);
  await expect(answer(shop, 'Join the lamp club')).toHaveText(JSON.stringify([substrate]));
  await expect(shop.getByText(`Customer: ${evm}`)).toBeVisible();
});

test('an auction names the reason for which its contract refuses a bid', async ({ page }) => {
  const { evm } = await openWallet(page);
  const auction = await visit(page, 'auction');
  await press(auction, 'Bid for the street lamp');
  await allow(page, evm);
  await expect(answer(auction, 'Bid for the street lamp')).toHaveText('The auction says: TooLate');
  await press(auction, 'Bid for the desk lamp');
  await approve(page);
  await expect(answer(auction, 'Bid for the desk lamp')).toHaveText('The bid stands', { timeout: 30_000 });
});

test('a vote finds the wallet under both of its names with one question, and gets into a block', async ({ page }) => {
  const { substrate } = await openWallet(page);
  const vote = await visit(page, 'vote');
  await press(vote, 'Sign the petition');
  await allow(page, substrate);
  await approve(page);
  await expect(answer(vote, 'Sign the petition')).toHaveText('The signature is valid');
  await expect(vote.getByText('wallets: quillet-js, polkadot-js')).toBeVisible();
  await press(vote, 'Vote for lamps');
  await approve(page);
  await expect(answer(vote, 'Vote for lamps')).toContainText('The vote is in block 0x', { timeout: 40_000 });
});

test('a page that changes its own address hears what the user changes, and a blocked one is not heard', async ({
  page,
}) => {
  const { evm } = await openWallet(page);
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: evm });
  const site = await visit(page, 'lamps');
  const connect = () => site.evaluate(() => window.Quillet!.enable().catch(({ code }: { code: number }) => code));
  const connected = connect();
  await allow(page, evm);
  expect(await connected).toEqual([evm]);

  await site.evaluate(() => {
    const heard: unknown[] = [];
    Object.assign(window, { heard });
    window.Quillet!.on('accountsChanged', (accounts) => heard.push(accounts));
    history.pushState(null, '', '/lamps?color=red#top');
  });
  await expect(button(page, 'Back')).toBeEnabled();
  const id = new URL(addressOf('lamps')).host;
  await askEngine(page, 'pri(authorize.changeSitePerSite)', { id, values: { [evm]: false } });
  await expect.poll(() => site.evaluate(() => (window as { heard?: unknown }).heard)).toEqual([[]]);

  await button(page, 'Connect website').tap();
  await expect(page.getByText('Your following account(s) are connected to this site')).toBeVisible();
  await expect(button(page, 'Confirm')).toBeDisabled();
  await page.getByRole('button', { name: /^Bo/ }).tap();
  await button(page, 'Confirm').tap();
  await expect.poll(() => site.evaluate(() => (window as { heard?: unknown }).heard)).toEqual([[], [evm]]);

  const pest = await visit(page, 'pest');
  const first = pest.evaluate(() => window.Quillet!.enable().catch(({ code }: { code: number }) => code));
  await button(page, 'Block this site').tap();
  expect(await first).toBe(4001);
  expect(await pest.evaluate(() => window.Quillet!.enable().catch(({ code }: { code: number }) => code))).toBe(4100);
  await button(page, 'Connect website').tap();
  await button(page, 'Unblock').tap();
  await expect(page.getByText('Your following account(s) are connected to this site')).toBeVisible();
  await button(page, 'Close').last().tap();
});

test('two tabs with the same page and the same ids get their own answers, and one that leaves asks no more', async ({
  page,
}) => {
  const { evm } = await openWallet(page);
  await keepTabs(page, ['lamps', 'lamps']);
  const first = await visit(page, 'lamps');
  const connected = ask(first, 'evm(request)', { method: 'eth_requestAccounts' });
  await allow(page, evm);
  await connected;
  const sign = (site: Frame, text: string) =>
    ask(
      site,
      'evm(request)',
      { method: 'personal_sign', params: [`0x${Buffer.from(text).toString('hex')}`, evm] },
      '1',
    );

  await button(page, 'Tabs: 2').tap();
  await pickTab(page, 1);
  const second = await visit(page, 'lamps');
  expect(second).not.toBe(first);
  const [one, two] = [sign(first, 'One'), sign(second, 'Two')];
  await approve(page);
  await approve(page);
  expect(await one).not.toEqual(await two);

  // The page leaves, and its question with it.
  void sign(second, 'Three').catch(() => undefined);
  await expect(button(page, 'Approve')).toBeVisible();
  await second.evaluate(() => location.reload());
  await expect(button(page, 'Approve')).toHaveCount(0);
});

test('a page that waits while the engine restarts gets an error, and its next request is heard', async ({ page }) => {
  await openWallet(page);
  const site = await visit(page, 'lamps');
  const connect = () => ask(site, 'evm(request)', { method: 'eth_requestAccounts' });
  await site.evaluate(() => document.body.appendChild(document.createElement('input')).focus());
  const lost = connect();
  await expect(button(page, 'Cancel')).toBeVisible();
  // Else the page's field would keep the keyboard up, over this button.
  await expect.poll(() => site.evaluate(() => document.activeElement?.tagName)).toBe('BODY');
  await engineFrame(page).evaluate(() => window.location.reload());
  await expect(lost).rejects.toThrow('Webview is not ready');
  const next = connect();
  await button(page, 'Cancel').tap();
  expect(await next).toMatchObject({ error: { code: 4001 } });
});

test('a visit to another app, for which Android cuts the network, costs neither a page nor the balances', async ({
  page,
}) => {
  const sockets = new Set<WebSocketRoute>();
  let isCut = false;
  await page.routeWebSocket(`ws://127.0.0.1:${substrateChains.halvernDevelopment.port}`, (socket) => {
    if (!isCut) socket.connectToServer();
    else void socket.close();
    sockets.add(socket);
  });
  const readStatus = async () =>
    (await askEngine(page, 'pri(chainService.subscribeChainStatusMap)', {}))['halvernDevelopment']?.connectionStatus;
  await openWallet(page);
  await expect.poll(readStatus).toBe('CONNECTED');
  const site = await visit(page, 'lamps');
  await site.evaluate(() => history.pushState({ basket: 3 }, '', '/basket'));
  const checkPage = async () => {
    expect(await site.evaluate(() => history.state)).toEqual({ basket: 3 });
    expect(await ask(site, 'evm(request)', { method: 'eth_chainId' })).toEqual({ result: '0xaa36a7' });
  };

  await page.evaluate(() => {
    window.device?.setAppState('background');
    window.device?.setNetwork(false);
  });
  isCut = true;
  for (const socket of sockets) await socket.close();
  await expect.poll(readStatus).not.toBe('CONNECTED');
  isCut = false;
  await page.evaluate(() => {
    window.device?.setAppState('active');
    window.device?.setNetwork(true);
  });
  await expect.poll(readStatus, { timeout: 10_000 }).toBe('CONNECTED');
  await checkPage();

  // In a tunnel, a page that is there waits beneath the picture, and one that is not comes afterwards.
  await page.evaluate(() => window.device?.setNetwork(false));
  await expect(page.getByText('No internet connection')).toBeVisible();
  await page.evaluate(() => window.device?.setNetwork(true));
  await expect(page.getByText('No internet connection')).toHaveCount(0);
  await expect(async () => checkPage()).toPass();

  await page.route(addressOf('pest'), (route) => route.abort());
  await page.evaluate((url) => window.device?.openRoute('BrowserTabsManager', { url }), addressOf('pest'));
  await expect(button(page, new URL(addressOf('pest')).host)).toBeVisible();
  await page.evaluate(() => window.device?.setNetwork(false));
  await page.unroute(addressOf('pest'));
  await page.evaluate(() => window.device?.setNetwork(true));
  await expect.poll(() => page.frames().some((frame) => frame.url() === addressOf('pest'))).toBe(true);
});

test('a link leads to its page alone, a phishing site is covered, and a site that is down can be left', async ({
  page,
}) => {
  await openHome(page);
  await keepTabs(page, ['pest']);
  const requests: string[] = [];
  page.on('request', (request) => requests.push(request.url()));
  await visit(page, 'lamps');
  expect(requests).not.toContain(addressOf('pest'));
  const open = (url: string) =>
    page.evaluate((address) => window.device?.openRoute('BrowserTabsManager', { url: address }), url);
  await open(addressOf('scam'));
  await expect(page.getByText('Phishing detected')).toBeVisible();
  await expect.poll(() => page.frames().map((frame) => frame.url())).not.toContain(addressOf('scam'));

  await visit(page, 'lamps');
  await open('http://down.localhost:4999/');
  await expect(button(page, 'down.localhost:4999')).toBeVisible();
  await expect(page.getByText('Phishing detected')).toHaveCount(0);
  await button(page, 'Reload').tap();
  const lamps = await visit(page, 'lamps');
  // The next page takes its place: the way back does not lead into it again.
  await lamps.evaluate((url) => location.replace(url), addressOf('shop'));
  await expect(button(page, new URL(addressOf('shop')).host)).toBeVisible();
  await button(page, 'Back').tap();
  await expect(button(page, 'down.localhost:4999')).toBeVisible();
});
