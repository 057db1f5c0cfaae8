import { randomBytes } from 'node:crypto';
import { expect, type Page, test } from '@playwright/test';
import { encodeAddress } from '@polkadot/util-crypto';
import { createTestClient, getAddress, http } from 'viem';
import { sepolia } from 'viem/chains';
import { localWorld } from '../dev/world/settings.ts';
import { askEngine } from './engineFrame.ts';
import { openNewcomer, reportNewcomer } from './newcomer.ts';

const USDT = 'sepolia_ethereum-ERC20-USDT-0x9fE46736679d2D9a65F0992F2272dE9f3c7fa6e0';
const friendsEvm = () => getAddress(`0x${randomBytes(20).toString('hex')}`);

const leaveEther = (address: `0x${string}`, value: bigint) =>
  createTestClient({
    mode: 'anvil',
    chain: sepolia,
    transport: http(`http://127.0.0.1:${localWorld.evmPort}`),
  }).setBalance({ address, value });

const makeTrouble = (match: string, kind: 'slow' | 'none') =>
  fetch(`http://localhost:${localWorld.servicesPort}/control/troubles`, {
    method: 'POST',
    body: JSON.stringify({ match, kind }),
  });

/** What an address holds, in the token's smallest unit. */
async function readBalance(page: Page, address: string, networkKey: string, token?: string): Promise<number> {
  return Number((await askEngine(page, 'pri(freeBalance.get)', { address, networkKey, token })).value);
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

async function enterRecipient(page: Page, address: string) {
  const field = page.getByPlaceholder('Account address');
  await field.fill(address);
  await field.blur();
  await button(page, 'Next').tap();
}

async function enterAmount(page: Page, amount: string) {
  await page.getByPlaceholder('0', { exact: true }).fill(amount);
  await button(page, 'Transfer').tap();
}

async function approve(page: Page) {
  await page.getByText(/^Transfer confirmation$/).waitFor();
  const [signing] = await askEngine(page, 'pri(signing.requests)', {});
  const evm = await askEngine(page, 'pri(confirmations.subscribe)', {});
  const btc = await askEngine(page, 'pri(confirmationsBitcoin.subscribe)', {});
  const [ethereum] = Object.keys(evm.evmSendTransactionRequest);
  const [bitcoin] = Object.keys(btc.bitcoinSendTransactionRequest);
  const decision = { isApproved: true, payload: '' };
  if (signing) await askEngine(page, 'pri(signing.approve.passwordV2)', { id: signing.id });
  if (ethereum)
    await askEngine(page, 'pri(confirmations.complete)', { evmSendTransactionRequest: { id: ethereum, ...decision } });
  if (bitcoin)
    await askEngine(page, 'pri(confirmationsBitcoin.complete)', {
      bitcoinSendTransactionRequest: { id: bitcoin, ...decision },
    });
  await expect(page.getByText('Transaction submitted!')).toBeVisible();
}

test('tokens go from one verified user to another', async ({ page }) => {
  const { substrate } = await openNewcomer(page, 'substrate');
  const friend = encodeAddress(randomBytes(32), 42);
  await reportNewcomer(friend, friendsEvm());
  const HUSDC = 'halvernDevelopment-LOCAL-HUSDC';
  await expect.poll(() => readBalance(page, friend, 'halvernDevelopment', HUSDC)).toBe(120e6);

  await page.getByRole('button', { name: /^HUSDC/ }).tap();
  await button(page, 'Send').tap();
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
  await leaveEther(evm, 1n * 10n ** 12n);
  await page.getByRole('button', { name: /^USDT/ }).tap();
  await button(page, 'Send').tap();
  await enterRecipient(page, friendsEvm());
  await enterAmount(page, '75.25');
  await expect(page.getByText(/Insufficient funds.*ETH/)).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect(await readBalance(page, evm, 'sepolia_ethereum', USDT)).toBe(250e6);
});

test('three taps on "Transfer" ask once, however slow the user service is', async ({ page }) => {
  await openNewcomer(page, 'substrate');
  const friend = encodeAddress(randomBytes(32), 42);
  await reportNewcomer(friend, friendsEvm());
  await page.getByRole('button', { name: /^HAL/ }).tap();
  await button(page, 'Send').tap();
  await enterRecipient(page, friend);
  await page.getByPlaceholder('0', { exact: true }).fill('1');
  await makeTrouble(friend, 'slow');
  const transfer = await button(page, 'Transfer').boundingBox();
  for (let tap = 0; tap < 3; tap += 1) await page.touchscreen.tap((transfer?.x ?? 0) + 9, (transfer?.y ?? 0) + 9);
  await page.getByText('Transfer confirmation').waitFor();
  await page.waitForTimeout(3000);
  expect(await askEngine(page, 'pri(signing.requests)', {})).toHaveLength(1);
});
