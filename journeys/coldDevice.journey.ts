import { randomBytes } from 'node:crypto';
import { encodeAddress } from '@polkadot/util-crypto';
import { getAddress } from 'viem';
import '../src/platform/browserDevice.ts';
import { giveCamera } from './camera.ts';
import { askEngine, openHome, password } from './engineFrame.ts';
import { expect, type Page, test } from './journey.ts';
import { openNewcomer, reportNewcomer } from './newcomer.ts';

const HUSDC = 'halvernDevelopment-LOCAL-HUSDC';
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const friendsEvm = () => getAddress(`0x${randomBytes(20).toString('hex')}`);

/** Until something has happened, a camera sees a phone's screen. */
async function look(screen: Page, hold: (picture: Buffer) => Promise<void>, happens: Promise<unknown>): Promise<void> {
  const isOver = happens.then(() => true);
  let isDone: boolean | void;
  do isDone = await Promise.race([isOver, screen.screenshot().then(hold)]);
  while (!isDone);
}

/** Two phones, each before the other's screen. The cold one has a key, the hot one knows its account alone. */
async function openPair(hot: Page, cold: Page, kind: 'substrate' | 'evm') {
  const holdBeforeHot = await giveCamera(hot);
  const holdBeforeCold = await giveCamera(cold);
  const address = (await openNewcomer(cold, kind))[kind];
  await openHome(hot);
  await askEngine(hot, 'pri(accounts.create.externalV2)', {
    name: 'Cold',
    address,
    genesisHash: '',
    isEthereum: kind === 'evm',
    isAllowed: true,
    isReadOnly: false,
  });
  await askEngine(hot, 'pri(currentAccount.saveAddress)', { address });

  return {
    address,
    /** The cold phone reads what the hot one shows, and signs it. */
    async sign() {
      await cold.evaluate(() => window.device?.openRoute('SigningAction'));
      const isRead = cold.getByText('Approve request this account?').waitFor();
      await look(hot, holdBeforeCold, isRead);
      await button(cold, 'Approve').tap();
      await cold.locator('input[type=password]').fill(password);
      await button(cold, 'Confirm').tap();
      await expect(cold.getByText(/Scan this QR code with your other wallet/)).toBeVisible();
    },
    /** The hot phone reads the answer. */
    async scanAnswer() {
      await button(hot, 'Scan QR').tap();
      await look(cold, holdBeforeHot, hot.getByText('Upload from photos').waitFor({ state: 'detached' }));
    },
  };
}

async function enterTransfer(page: Page, recipient: string, amount: string) {
  await button(page, 'Send').tap();
  const field = page.getByPlaceholder('Account address');
  await field.fill(recipient);
  await field.blur();
  await button(page, 'Next').tap();
  await page.getByPlaceholder('0', { exact: true }).fill(amount);
  await button(page, 'Transfer').tap();
}

test('a cold phone signs what a hot one sends', async ({ page, otherPhone }) => {
  test.slow();
  const pair = await openPair(page, otherPhone, 'substrate');
  const friend = encodeAddress(randomBytes(32), 42);
  await reportNewcomer(friend, friendsEvm());
  const readBalance = async () =>
    Number(
      (
        await askEngine(page, 'pri(freeBalance.get)', {
          address: friend,
          networkKey: 'halvernDevelopment',
          token: HUSDC,
        })
      ).value,
    );
  await expect.poll(readBalance).toBe(120e6);
  await page.getByRole('button', { name: /^HUSDC/ }).tap();
  await enterTransfer(page, friend, '7.25');
  await button(page, 'Approve').tap();
  await expect(button(page, 'Scan QR')).toBeVisible();
  await pair.sign();
  await pair.scanAnswer();
  await expect(page.getByText('Transaction submitted!')).toBeVisible();
  await expect.poll(readBalance).toBe(127.25e6);
});
