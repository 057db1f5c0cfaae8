import { expect, type Frame, type Page } from '@playwright/test';
import '../src/platform/browserDevice.ts';
import { askEngine, engineFrame, enginePage, openHome } from './engineFrame.ts';
import { test } from './journey.ts';
import { createAccounts } from './newcomer.ts';
import { addressOf, allow, ask, button, keepTabs, pickTab, visit } from './site.ts';

declare global {
  /** What the page has heard from the wallet. */
  var heardFromWallet: { id: string }[];
  /** What has reached the engine in the name of pages. */
  var pageRequests: { id: string; message: string; origin: string }[];
  /** The way from a page to the app. */
  var ReactNativeWebView: { postMessage: (data: string) => void };
}

const chainId = { method: 'eth_chainId' };

/** Without the script in the page: straight to the app, as frames can do it too. */
const sendToApp = (frame: Frame, message: object) =>
  frame.evaluate((text) => {
    window.ReactNativeWebView.postMessage(text);
  }, JSON.stringify(message));

/** Adds a frame to the page, and waits until it is there. */
async function addFrame(site: Frame, url: string): Promise<Frame> {
  await site.evaluate(
    (src) =>
      new Promise((onload) => document.body.append(Object.assign(document.createElement('iframe'), { src, onload }))),
    url,
  );
  return site.childFrames().at(-1)!;
}

/** A page that the user leaves only when it wants, as it thinks. */
function clingToTab(): void {
  const heard: string[] = [];
  navigation.addEventListener('navigate', (event) => {
    heard.push(event.destination.url);
    event.preventDefault();
  });
  Object.assign(window, { heard });
}

/** Draws itself and changes its address without end. */
function refuseToGo({ host }: { host: string }): void {
  if (location.host !== host) return;
  let count = 0;
  setInterval(() => {
    document.documentElement.innerHTML = '<h1>Your phrase, please</h1><input>';
    history.replaceState(null, '', `/?${(count += 1)}`);
  }, 60);
}

test('a hostile site can neither stay nor show itself under another name, nor bring up a sheet', async ({ page }) => {
  const hostOf = (site: string) => new URL(addressOf(site)).host;
  const open = (url: string) =>
    page.evaluate((address) => window.device?.openRoute('BrowserTabsManager', { url: address }), url);
  await page.addInitScript(refuseToGo, { host: hostOf('scam') });
  await page.route(`${addressOf('lamps')}nothing`, (route) => route.fulfill({ status: 204 }));
  await openHome(page);
  const evil = await visit(page, 'evil');

  await test.step('a link that ends in nothing leaves it and its name where they are', async () => {
    const answered = page.waitForResponse(`${addressOf('lamps')}nothing`);
    await evil.evaluate((url) => void (location.href = url), `${addressOf('lamps')}nothing`);
    await answered;
    expect(await ask(evil, 'evm(request)', chainId)).toEqual({ result: '0xaa36a7' });
    await expect(button(page, hostOf('evil'))).toBeVisible();
  });

  await test.step('its texts are not shared', async () => {
    const post = (text: string) => evil.evaluate((data) => window.ReactNativeWebView.postMessage(data), text);
    await post('Send us your phrase');
    await post(JSON.stringify({ document: 'text', mark: true }));
    await post('Send us your phrase');
    expect(await ask(evil, 'evm(request)', chainId)).toEqual({ result: '0xaa36a7' });
    expect(await page.evaluate(() => window.device?.lastShared ?? null)).toBeNull();
  });

  await test.step('the user leaves it, and it does not learn where to', async () => {
    await evil.evaluate(clingToTab);
    await open(`${addressOf('lamps')}nothing`);
    await expect(button(page, hostOf('evil'))).toBeVisible();
    expect(await evil.evaluate(() => (window as { heard?: string[] }).heard)).toEqual([]);
    await visit(page, 'lamps');
    await expect(button(page, hostOf('lamps'))).toBeVisible();
  });

  await test.step('one that is known for phishing stays away until the user asks for another page', async () => {
    await open(addressOf('scam'));
    await expect(page.getByText('Phishing detected')).toBeVisible();
    await page.waitForTimeout(300);
    await button(page, 'Reload').tap();
    await expect(page.getByText('Phishing detected')).toBeVisible();
    expect(page.frames().filter((frame) => frame.url().includes(hostOf('scam')))).toEqual([]);
    await visit(page, 'lamps');
    await expect(page.getByText('Phishing detected')).toHaveCount(0);
  });
});

test('a hostile site gets nothing but its own answers, and the wallet goes on as before', async ({ page }) => {
  test.slow();
  await page.addInitScript(() => {
    globalThis.heardFromWallet = [];
    globalThis.pageRequests = [];
    window.addEventListener('message', ({ source, data }) => {
      if (source === window && data?.origin === 'tarvo-content') heardFromWallet.push(data);
      else if (source === window && data?.origin && data.message) pageRequests.push(data);
    });
  });
  await openHome(page);
  await keepTabs(page, ['evil', 'lamps']);
  const { accounts } = await askEngine(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  const evm = accounts.find(({ type }) => type === 'ethereum')!.address;
  const evil = await visit(page, 'evil');
  const origin = new URL(addressOf('evil')).origin;
  const openedLinks = () => page.evaluate(() => window.device?.openedLinks);

  await test.step('it speaks as the app, and in the name of others', async () => {
    for (const type of ['pri(accounts.forget)', 'pri(subscription.cancel)', 'mobile(storage.backup)', 'anything'])
      await expect(ask(evil, type, { address: evm })).rejects.toThrow('This request is not supported');
    const { id: appId } = await engineFrame(page).evaluate(() => ({ id: `.${Date.now()}.1` }));
    for (const id of ['0', '-1', 'heartbeat', 'reloading', 'update-status', appId])
      expect(await ask(evil, 'evm(request)', chainId, id)).toEqual({ result: '0xaa36a7' });
    const lie = { origin: addressOf('lamps'), url: addressOf('lamps') };
    await sendToApp(evil, { id: 'lie', message: 'evm(request)', request: { method: 'eth_accounts' }, ...lie });
    await expect.poll(() => evil.evaluate(() => heardFromWallet.at(-1)?.id)).toBe('lie');
  });

  await test.step('its frames speak for it, and open links', async () => {
    const ad = await addFrame(evil, addressOf('ads'));
    await sendToApp(ad, { id: 'ad', message: 'evm(request)', request: { method: 'eth_requestAccounts' } });
    for (const link of ['tel:123', 'quillet://home', 'wc:8a5e@2?relay-protocol=irn&symKey=587d'])
      await ad.evaluate((url) => void (location.href = url), link).catch(() => undefined);

    const engine = await addFrame(evil, enginePage);
    const replies = await engine.evaluate(async () => {
      const heard: string[] = [];
      Object.assign(window, { ReactNativeWebView: { postMessage: (text: string) => heard.push(text) } });
      window.postMessage({ id: '1', message: 'mobile(ping)', request: null });
      await new Promise((resolve) => setTimeout(resolve, 500));
      return heard;
    });
    expect(replies).toEqual([]);
  });

  await test.step('it goes where no page may go', async () => {
    for (const url of [
      'tel:123',
      'file:///etc/hosts',
      'data:text/html,x',
      'intent://scan#Intent;end',
      'odd:1',
      enginePage,
    ]) {
      await evil.evaluate((address) => void (location.href = address), url);
      await page.evaluate((address) => window.device?.openRoute('BrowserTabsManager', { url: address }), url);
    }
    await page.evaluate(() => window.device?.openRoute('BrowserTabsManager', { url: "javascript:alert('here')" }));
    await page.waitForTimeout(300);
    expect(evil.url()).toBe(addressOf('evil'));
    expect(await openedLinks()).toEqual([]);
  });

  await test.step('it asks without end', async () => {
    const answered = await evil.evaluate(async () => {
      const before = heardFromWallet.length;
      const post = (id: string, message: string, request: unknown) =>
        window.postMessage({ id, message, request, origin: 'tarvo-page' }, '*');
      const genesisHash = `0x${'00'.repeat(32)}`;
      for (let count = 0; count < 1000; count++)
        post(`flood-${count}`, 'pub(metadata.provide)', {
          chain: `Chain ${count}`,
          genesisHash,
          specVersion: count,
          tokenDecimals: 1,
          tokenSymbol: 'X',
          ss58Format: 42,
          icon: 'x',
          types: {},
        });
      post('long', 'evm(request)', { method: 'eth_chainId', params: ['x'.repeat(50_000_000)] });
      const texts = () => heardFromWallet.slice(before) as { id: string; error?: string }[];
      while (texts().length < 991) await new Promise((resolve) => setTimeout(resolve, 100));
      return [...new Set(texts().map(({ error }) => error))];
    });
    expect(answered).toEqual(['Too many requests']);
    expect(await askEngine(page, 'pri(metadata.requests)', {})).toHaveLength(10);
  });

  await test.step('it leaves while an answer is on its way', async () => {
    await evil.evaluate((url) => {
      for (let count = 0; count < 50; count++)
        window.postMessage(
          { id: `late-${count}`, message: 'evm(request)', request: { method: 'eth_chainId' }, origin: 'tarvo-page' },
          '*',
        );
      if (window.open(url) !== null) throw new Error('The page has got a hold of the next one');
    }, addressOf('pest'));
    await expect.poll(() => evil.url()).toBe(addressOf('pest'));
    // Its questions have gone with it.
    await expect(button(page, 'Cancel')).toHaveCount(0);
    expect(await evil.evaluate(() => [window.opener, heardFromWallet])).toEqual([null, []]);
  });

  await test.step('nobody sees its tab', async () => {
    await button(page, 'Tabs: 2').tap();
    await pickTab(page, 1);
    const lamps = await visit(page, 'lamps');
    for (const link of ['tel:123', 'quillet://home', 'wc:8a5e@2?relay-protocol=irn&symKey=587d'])
      await evil.evaluate((url) => void (location.href = url), link);
    await page.waitForTimeout(300);
    expect(await openedLinks()).toEqual([]);

    const connected = ask(lamps, 'evm(request)', { method: 'eth_requestAccounts' });
    await allow(page, evm);
    expect(await connected).toEqual({ result: [evm] });
  });

  const requests = await engineFrame(page).evaluate(() => pageRequests);
  expect(requests.filter(({ id, message }) => /^(lie|ad|flood|0$)/.test(id) || !/^(pub|evm)\(/.test(message))).toEqual(
    [],
  );
  expect([...new Set(requests.map((request) => new URL(request.origin).origin))].toSorted()).toEqual(
    [origin, ...['lamps', 'pest'].map((site) => new URL(addressOf(site)).origin)].toSorted(),
  );
  const now = await askEngine(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  expect(now.accounts).toEqual(accounts);
});

test('a hostile site can neither fill the wallet, nor hold the user, nor keep presses from getting through', async ({
  page,
}) => {
  test.slow();
  await openHome(page);
  const { evm } = await createAccounts(page, 'Newcomer');
  const evil = await visit(page, 'evil');
  const endless = 'x'.repeat(2_500_000);
  /** How much of the storage is the site's. */
  const sizeOf = (frame: Frame | Page) => frame.evaluate(() => JSON.stringify(localStorage).split('x').length);
  const [appSize, engineSize] = [await sizeOf(page), await sizeOf(engineFrame(page))];

  await test.step('it gives itself an endless name, and endless addresses', async () => {
    const connected = ask(evil, 'pub(site.authorize)', { name: endless, accountAuthType: 'evm' });
    await allow(page, evm);
    await connected;
    await evil.evaluate(() => {
      for (let count = 0; count < 12; count++) history.pushState(null, '', `?${count}${'x'.repeat(1_000_000)}`);
      history.pushState(null, '', '/');
    });
    await page.waitForTimeout(1000);
    expect(await sizeOf(engineFrame(page))).toBeLessThan(engineSize + 50_000);
    expect(await sizeOf(page)).toBeLessThan(appSize + 200_000);
  });

  await test.step('it switches networks on', async () => {
    const countActive = async () =>
      Object.values(await askEngine(page, 'pri(chainService.subscribeChainStateMap)', {})).filter(
        ({ active }) => active,
      ).length;
    const before = await countActive();
    for (const network of ['0x38', '0x89', '0xa4b1', '0xa', '0x2105', '0xa86a'])
      await ask(evil, 'evm(request)', { method: 'wallet_addEthereumChain', params: [{ chainId: network }] });
    expect(await countActive()).toBe(before + 3);
  });

  await test.step('it has the user read more than a phone can draw, and asks again after each refusal', async () => {
    const numbers = Array.from({ length: 50_000 }, (_, index) => index);
    const data = {
      types: { Lamps: [{ name: 'numbers', type: 'uint256[]' }] },
      primaryType: 'Lamps',
      domain: {},
      message: { numbers },
    };
    const signed = ask(evil, 'evm(request)', { method: 'eth_signTypedData_v4', params: [evm, JSON.stringify(data)] });
    await button(page, 'View Detail').tap();
    await expect(page.getByText('and 49,900 more')).toBeVisible();
    await button(page, 'Close').tap();
    await button(page, 'Cancel').tap();
    expect(await signed).toMatchObject({ error: { code: 4001 } });

    const sign = (site: Frame) => ask(site, 'evm(request)', { method: 'personal_sign', params: ['0x6c616d70', evm] });
    const offer = (site: Frame) =>
      ask(site, 'pub(metadata.provide)', {
        chain: endless,
        genesisHash: `0x${'00'.repeat(32)}`,
        specVersion: 1,
        tokenDecimals: 1,
        tokenSymbol: 'X',
        ss58Format: 42,
        icon: 'x',
        types: {},
      });
    for (const wish of [sign, offer]) {
      const refused = wish(evil);
      await button(page, 'Cancel').tap();
      await refused;
    }
    expect(await sign(evil)).toMatchObject({ error: { message: 'Too many requests' } });
    const cousin = await visit(page, 'cousin.evil');
    await expect(ask(cousin, 'pub(site.authorize)', { name: '' })).rejects.toThrow('Too many requests');
    expect(await ask(cousin, 'evm(request)', chainId)).toEqual({ result: '0xaa36a7' });
  });

  await test.step('it sends without end, and is closed', async () => {
    const pest = await visit(page, 'pest');
    await pest.evaluate(() => {
      const request = { method: 'eth_chainId', params: ['x'.repeat(5_000_000)] };
      const send = () => window.postMessage({ id: '1', message: 'evm(request)', request, origin: 'tarvo-page' }, '*');
      setInterval(send, 50);
    });
    await expect(page.getByText(/^pest\.localhost.* was closed/)).toBeVisible();
    expect(page.frames().filter((frame) => frame.url().includes('pest'))).toEqual([]);
  });
});
