import { expect, type Page, test } from '@playwright/test';
import { askEngine, openHome, unlock } from './engineFrame.ts';
import { prepareAnswers } from './preparedAnswers.ts';

const address = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const ETH = 'ethereum-NATIVE-ETH';
const USDC = 'ethereum-ERC20-USDC-0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48';
const USDT = 'ethereum-ERC20-USDT-0xdAC17F958D2ee523a2206206994597C13D831ec7';
const balanceOf = (tokenSlug: string, free: string) => [
  tokenSlug,
  { address, tokenSlug, state: 'ready' as const, free, locked: '0' },
];

/** A wallet with tokens of value, which the local chains don't have. */
async function openPortfolio(page: Page) {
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

  const total = page.getByRole('button').filter({ hasText: '******' }).first();
  await total.tap();
  const shownTotal = page.getByRole('button', { name: '$3,250' });
  await expect(shownTotal).toHaveText('$3,250+ $150+ 4.83 %');
  await expect(rows(page)).toHaveText(['ETH$2,0001.5$3,000', 'USDC$1250$250', 'USDT$10$0']);

  await page.reload();
  await unlock(page);
  await expect(shownTotal).toBeVisible();
  await shownTotal.tap();
  await expect(shownTotal).toHaveCount(0);

  await page.reload();
  await unlock(page);
  await expect(rows(page).first()).toContainText('******');
  await expect(shownTotal).toHaveCount(0);
});
