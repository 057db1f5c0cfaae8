import { randomBytes, randomUUID } from 'node:crypto';
import type { Page } from '@playwright/test';
import { encodeAddress } from '@polkadot/util-crypto';
import { localWorld } from '../dev/world/settings.ts';
import { askEngine, isEnginePage, password, unlock } from './engineFrame.ts';
import { button, expect, press, test } from './journey.ts';
import { openNewcomer, reportNewcomer } from './newcomer.ts';

const createEvmAccount = async (page: Page, name: string): Promise<string> => {
  const request = { name, isAllowed: true, types: ['ethereum' as const] };
  return (await askEngine(page, 'pri(accounts.create.substrate.silent)', request)).ethereum ?? '';
};

const signIn = async (page: Page, email: string) => {
  await page.getByPlaceholder('Enter your email').fill(email);
  await page.getByPlaceholder('Enter your password').fill(localWorld.testUser.password);
  await press(page, 'Login');
};

/** Somebody who has just signed in and has a Halvern account. `whileCreating` is called before it is made. */
async function openNewUser(page: Page, whileCreating?: (email: string) => Promise<unknown>) {
  const email = `${randomUUID()}@orvantic.example`;
  await page.goto('/');
  await signIn(page, email);
  await page.getByPlaceholder('Enter password').fill(password);
  await page.getByPlaceholder('Confirm password').fill(password);
  await press(page, 'Continue');
  await button(page, /^Create a new account/).waitFor();
  await whileCreating?.(email);
  await press(page, /^Create a new account/);
  await expect(page.getByText('Invite')).toBeVisible();
  return email;
}

async function findAccounts(page: Page): Promise<Record<string, string>> {
  const { accounts } = await askEngine(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  const addressOf = (type: string) => accounts.find((account) => account.type === type)?.address ?? '';
  return {
    halvernDevelopment: addressOf('sr25519'),
    btc_test: addressOf('bitcoin'),
    sepolia_ethereum: addressOf('ethereum'),
  };
}

/** What the user has of a token, in its smallest unit. */
async function readHolding(page: Page, slug: string): Promise<number> {
  const [networkKey = '', type] = slug.split('-');
  const address = (await findAccounts(page))[networkKey] ?? '';
  const request = { address, networkKey, ...(type !== 'NATIVE' && { token: slug }) };
  return Number((await askEngine(page, 'pri(freeBalance.get)', request)).value);
}

/** From now on the user service takes the accounts for those of another phone. */
const claimElsewhere = (evm: string, bitcoin?: string[]) =>
  reportNewcomer(encodeAddress(randomBytes(32)), evm, bitcoin);

/**
 * Somebody who has signed in and has coins on Halvern and on its home chains. The wallet has not
 * reported the home accounts to the user service yet, which takes them for a stranger's.
 */
async function openUser(page: Page) {
  await openNewUser(page);
  const evm = await createEvmAccount(page, 'My Ethereum');
  const { seed } = await askEngine(page, 'pri(seed.btc)', {});
  const { addressMap } = await askEngine(page, 'pri(accounts.create.btc)', { name: 'My Bitcoin', seed });
  await claimElsewhere(evm, Object.values(addressMap));
  const { halvernDevelopment: halvern = '', btc_test: bitcoin = '' } = await findAccounts(page);
  const holds = (slug: string) => readHolding(page, slug);
  // The last of the newcomer's gifts on the EVM chain. Who is quicker than its block has nothing to send.
  await expect.poll(() => holds(USDC)).toBe(250e6);
  return { halvern, evm, bitcoin, holds };
}

const HORVA = 'halvernDevelopment-LOCAL-HORVA';
const HBTC = 'halvernDevelopment-LOCAL-HBTC';
const HETH = 'halvernDevelopment-LOCAL-HETH';
const HUSDT = 'halvernDevelopment-LOCAL-HUSDT';
const ORVA = 'sepolia_ethereum-ERC20-ORVAerc20-0xe7f1725E7734CE288F8367e1Bb143E90bb3F0512';
const USDT = 'sepolia_ethereum-ERC20-USDT-0x9fE46736679d2D9a65F0992F2272dE9f3c7fa6e0';
const USDC = 'sepolia_ethereum-ERC20-USDC-0x1c7D4B196Cb0C7B01d743Fbc6116a902379C7238';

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
  await claimElsewhere(evm);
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
  await enterAmount(page, '5000');
  await press(page, 'Approve Token');
  await expect(page.getByText('Insufficient token balance for this transaction')).toBeVisible();
  for (const amount of ['10', '15']) {
    await enterAmount(page, amount);
    await order(page, 'Approve Token');
    await expect(button(page, 'Transfer to Halvern')).toBeEnabled();
  }
  await page.getByText('My Ethereum').last().tap();
  await page.getByText('Another').last().tap();
  await expect(button(page, 'Approve Token')).toBeVisible();
});

test('an approval is seen although the engine restarts in the meantime', async ({ page }) => {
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

const makeTrouble = (match: string, kind: 'gateway' | 'offline' | 'none') =>
  fetch(`http://localhost:${localWorld.servicesPort}/control/troubles`, {
    method: 'POST',
    body: JSON.stringify({ match, kind }),
  });

test('nothing is sent while the owner of the account is unknown', async ({ page }) => {
  const { evm } = await openUser(page);
  await openBridge(page, evm);
  await pickToken(page, 'ETH');
  await enterAmount(page, '0.1');
  await makeTrouble(evm.toLowerCase(), 'gateway');
  await press(page, 'Transfer to Halvern');
  await expect(page.getByText('Network error. Please try again later.')).toBeVisible();
  await makeTrouble(evm.toLowerCase(), 'none');

  const forgotten = { status: 404, json: { success: false, message: 'User not found' } };
  await page.route('**/api/user**', (route) => route.fulfill(forgotten));
  await press(page, 'Transfer to Halvern');
  await expect(page.getByText('Sign in to your Orvantic account first')).toBeVisible();
  await press(page, 'Back');
  await page.unrouteAll();

  await press(page, 'Transfer to Halvern');
  await button(page, 'Approve').waitFor();
  // Another phone may have claimed the account while the user was reading.
  const newClaim = page.waitForRequest((request) => request.method() === 'PUT');
  await press(page, 'Approve');
  await isSubmitted(page);
  await newClaim;
});

test('nothing goes home without an account there, and a lost report is sent again', async ({ page }) => {
  const email = await openNewUser(page, (user) => makeTrouble(user, 'offline'));
  await makeTrouble(email, 'none');
  await page.reload();
  await unlock(page);
  // Only those whom the service knows get anything.
  await expect.poll(() => readHolding(page, HUSDT)).toBe(80e6);
  await press(page, 'Bridge');
  await pickToken(page, 'HUSDT');
  await enterAmount(page, '80');
  await press(page, 'Transfer to Ethereum');
  await expect(page.getByText('Create an Ethereum account first')).toBeVisible();

  await createEvmAccount(page, 'My Ethereum');
  await order(page, 'Transfer to Ethereum');
  await isSubmitted(page);
  await expect.poll(() => readHolding(page, USDT)).toBe(330e6);
});

test('a user who has not signed in yet does so on the way, and comes back', async ({ page }) => {
  await openNewcomer(page, 'evm');
  await press(page, 'Bridge');
  await pickToken(page, 'ETH');
  await enterAmount(page, '0.25');
  await press(page, 'Transfer to Halvern');
  await expect(page.getByText('Sign in to your Orvantic account first')).toBeVisible();
  await press(page, 'Back');
  await press(page, 'Transfer to Halvern');
  await signIn(page, `${randomUUID()}@orvantic.example`);
  await order(page, 'Transfer to Halvern');
  await isSubmitted(page);
  await expect.poll(() => readHolding(page, HETH)).toBe(0.75e18);
});
