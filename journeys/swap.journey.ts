import { randomBytes } from 'node:crypto';
import type { Page } from '@playwright/test';
import { ApiPromise, WsProvider } from '@polkadot/api';
import { Keyring } from '@polkadot/keyring';
import type { ISubmittableResult } from '@polkadot/types/types';
import { generatePrivateKey, privateKeyToAddress } from 'viem/accounts';
import { hydradxChain, localWorld } from '../dev/world/settings.ts';
import '../src/platform/browserDevice.ts';
import { askEngine, engineFrame } from './engineFrame.ts';
import { button, expect, press, test } from './journey.ts';
import { openNewcomer, reportNewcomer } from './newcomer.ts';
import { openSwap } from './swapScreen.ts';

async function readBalance(page: Page, address: string, networkKey: string, token?: string): Promise<number> {
  return Number((await askEngine(page, 'pri(freeBalance.get)', { address, networkKey, token })).value);
}

async function pickToken(page: Page, shown: RegExp, wanted: RegExp) {
  await press(page, shown);
  await press(page, wanted);
}

async function pickRecipient(page: Page, address: string) {
  await press(page, 'Address book');
  await button(page, new RegExp(address.slice(0, 4))).tap();
}

const makeTrouble = (match: string, kind: 'offline' | 'gateway' | 'none') =>
  fetch(`http://localhost:${localWorld.chainServicesPort}/control/troubles`, {
    method: 'POST',
    body: JSON.stringify({ match, kind }),
  });

test('dollars become DOT on another chain, exactly as many as the screen said', async ({ page }) => {
  const { substrate } = await openNewcomer(page, 'evm');
  const { amount, swap } = await openSwap(page);
  await pickToken(page, /^ETH/, /USDC/);
  await amount.fill('60');
  await pickRecipient(page, substrate);
  await expect(page.getByText('11.968', { exact: true })).toBeVisible();
  const before = await readBalance(page, substrate, 'chainflip_dot');
  await swap.tap();
  await press(page, 'Approve');
  await expect(page.getByText('Transaction submitted!')).toBeVisible();
  await expect.poll(() => readBalance(page, substrate, 'chainflip_dot')).toBe(before + 119_680_000_000);

  await press(page, 'View transaction');
  await press(page, 'View on explorer');
  const links = await page.evaluate(() => window.device?.openedLinks);
  expect(links?.[0]).toMatch(/\/channels\//);
});

/** Somebody else sells HDX for DOT: its price falls. */
async function sellHydration(): Promise<void> {
  const provider = new WsProvider(`ws://127.0.0.1:${hydradxChain.port}`);
  const api = await ApiPromise.create({ provider, noInitWarn: true });
  const seller = new Keyring({ type: 'sr25519' }).addFromSeed(randomBytes(32));
  await reportNewcomer(seller.address, privateKeyToAddress(generatePrivateKey()));
  const readAccount = async () => JSON.stringify(await api.query['system']?.['account']?.(seller.address));
  await expect.poll(readAccount).not.toContain('"free":0');
  await new Promise<void>((resolve, reject) => {
    const sale = api.tx['router']?.['sell']?.(0, 5, 990_000_000_000_000n, 0, []);
    const onStatus = ({ status }: ISubmittableResult) => {
      if (status.isInBlock) resolve();
    };
    sale?.signAndSend(seller, onStatus).catch(reject);
  });
  await api.disconnect();
}

test('a swap whose price ran away while the user was reading takes nothing', async ({ page }) => {
  const { substrate } = await openNewcomer(page, 'substrate');
  const { amount, swap } = await openSwap(page);
  // The row, not the field behind it, which may show the same token.
  await pickToken(page, /^(HDX|pDOT)/, /^HDX \(/);
  await amount.fill('500');
  await page.getByText('View swap quote').tap();
  await page
    .getByText(/Slippage/)
    .last()
    .tap();
  await page.getByPlaceholder('0.1 - 2').fill('0,01');
  await press(page, 'Apply');
  await page.keyboard.press('Escape');
  await expect(swap).toBeEnabled();
  await swap.tap();
  await expect(button(page, 'Approve')).toBeVisible();
  await sellHydration();
  await press(page, 'Approve');
  await press(page, 'View transaction');
  // The list behind the details says so too.
  await expect(page.getByText('Failed').last()).toBeVisible();
  expect(await readBalance(page, substrate, 'hydradx_rococo')).toBeGreaterThan(999e12);
});

test('quotes come back by themselves, and only for what the form says', async ({ page }) => {
  const { substrate } = await openNewcomer(page, 'evm');
  const { amount, swap } = await openSwap(page);
  await pickRecipient(page, substrate);
  await amount.fill('0.0004');
  await expect(page.getByText('Amount too low. Increase your amount above 0.001 ETH and try again')).toBeVisible();

  // The service is away, talks nonsense, and works again.
  const wei = String(10n ** 16n + BigInt(`0x${randomBytes(4).toString('hex')}`));
  await makeTrouble(wei, 'offline');
  await amount.fill(`0.0${wei}`);
  const noQuote = page.getByText('No swap quote found. Adjust your amount or try again later');
  await expect(noQuote).toBeVisible();
  await expect(swap).toBeDisabled();
  await makeTrouble(wei, 'gateway');
  await page.waitForTimeout(13_000);
  await expect(noQuote).toBeVisible();
  await makeTrouble(wei, 'none');
  await expect(swap).toBeEnabled();

  // Quick fingers.
  await amount.fill('0.5');
  await swap.tap({ force: true });
  await page.waitForTimeout(200);
  await amount.fill('0.25');
  await swap.tap({ force: true });
  await expect(swap).toBeEnabled();
  expect(await askEngine(page, 'pri(signing.requests)', {})).toHaveLength(0);

  // The engine restarts: it knows nothing of its old quotes.
  await engineFrame(page).evaluate(() => window.location.reload());
  await expect(async () => {
    await swap.tap();
    await expect(button(page, 'Approve')).toBeVisible({ timeout: 3000 });
  }).toPass();
});

test('three taps on "Swap" ask once', async ({ page }) => {
  const { substrate } = await openNewcomer(page, 'evm');
  const { amount, swap } = await openSwap(page);
  await pickRecipient(page, substrate);
  await amount.fill('0.1');
  await expect(swap).toBeEnabled();
  const box = await swap.boundingBox();
  for (let tap = 0; tap < 3; tap += 1) await page.touchscreen.tap((box?.x ?? 0) + 9, (box?.y ?? 0) + 9);
  await expect(page.getByText('Swap confirmation')).toBeVisible();
  await page.waitForTimeout(2000);
  const { evmSendTransactionRequest } = await askEngine(page, 'pri(confirmations.subscribe)', {});
  expect(Object.keys(evmSendTransactionRequest)).toHaveLength(1);
});
