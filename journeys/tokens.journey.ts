import { localWorld } from '../dev/world/settings.ts';
import { askEngine, openHome, unlock } from './engineFrame.ts';
import { expect, type Page, test } from './journey.ts';
import { prepareAnswers } from './preparedAnswers.ts';

const total = (page: Page) => page.getByRole('button').filter({ hasText: /^(\*\*\*|\$|–)/ });

const address = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const ETH = 'ethereum-NATIVE-ETH';
const USDC = 'ethereum-ERC20-USDC-0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48';
const USDT = 'ethereum-ERC20-USDT-0xdAC17F958D2ee523a2206206994597C13D831ec7';
/** A wallet with tokens of value, which the local chains don't have. */
async function openPortfolio(page: Page, state: 'ready' | 'error' = 'ready') {
  const balanceOf = (tokenSlug: string, free: string) => [
    tokenSlug,
    { address, tokenSlug, state, free: state === 'ready' ? free : '0', locked: '0' },
  ];
  await prepareAnswers(page, {
    'pri(networkMode.getEth)': 'mainnet',
    'pri(networkMode.getBtc)': 'mainnet',
    'pri(chainService.subscribeChainStateMap)': { ethereum: { slug: 'ethereum', active: true, currentProvider: '' } },
    'pri(assetSetting.getSubscription)': Object.fromEntries([ETH, USDC, USDT].map((slug) => [slug, { visible: true }])),
    'pri(balance.getSubscription)': {
      details: {
        [address]: Object.fromEntries([
          balanceOf(USDT, '0'),
          balanceOf(USDC, '250000000'),
          balanceOf(ETH, '1500000000000000000'),
        ]),
      },
    },
    'pri(price.getSubscription)': {
      currency: 'USD',
      currencyData: { label: 'United States Dollar', symbol: '$', isPrefix: true },
      priceMap: { ethereum: 2000, 'usd-coin': 1, tether: 1 },
      price24hMap: { ethereum: 1900, 'usd-coin': 1, tether: 1 },
      exchangeRateMap: {},
      ready: true,
    },
  });
  await openHome(page);
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address });
}

const rows = (page: Page) => page.getByRole('button').filter({ hasText: /^(ETH|USD[CT])/ });

test('the tokens stand by value under their total, hidden until the user wants to see them', async ({ page }) => {
  await openPortfolio(page);
  await expect(rows(page)).toHaveText([/^ETH/, /^USDC/, /^USDT/]);
  await expect(page.getByText(/3,250|150|4\.83/)).toHaveCount(0);

  await total(page).tap();
  await expect(total(page)).toHaveText('$3,250+ $150+ 4.83 %');
  await expect(rows(page)).toHaveText(['ETH$2,0001.5$3,000', 'USDC$1250$250', 'USDT$10$0']);

  await page.reload();
  await unlock(page);
  await expect(total(page)).toContainText('$3,250');
  await total(page).tap();
  await expect(total(page)).toHaveText('******************');
  await expect(rows(page).first()).toContainText('******');
});

test('a dash stands for a balance that was never heard of', async ({ page }) => {
  await openPortfolio(page, 'error');
  await expect(rows(page)).toHaveCount(3);
  await total(page).tap();
  await expect(total(page)).toHaveText('––');
  await expect(rows(page)).toHaveText([/^ETH.*––$/, /^USDC.*––$/, /^USDT.*––$/]);
});

test('a pull has the engine fetch the balances again, once at a time', async ({ page }) => {
  const reloads: string[] = [];
  page.on('console', (line) => {
    if (line.text().startsWith('reload ')) reloads.push(line.text());
  });
  await page.addInitScript(() => {
    window.addEventListener('message', ({ source, data }) => {
      if (source === window && data.message === 'pri(cron.reload)') console.log(`reload ${data.request.data}`);
    });
  });
  await openPortfolio(page);
  await expect(rows(page)).toHaveCount(3);

  const devTools = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    devTools.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 200, y }] : [] });
  for (let pulls = 0; pulls < 2; pulls++) {
    await touch('touchStart', 300);
    for (let y = 320; y <= 460; y += 20) await touch('touchMove', y);
    await touch('touchEnd');
  }
  await expect.poll(() => reloads).toEqual(['reload balance']);
});

test('what others send to a watched account shows by itself, and can only be watched', async ({ page }) => {
  await openHome(page);
  const watched = `0x${crypto.randomUUID().replaceAll('-', '').padEnd(40, '7')}`;
  await askEngine(page, 'pri(accounts.create.externalV2)', {
    name: 'Watched',
    address: watched,
    genesisHash: '',
    isEthereum: true,
    isAllowed: true,
    isReadOnly: true,
  });
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: watched });
  await total(page).tap();
  const ether = page.getByRole('button').filter({ hasText: /^ETH/ });
  await expect(ether).toHaveText('ETH$00$0');

  // The local chain signs for its own accounts.
  const call = async (method: string, params: unknown[]) => {
    const body = JSON.stringify({ jsonrpc: '2.0', id: 1, method, params });
    const headers = { 'content-type': 'application/json' };
    const response = await fetch(`http://127.0.0.1:${localWorld.evmPort}`, { method: 'POST', headers, body });
    return ((await response.json()) as { result: string[] }).result;
  };
  const [from] = await call('eth_accounts', []);
  await call('eth_sendTransaction', [{ from, to: watched, value: `0x${1_250_000_000_000_000_000n.toString(16)}` }]);
  await expect(ether).toHaveText('ETH$01.25$0');

  await page.getByRole('button', { name: 'Send' }).tap();
  await expect(page.getByText('The account you are using is watch-only')).toBeVisible();
});
