import { createTestClient, http, parseEther, walletActions } from 'viem';
import { sepolia } from 'viem/chains';
import { localWorld } from '../dev/world/settings.ts';
import { askEngine, engineFrame, isEnginePage, password, signIn } from './engineFrame.ts';
import { expect, type Page, test } from './journey.ts';
import { createAccounts, openNewcomer, reportNewcomer } from './newcomer.ts';
import { openSwap } from './swapScreen.ts';

/** The amounts of one account by the symbols of its tokens, as the engine reports them now. */
async function readBalances(page: Page, address: string, chain: string) {
  const { details } = await askEngine(page, 'pri(balance.getSubscription)', {});
  const items = Object.values(details[address] ?? {}).filter(({ tokenSlug }) => tokenSlug.startsWith(`${chain}-`));
  return Object.fromEntries(items.map(({ tokenSlug, free }) => [tokenSlug.split('-')[2], free]));
}

async function payFromOutside(to: `0x${string}`, ether: string): Promise<void> {
  const outside = createTestClient({
    mode: 'anvil',
    chain: sepolia,
    transport: http(`http://127.0.0.1:${localWorld.evmPort}`),
  }).extend(walletActions);
  const account = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
  await outside.sendTransaction({ account, to, value: parseEther(ether) });
}

test('balances come from the chains themselves, and change without being asked for', async ({ page }) => {
  await page.goto('/');
  await signIn(page).waitFor();
  await askEngine(page, 'pri(keyring.change)', { createNew: true, newPassword: password });
  const { substrate, evm } = await createAccounts(page, 'Newcomer');
  const { addressMap } = await askEngine(page, 'pri(accounts.create.btc)', {
    name: 'Newcomer',
    seed: (await askEngine(page, 'pri(seed.btc)', {})).seed,
  });

  await reportNewcomer(substrate, evm, Object.values(addressMap));
  const halvern = { HBTC: '2000000', HETH: '500000000000000000', HUSDC: '120000000', HUSDT: '80000000' };
  await expect.poll(() => readBalances(page, substrate, 'halvernDevelopment')).toMatchObject(halvern);
  const tokens = { USDC: '250000000', USDT: '250000000', ORVAerc20: '250000000000000000000' };
  await expect.poll(() => readBalances(page, evm, 'sepolia_ethereum')).toMatchObject(tokens);
  await expect.poll(() => readBalances(page, 'ALL', 'btc_test')).toEqual({ tBTC: '450000' });

  await payFromOutside(evm, '1');
  await expect
    .poll(() => readBalances(page, evm, 'sepolia_ethereum'))
    .toMatchObject({ ETH: parseEther('2.5').toString() });

  // A refresh ends although the public networks may be out of reach.
  await askEngine(page, 'pri(cron.reload)', { data: 'balance' });
});

test('a balance that a form follows stays true when the engine’s page loads again by itself', async ({ page }) => {
  const { evm } = await openNewcomer(page, 'evm');
  await openSwap(page);
  await expect(page.getByText('1.5 ETH')).toBeVisible();
  const isLoaded = page.waitForEvent('framenavigated', (frame) => isEnginePage(new URL(frame.url())));
  await engineFrame(page).evaluate(() => window.location.reload());
  await isLoaded;
  await payFromOutside(evm, '1');
  await expect(page.getByText('2.5 ETH')).toBeVisible();
});
