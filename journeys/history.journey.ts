import type { Page } from '@playwright/test';
import { createTestClient, http, parseAbi, parseEther, walletActions } from 'viem';
import { sepolia } from 'viem/chains';
import { bridge, evmTokens, localWorld } from '../dev/world/settings.ts';
import '../src/platform/browserDevice.ts';
import { unlock } from './engineFrame.ts';
import { button, expect, press, test } from './journey.ts';
import { createAccounts, openNewcomer, reportNewcomer } from './newcomer.ts';

const rows = (page: Page, text: string | RegExp) => page.getByRole('button').filter({ hasText: text });
const openHistory = (page: Page) => press(page, 'History');
const showBalances = (page: Page) => page.getByText('******').first().tap();

const stranger = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const outside = createTestClient({
  mode: 'anvil',
  chain: sepolia,
  transport: http(`http://127.0.0.1:${localWorld.evmPort}`),
}).extend(walletActions);
const token = {
  account: stranger,
  address: evmTokens.USDT.address,
  abi: parseAbi(['function mint(address to, uint256 value)', 'function transferFrom(address, address, uint256)']),
  gas: 200_000n,
} as const;

test('money that arrives shows by itself, and a bait does not', async ({ page }) => {
  const { evm } = await openNewcomer(page, 'evm');
  await showBalances(page);
  await openHistory(page);
  await expect(rows(page, 'Ethereum Sepolia')).toBeVisible();

  await outside.writeContract({ ...token, functionName: 'transferFrom', args: [evm, stranger, 0n] });
  await outside.sendTransaction({ account: stranger, to: evm, value: parseEther('0.35') });
  await outside.writeContract({ ...token, functionName: 'mint', args: [evm, 40_000_000n] });
  await expect(rows(page, /0\.35.*ETH.*Receive/)).toHaveCount(1);
  await expect(rows(page, /40.USDT.*Receive/)).toHaveCount(1);
  await expect(rows(page, /Send - /)).toHaveCount(0);

  await rows(page, /0\.35/).tap();
  await press(page, 'View on explorer');
  const links = await page.evaluate(() => window.device?.openedLinks);
  expect(links?.[0]).toMatch(/^https:\/\/.*\/tx\/0x[\da-f]{64}$/);
});

test('a payment between two own accounts stands once in the history of each', async ({ page }) => {
  const { substrate: friend } = await openNewcomer(page, 'substrate');
  // The new account becomes the current one.
  const { substrate, evm } = await createAccounts(page, 'Savings');
  await reportNewcomer(substrate, evm);

  await showBalances(page);
  await page.getByRole('button', { name: /^HUSDT/ }).tap();
  await press(page, 'Send');
  await page.getByPlaceholder('Account address').fill(friend);
  await page.getByPlaceholder('Account address').blur();
  await press(page, 'Next');
  await page.getByPlaceholder('0', { exact: true }).fill('3.5');
  await press(page, 'Transfer');
  await press(page, 'Approve');
  await press(page, 'View transaction');
  await expect(page.getByText('Completed')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Completed')).toHaveCount(0);

  // Coins that come over the bridge. With them the index reports the payment, too.
  await outside.impersonateAccount({ address: evm });
  const deposit = { address: bridge.contract, abi: parseAbi(['function depositETH() payable']) } as const;
  await outside.writeContract({ ...deposit, account: evm, functionName: 'depositETH', value: parseEther('0.02') });
  await expect(rows(page, /Bridge.*0\.02.HETH.*Bridge Received/)).toHaveCount(1);
  await expect(rows(page, /3\.5.HUSDT.*Send/)).toHaveCount(1);

  // A restart without the index.
  await fetch(`http://localhost:${localWorld.chainServicesPort}/control/troubles`, {
    method: 'POST',
    body: JSON.stringify({ match: substrate, kind: 'limited' }),
  });
  await page.reload();
  await unlock(page);
  await openHistory(page);
  await expect(rows(page, 'Bridge Received').first()).toBeVisible();
  await expect(rows(page, /3\.5.HUSDT.*Send/)).toHaveCount(1);
});

test('a Bitcoin payment is one row, and what comes back is none', async ({ page }) => {
  await openNewcomer(page, 'bitcoin');
  await showBalances(page);
  await page.getByRole('button', { name: /^tBTC/ }).tap();
  await press(page, 'Send');
  await page.getByPlaceholder('Account address').fill('tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx');
  await page.getByPlaceholder('Account address').blur();
  await press(page, 'Next');
  await page.getByPlaceholder('0', { exact: true }).fill('0.0031');
  await press(page, 'Transfer');
  await press(page, 'Approve');
  await press(page, 'View transaction');
  await expect(page.getByText('Completed')).toBeVisible();
  await expect(button(page, 'View on explorer')).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(rows(page, /Receive - /)).toHaveCount(3);
  await expect(rows(page, /0\.0031.tBTC/)).toHaveCount(1);
});

test('the brand token is bought on its page, after a word about leaving the wallet', async ({ page }) => {
  await openNewcomer(page, 'evm');
  await page.evaluate(() => window.device?.openRoute('Drawer', { screen: 'BuyToken' }));
  await expect(page.getByText('Uniswap')).toBeVisible();
  await expect(page.getByText('ETH', { exact: true }).last()).toBeVisible();
  const pageOfToken = page.getByRole('dialog', { name: /uniswap/i });

  await press(page, 'Buy now');
  await press(page, 'Cancel');
  await expect(button(page, 'Agree')).toHaveCount(0);
  await expect(pageOfToken).toHaveCount(0);
  await press(page, 'Buy now');
  await press(page, 'Agree');
  await pageOfToken.getByText('Close').click();
  await press(page, 'Buy now');
  await expect(pageOfToken).toBeVisible();
});
