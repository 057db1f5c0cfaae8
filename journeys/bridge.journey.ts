import { randomUUID } from 'node:crypto';
import type { Page } from '@playwright/test';
import { localWorld } from '../dev/world/settings.ts';
import { askEngine, isEnginePage, password } from './engineFrame.ts';
import { button, expect, press, test } from './journey.ts';
import { reportNewcomer } from './newcomer.ts';

const createEvmAccount = async (page: Page, name: string): Promise<string> => {
  const request = { name, isAllowed: true, types: ['ethereum' as const] };
  return (await askEngine(page, 'pri(accounts.create.substrate.silent)', request)).ethereum ?? '';
};

/** Somebody who has signed in and has coins on Halvern and on its home chains. */
async function openUser(page: Page) {
  await page.goto('/');
  await page.getByPlaceholder('Enter your email').fill(`${randomUUID()}@orvantic.example`);
  await page.getByPlaceholder('Enter your password').fill(localWorld.testUser.password);
  await press(page, 'Login');
  await page.getByPlaceholder('Enter password').fill(password);
  await page.getByPlaceholder('Confirm password').fill(password);
  await press(page, 'Continue');
  await page.getByRole('button', { name: 'Create a new account' }).tap();
  await expect(page.getByText('Invite')).toBeVisible();

  const evm = await createEvmAccount(page, 'My Ethereum');
  const { seed } = await askEngine(page, 'pri(seed.btc)', {});
  const { addressMap } = await askEngine(page, 'pri(accounts.create.btc)', { name: 'My Bitcoin', seed });
  const { accounts } = await askEngine(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  const addressOf = (type: string) => accounts.find((account) => account.type === type)?.address ?? '';
  const [halvern, bitcoin] = [addressOf('sr25519'), addressOf('bitcoin')];
  await reportNewcomer(halvern, evm, Object.values(addressMap));

  const addresses: Record<string, string> = { halvernDevelopment: halvern, btc_test: bitcoin, sepolia_ethereum: evm };
  /** What the user has of a token, in its smallest unit. */
  const holds = async (slug: string): Promise<number> => {
    const [networkKey = '', type] = slug.split('-');
    const request = { address: addresses[networkKey] ?? '', networkKey, ...(type !== 'NATIVE' && { token: slug }) };
    return Number((await askEngine(page, 'pri(freeBalance.get)', request)).value);
  };
  return { halvern, evm, bitcoin, holds };
}

const HORVA = 'halvernDevelopment-LOCAL-HORVA';
const HBTC = 'halvernDevelopment-LOCAL-HBTC';
const HETH = 'halvernDevelopment-LOCAL-HETH';
const HUSDT = 'halvernDevelopment-LOCAL-HUSDT';
const ORVA = 'sepolia_ethereum-ERC20-ORVAerc20-0xe7f1725E7734CE288F8367e1Bb143E90bb3F0512';
const USDT = 'sepolia_ethereum-ERC20-USDT-0x9fE46736679d2D9a65F0992F2272dE9f3c7fa6e0';

async function openBridge(page: Page, sender: string) {
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: sender });
  await press(page, 'Bridge');
  await expect(page.getByText('Bridge Tokens')).toBeVisible();
}

async function pickToken(page: Page, symbol: string) {
  await page.getByText('Select token').last().tap();
  await page
    .getByRole('button', { name: new RegExp(`^${symbol}\\b`) })
    .last()
    .tap();
}

const enterAmount = (page: Page, amount: string) => page.getByPlaceholder('0', { exact: true }).fill(amount);

/** Presses the bridge's button, and says yes in the popup. */
async function order(page: Page, name: string) {
  await press(page, name);
  await press(page, 'Approve');
}

const isSubmitted = (page: Page) => expect(page.getByText('Transaction submitted!')).toBeVisible();

test('a token goes to Halvern by approval and transfer, and comes home again', async ({ page }) => {
  const { halvern, evm, holds } = await openUser(page);
  await expect.poll(() => holds(HORVA)).toBe(1000e18);
  await openBridge(page, evm);
  await pickToken(page, 'ORVAerc20');
  await enterAmount(page, '12.5');
  await order(page, 'Approve Token');
  await expect(page.getByText('Approval transaction is being processed...')).toBeVisible();
  await expect(page.getByText('Token approval confirmed!')).toBeVisible();
  await order(page, 'Transfer to Halvern');
  await isSubmitted(page);
  await expect.poll(() => holds(HORVA)).toBe(1012.5e18);

  await press(page, 'Back to home');
  await openBridge(page, halvern);
  await pickToken(page, 'HORVA');
  await enterAmount(page, '12.5');
  await order(page, 'Transfer to Ethereum');
  await isSubmitted(page);
  await expect.poll(() => holds(ORVA)).toBe(250e18);
});

test('a coin takes one popup, and has been chosen on its page', async ({ page }) => {
  const { evm, holds } = await openUser(page);
  await askEngine(page, 'pri(currentAccount.saveAddress)', { address: evm });
  await page.getByRole('button', { name: /^ETH/ }).tap();
  await press(page, 'Bridge');
  await expect(button(page, 'ETH')).toBeVisible();
  await enterAmount(page, '0.3');
  await order(page, 'Transfer to Halvern');
  await isSubmitted(page);
  await expect.poll(() => holds(HETH)).toBe(0.8e18);
});

test('Bitcoin goes there, and a part of it home', async ({ page }) => {
  const { halvern, bitcoin, holds } = await openUser(page);
  await openBridge(page, bitcoin);
  await pickToken(page, 'tBTC');
  await enterAmount(page, '0.0008');
  await order(page, 'Transfer to Halvern');
  await isSubmitted(page);
  await expect.poll(() => holds(HBTC)).toBe(2_080_000);

  const before = await holds('btc_test-NATIVE-tBTC');
  await press(page, 'Back to home');
  await openBridge(page, halvern);
  await pickToken(page, 'HBTC');
  await expect(page.getByText('Bitcoin Testnet')).toBeVisible();
  await enterAmount(page, '0.00009');
  await press(page, 'Transfer to Bitcoin');
  await expect(page.getByText('You should bridge at least 0.0001 hBTC')).toBeVisible();
  await enterAmount(page, '0.005');
  await order(page, 'Transfer to Bitcoin');
  await isSubmitted(page);
  await expect.poll(() => holds('btc_test-NATIVE-tBTC')).toBe(before + 500_000);
});

test('all of a token can go home', async ({ page }) => {
  const { halvern, holds } = await openUser(page);
  await openBridge(page, halvern);
  await pickToken(page, 'HUSDT');
  await enterAmount(page, '80');
  await order(page, 'Transfer to Ethereum');
  await isSubmitted(page);
  await expect.poll(() => holds(USDT)).toBe(330e6);
  expect(await holds(HUSDT)).toBe(0);
});

test('an approval holds for its amount and its sender', async ({ page }) => {
  const { evm } = await openUser(page);
  await createEvmAccount(page, 'Another');
  await openBridge(page, evm);
  await pickToken(page, 'USDC');
  for (const amount of ['10', '15']) {
    await enterAmount(page, amount);
    await order(page, 'Approve Token');
    await expect(button(page, 'Transfer to Halvern')).toBeEnabled();
  }
  await page.getByText('My Ethereum').last().tap();
  await page.getByText('Another').last().tap();
  await expect(button(page, 'Approve Token')).toBeVisible();
});

test('an approval is seen although the engine starts anew meanwhile', async ({ page }) => {
  const { evm } = await openUser(page);
  await openBridge(page, evm);
  await pickToken(page, 'USDT');
  await enterAmount(page, '5');
  await order(page, 'Approve Token');
  await expect(button(page, /(Waiting for|Processing) Approval/)).toBeVisible();
  const newPage = page.waitForEvent('framenavigated', (frame) => isEnginePage(new URL(frame.url())));
  await page.evaluate(() => {
    window.device?.setNetwork(true);
    window.device?.setNetwork(false);
    window.device?.setNetwork(true);
  });
  await newPage;
  await expect(button(page, 'Transfer to Halvern')).toBeEnabled();
});

test('nothing is sent whose owner nobody knows', async ({ page }) => {
  const { evm } = await openUser(page);
  const makeTrouble = (kind: 'gateway' | 'none') =>
    fetch(`http://localhost:${localWorld.servicesPort}/control/troubles`, {
      method: 'POST',
      body: JSON.stringify({ match: evm.toLowerCase(), kind }),
    });
  await openBridge(page, evm);
  await pickToken(page, 'ETH');
  await enterAmount(page, '0.1');
  await makeTrouble('gateway');
  await press(page, 'Transfer to Halvern');
  await expect(page.getByText('Network error. Please try again later.')).toBeVisible();
  await makeTrouble('none');
  await order(page, 'Transfer to Halvern');
  await isSubmitted(page);
});
