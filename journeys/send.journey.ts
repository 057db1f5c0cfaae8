import { randomBytes } from 'node:crypto';
import type { Page } from '@playwright/test';
import { encodeAddress } from '@polkadot/util-crypto';
import { createTestClient, getAddress, http, parseAbi, parseEther, publicActions } from 'viem';
import { sepolia } from 'viem/chains';
import { localWorld } from '../dev/world/settings.ts';
import '../src/platform/browserDevice.ts';
import { askEngine, restartUnderPayment, unlock } from './engineFrame.ts';
import { button, expect, press, test } from './journey.ts';
import { openNewcomer, reportNewcomer } from './newcomer.ts';

const USDT = 'sepolia_ethereum-ERC20-USDT-0x9fE46736679d2D9a65F0992F2272dE9f3c7fa6e0';
const friendsEvm = () => getAddress(`0x${randomBytes(20).toString('hex')}`);

const evmChain = createTestClient({
  mode: 'anvil',
  chain: sepolia,
  transport: http(`http://127.0.0.1:${localWorld.evmPort}`),
}).extend(publicActions);

const makeTrouble = (match: string, kind: 'slow' | 'none') =>
  fetch(`http://localhost:${localWorld.servicesPort}/control/troubles`, {
    method: 'POST',
    body: JSON.stringify({ match, kind }),
  });

/** What an address holds, in the token's smallest unit. */
async function readBalance(page: Page, address: string, networkKey: string, token?: string): Promise<number> {
  return Number((await askEngine(page, 'pri(freeBalance.get)', { address, networkKey, token })).value);
}

async function enterRecipient(page: Page, address: string) {
  const field = page.getByPlaceholder('Account address');
  await field.fill(address);
  await field.blur();
  await press(page, 'Next');
}

async function enterAmount(page: Page, amount: string) {
  await page.getByPlaceholder('0', { exact: true }).fill(amount);
  await press(page, 'Transfer');
}

/** From the list of tokens to the question. */
async function enterTransfer(page: Page, token: RegExp, recipient: string, amount: string) {
  await page.getByRole('button', { name: token }).tap();
  await press(page, 'Send');
  await enterRecipient(page, recipient);
  await enterAmount(page, amount);
}

async function approve(page: Page) {
  await press(page, 'Approve');
  await expect(page.getByText('Transaction submitted!')).toBeVisible();
}

test('tokens go from one verified user to another', async ({ page }) => {
  const { substrate } = await openNewcomer(page, 'substrate');
  const friend = encodeAddress(randomBytes(32), 42);
  await reportNewcomer(friend, friendsEvm());
  const HUSDC = 'halvernDevelopment-LOCAL-HUSDC';
  await expect.poll(() => readBalance(page, friend, 'halvernDevelopment', HUSDC)).toBe(120e6);

  await page.getByRole('button', { name: /^HUSDC/ }).tap();
  await press(page, 'Send');
  await page.getByRole('button', { name: 'HUSDC', exact: true }).last().tap();
  await expect(page.getByText('Select token')).toBeVisible();
  await page.keyboard.press('Escape');

  const coins = await readBalance(page, substrate, 'halvernDevelopment');
  await enterRecipient(page, friend);
  await enterAmount(page, '12.5');
  await approve(page);
  await expect.poll(() => readBalance(page, friend, 'halvernDevelopment', HUSDC)).toBe(132.5e6);
  expect(await readBalance(page, substrate, 'halvernDevelopment', HUSDC)).toBe(107.5e6);
  expect(await readBalance(page, substrate, 'halvernDevelopment')).toBeLessThan(coins);
});

test('without the coin that pays the fee nothing is asked for, and nothing more is offered', async ({ page }) => {
  const { evm } = await openNewcomer(page, 'evm');
  await evmChain.setBalance({ address: evm, value: parseEther('0.000001') });
  await enterTransfer(page, /^USDT/, friendsEvm(), '75.25');
  await expect(page.getByText(/Insufficient funds.*ETH/)).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect(await readBalance(page, evm, 'sepolia_ethereum', USDT)).toBe(250e6);
});

test('three taps on "Transfer" ask once, however slow the user service is', async ({ page }) => {
  await openNewcomer(page, 'substrate');
  const friend = encodeAddress(randomBytes(32), 42);
  await reportNewcomer(friend, friendsEvm());
  await page.getByRole('button', { name: /^HAL/ }).tap();
  await press(page, 'Send');
  await enterRecipient(page, friend);
  await page.getByPlaceholder('0', { exact: true }).fill('1');
  await makeTrouble(friend, 'slow');
  const transfer = await button(page, 'Transfer').boundingBox();
  for (let tap = 0; tap < 3; tap += 1) await page.touchscreen.tap((transfer?.x ?? 0) + 9, (transfer?.y ?? 0) + 9);
  await page.getByText('Transfer confirmation').waitFor();
  await page.waitForTimeout(3000);
  expect(await askEngine(page, 'pri(signing.requests)', {})).toHaveLength(1);
});

test('all coins of a Bitcoin account are spent together, and the rest comes back', async ({ page }) => {
  const { bitcoin } = await openNewcomer(page, 'bitcoin');
  // The maximum is known only after its button was pressed.
  const pressed = Promise.withResolvers<void>();
  await page.route('**/fee-estimates', (route) => pressed.promise.then(() => route.continue()));
  await page.getByRole('button', { name: /^tBTC/ }).tap();
  await press(page, 'Send');
  await enterRecipient(page, 'tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx');
  await press(page, 'Max');
  pressed.resolve();
  await expect(page.getByPlaceholder('0', { exact: true })).toHaveValue('0.00449019');
  await enterAmount(page, '0.0031');
  await approve(page);
  await expect.poll(() => readBalance(page, bitcoin, 'btc_test')).toBe(138_962);
});

test('one failed request keeps nobody from sending', async ({ page }) => {
  await openNewcomer(page, 'bitcoin');
  await page.route('**/fee-estimates', (route) => route.fulfill({ status: 503, body: '<html>Bad gateway</html>' }));
  await page.getByRole('button', { name: /^tBTC/ }).tap();
  await press(page, 'Send');
  await enterRecipient(page, 'tb1qw508d6qejxtdg4y5r3zarvary0c5xw7kxpjzsx');
  const amount = page.getByPlaceholder('0', { exact: true });
  await amount.fill('0.0005');
  await amount.blur();
  await expect(page.getByText('Network is disconnected')).toBeVisible();
  await page.unroute('**/fee-estimates');
  await enterAmount(page, '0.0006');
  await approve(page);
});

test('coins arrive on another chain', async ({ page }) => {
  const { substrate } = await openNewcomer(page, 'substrate');
  await page.getByRole('button', { name: /^HAL/ }).tap();
  // Only now: before, the list would have two rows of HAL.
  await askEngine(page, 'pri(chainService.enableChain)', { chainSlug: 'halvern', enableTokens: true });
  await press(page, 'Send');
  await page.getByRole('button', { name: 'Halvern Development', exact: true }).last().tap();
  await page.getByRole('button', { name: 'Halvern', exact: true }).last().tap();
  await expect(page.getByText(/Cross-chain transfer to an exchange/)).toBeVisible();
  await enterRecipient(page, substrate);
  await enterAmount(page, '25');
  await approve(page);
  await expect.poll(() => readBalance(page, substrate, 'halvern')).toBe(24_999_989_333_336);
});

test('a form hears of its transfer although the engine has died under it', async ({ page }) => {
  await openNewcomer(page, 'evm');
  const friend = friendsEvm();
  await enterTransfer(page, /^ETH/, friend, '0.25');
  const hasRestarted = await restartUnderPayment(page, true);
  await approve(page);
  expect(hasRestarted()).toBe(true);
  // The node has the transfer; its block comes within a second.
  await expect.poll(() => readBalance(page, friend, 'sepolia_ethereum')).toBe(0.25e18);
});

test('a transfer that was cut off is followed to its end, and goes out once', async ({ page }) => {
  await openNewcomer(page, 'evm');
  const friend = friendsEvm();
  await enterTransfer(page, /^ETH/, friend, '0.25');
  await press(page, 'Approve');
  const findEntry = async () => {
    const history = await askEngine(page, 'pri(transaction.history.getSubscription)', {});
    return history.find(({ to }) => to === friend);
  };
  await expect.poll(findEntry, { intervals: [20] }).toBeTruthy();
  for (const pause of [0, 1000]) {
    await page.waitForTimeout(pause);
    await page.reload();
    await unlock(page);
  }
  await expect.poll(async () => (await findEntry())?.status).toBe('success');
  expect(await readBalance(page, friend, 'sepolia_ethereum')).toBe(0.25e18);
});

test('a collection is added by its address, and a piece of it changes hands', async ({ page }) => {
  await openNewcomer(page, 'evm');
  const friend = friendsEvm();
  await page.evaluate(() => window.device?.openRoute('ImportNft'));
  await page.getByText('Select network').tap();
  await page.getByPlaceholder('Search network').fill('sepolia');
  await page
    .getByRole('button', { name: /Ethereum Sepolia/ })
    .last()
    .tap();
  await page.getByPlaceholder('Enter or paste an address').fill(localWorld.nftCollection);
  await press(page, 'Import NFT');
  await expect(page.getByText('Successfully added a NFT collection')).toBeVisible();

  await page.reload();
  await unlock(page);
  const readPieces = async () => (await askEngine(page, 'pri(nft.getSubscription)', {})).nftList;
  await expect.poll(readPieces).toHaveLength(1);
  // Nobody should find the contract among those to send coins to.
  expect((await askEngine(page, 'pri(accounts.subscribeAddresses)', {})).addresses).toEqual([]);
  const [piece] = await readPieces();
  await page.evaluate(({ id, ...params }) => window.device?.openRoute('SendNFT', { ...params, itemId: id }), piece!);
  await expect(page.getByText(piece?.name ?? 'no name')).toBeVisible();
  await page.getByPlaceholder('Account address').fill(friend);
  await press(page, 'Send');
  await approve(page);
  const collection = {
    address: localWorld.nftCollection,
    abi: parseAbi(['function ownerOf(uint256) view returns (address)']),
  };
  const readOwner = () =>
    evmChain.readContract({ ...collection, functionName: 'ownerOf', args: [BigInt(piece?.id ?? 0)] });
  await expect.poll(readOwner).toBe(friend);
});
