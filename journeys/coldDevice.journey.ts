import { randomBytes } from 'node:crypto';
import { ApiPromise, WsProvider } from '@polkadot/api';
import type { GenericSignerPayload } from '@polkadot/types';
import type { SignerPayloadJSON, SignerResult } from '@polkadot/types/types';
import { u8aToHex } from '@polkadot/util';
import { encodeAddress, signatureVerify } from '@polkadot/util-crypto';
import { getAddress, type Hex, parseEther, verifyMessage } from 'viem';
import { substrateChains } from '../dev/world/settings.ts';
import { SUBSTRATE_ACTION } from '../src/core/signing/codes/format.ts';
import { createFrames, createSignPayload } from '../src/core/signing/codes/writePayload.ts';
import '../src/platform/browserDevice.ts';
import { drawQrCode, giveCamera } from './camera.ts';
import { askEngine, openHome, password } from './engineFrame.ts';
import { expect, type Page, press, test } from './journey.ts';
import { addColdAccount, openNewcomer, reportNewcomer } from './newcomer.ts';
import { readQrCode } from './readQrCode.ts';
import { allow, openSite } from './site.ts';

const HUSDC = 'halvernDevelopment-LOCAL-HUSDC';
const friendsEvm = () => getAddress(`0x${randomBytes(20).toString('hex')}`);

/** Until something has happened, a camera sees a phone's screen. */
async function look(screen: Page, hold: (picture: Buffer) => Promise<void>, happens: Promise<unknown>): Promise<void> {
  const isOver = happens.then(() => true);
  let isDone: boolean | void;
  do isDone = await Promise.race([isOver, screen.screenshot().then(hold)]);
  while (!isDone);
}

async function approve(cold: Page) {
  await press(cold, 'Approve');
  await cold.locator('input[type=password]').fill(password);
  await press(cold, 'Confirm');
  await expect(cold.getByText(/Scan this QR code with your other wallet/)).toBeVisible();
}

/** Two phones, each before the other's screen. The cold one has a key, the hot one knows its account alone. */
async function openPair(hot: Page, cold: Page, kind: 'substrate' | 'evm') {
  const holdBeforeHot = await giveCamera(hot);
  const holdBeforeCold = await giveCamera(cold);
  const address = (await openNewcomer(cold, kind))[kind];
  await openHome(hot);
  await addColdAccount(hot, address, kind);
  await askEngine(hot, 'pri(currentAccount.saveAddress)', { address });

  const readRequest = () => look(hot, holdBeforeCold, cold.getByText('Approve request this account?').waitFor());
  return {
    address,
    holdBeforeHot,
    holdBeforeCold,
    /** The cold phone reads what the hot one shows, and signs it. */
    async sign() {
      await holdBeforeCold(await hot.screenshot());
      await cold.evaluate(() => window.device?.openRoute('SigningAction'));
      await readRequest();
      await approve(cold);
    },
    readRequest,
    /** The hot phone reads the answer. */
    async scanAnswer() {
      await holdBeforeHot(await cold.screenshot());
      await press(hot, 'Scan QR');
      // Again and again: a sheet may still be leaving the code.
      await look(cold, holdBeforeHot, hot.getByText('Scan QR', { exact: true }).waitFor({ state: 'detached' }));
      await press(cold, 'Back to home');
    },
  };
}

async function enterTransfer(page: Page, recipient: string, amount: string) {
  await press(page, 'Send');
  const field = page.getByPlaceholder('Account address');
  await field.fill(recipient);
  await field.blur();
  await press(page, 'Next');
  await page.getByPlaceholder('0', { exact: true }).fill(amount);
  await press(page, 'Transfer');
}

const openChain = () =>
  ApiPromise.create({
    provider: new WsProvider(`ws://127.0.0.1:${substrateChains.halvernDevelopment.port}`),
    noInitWarn: true,
  });

test('a cold phone signs what a hot one sends; the answer to an earlier question sends nothing', async ({
  page,
  otherPhone,
}) => {
  test.slow();
  const pair = await openPair(page, otherPhone, 'substrate');
  const friend = encodeAddress(randomBytes(32), 42);
  await reportNewcomer(friend, friendsEvm());
  const read = (token: string) =>
    askEngine(page, 'pri(freeBalance.get)', { address: friend, networkKey: 'halvernDevelopment', token });
  const readBalance = async () => Number((await read(HUSDC)).value);
  await expect.poll(readBalance).toBe(120e6);
  await page.getByRole('button', { name: /^HUSDC/ }).tap();
  await enterTransfer(page, friend, '7.25');
  await press(page, 'Approve');

  await press(page, 'Scan QR');
  await pair.holdBeforeHot(await drawQrCode('no signature'));
  await expect(page.getByText(/we've run into a problem/)).toBeVisible();
  const earlier = await askEngine(otherPhone, 'pri(qr.sign.substrate)', {
    address: pair.address,
    data: '0x616263',
    savePass: false,
    password,
    networkKey: 'halvernDevelopment',
  });
  await pair.holdBeforeHot(await drawQrCode(earlier.signature.slice(2)));
  await expect(page.getByText('The signature does not fit')).toBeVisible();
  expect(await readBalance()).toBe(120e6);

  await press(page, 'Approve');
  await pair.sign();
  await pair.scanAnswer();
  await expect(page.getByText('Transaction submitted!')).toBeVisible();
  await expect.poll(readBalance).toBe(127.25e6);
});

test('ether moves by codes, and a site gets its login text signed', async ({ page, otherPhone }) => {
  test.slow();
  const pair = await openPair(page, otherPhone, 'evm');
  const friend = friendsEvm();
  await page.getByRole('button', { name: /^ETH/ }).tap();
  await enterTransfer(page, friend, '0.03');
  await press(page, 'Approve');
  await pair.sign();
  await otherPhone.getByText('View details').tap();
  await expect(otherPhone.getByText('0.03 ETH')).toBeVisible();
  await expect(otherPhone.getByText(friend, { exact: false })).toBeVisible();
  await press(otherPhone, 'Close');
  await pair.scanAnswer();
  await expect(page.getByText('Transaction submitted!')).toBeVisible();
  const readBalance = async () =>
    (await askEngine(page, 'pri(freeBalance.get)', { address: friend, networkKey: 'sepolia_ethereum' })).value;
  await expect.poll(readBalance).toBe(String(parseEther('0.03')));

  const { client, ask } = await openSite(page, 'lamps');
  const connected = ask('pub(site.authorize)', { name: 'Lamp shop', accountAuthType: 'evm' });
  await allow(page, pair.address);
  await connected;
  const message = 'Log in ✓\nto the lamp shop';
  const signed = client.signMessage({ account: pair.address as Hex, message });
  await press(page, 'Approve');
  await pair.sign();
  await pair.scanAnswer();
  expect(await verifyMessage({ address: pair.address as Hex, message, signature: await signed })).toBe(true);
});

test('a long remark takes many codes, whatever comes between them', async ({ page, otherPhone }) => {
  test.slow();
  const pair = await openPair(page, otherPhone, 'substrate');
  const { ask } = await openSite(page, 'lamps');
  const connected = ask('pub(site.authorize)', { name: 'Lamp shop', accountAuthType: 'substrate' });
  await allow(page, pair.address);
  await connected;

  const text = 'Log in\nto the lamp shop';
  const message = ask('pub(sign.raw)', { address: pair.address, data: text, type: 'bytes' });
  await press(page, 'Approve');
  await pair.sign();
  await pair.scanAnswer();
  const { signature } = (await message) as SignerResult;
  expect(signatureVerify(text, signature, pair.address).isValid).toBe(true);

  const api = await openChain();
  const signPayload = async (payload: SignerPayloadJSON) => (await ask('pub(sign.payload)', payload)) as SignerResult;
  const remark = api.tx.system.remark('a'.repeat(4000));
  const sent = new Promise<string>((resolve, reject) => {
    remark
      .signAndSend(pair.address, { signer: { signPayload } }, ({ status }) => {
        if (status.isFinalized) resolve(status.asFinalized.toHex());
      })
      .catch(reject);
  });
  await press(page, 'Approve');
  await pair.holdBeforeCold(await page.screenshot());
  await otherPhone.evaluate(() => window.device?.openRoute('SigningAction'));
  const progress = (count: string) => otherPhone.getByText(new RegExp(`^${count}/\\d+$`)).waitFor();
  await look(page, pair.holdBeforeCold, progress('[3-7]'));
  // Somebody who comes back later may find another request.
  await press(otherPhone, 'Cancel');
  await otherPhone.evaluate(() => window.device?.openRoute('SigningAction'));
  await progress('1');
  await press(otherPhone, 'Start Over');
  await look(page, pair.holdBeforeCold, progress('[2-7]'));
  const other = createFrames(createSignPayload(pair.address, SUBSTRATE_ACTION.SIGN_MSG, new Uint8Array(4000), '0x91'));
  for (const frame of other.slice(0, 3)) {
    await pair.holdBeforeCold(await drawQrCode(frame));
    await otherPhone.waitForTimeout(300);
  }
  await pair.readRequest();
  await approve(otherPhone);
  await pair.scanAnswer();
  const block = await api.rpc.chain.getBlock(await sent);
  expect(block.block.extrinsics.map(({ method }) => method.toHex())).toContain(remark.method.toHex());
  await api.disconnect();
});

test('a phone without its chains signs all the same, but no transfer that is called a message', async ({ page }) => {
  const port = String(substrateChains.halvernDevelopment.port);
  await page.routeWebSocket(
    (url) => url.port === port,
    (socket) => socket.close(),
  );
  const hold = await giveCamera(page);
  const { substrate: address } = await openNewcomer(page, 'substrate');
  const api = await openChain();
  const transfer = api.tx.balances.transferKeepAlive(encodeAddress(randomBytes(32), 42), 1e12);
  const payload = api.registry
    .createType<GenericSignerPayload>('SignerPayload', {
      address,
      blockHash: api.genesisHash,
      era: '0x00',
      genesisHash: api.genesisHash,
      method: transfer.method,
      nonce: await api.rpc.system.accountNextIndex(address),
      runtimeVersion: api.runtimeVersion,
      signedExtensions: api.registry.signedExtensions,
      version: api.extrinsicVersion,
    })
    .toPayload();
  const asked = api.registry.createType('ExtrinsicPayload', payload, { version: payload.version });
  const scan = async (action: number, bytes: Uint8Array) => {
    const [frame] = createFrames(createSignPayload(address, action, bytes, api.genesisHash.toHex()));
    await hold(await drawQrCode(frame!));
    await page.evaluate(() => window.device?.openRoute('SigningAction'));
  };
  const send = async () => {
    let code: string | undefined;
    // A sheet that closes is still over it for a moment.
    await expect.poll(async () => (code = await readQrCode(page))).toBeTruthy();
    transfer.addSignature(address, `0x01${code!.slice(-128)}`, payload);
    return api.rpc.author.submitExtrinsic(transfer);
  };

  await scan(SUBSTRATE_ACTION.SIGN_HASH, asked.toU8a(true));
  await expect(page.getByText('Scanned QR contains no valid hash')).toBeVisible();
  await scan(SUBSTRATE_ACTION.SIGN_MSG, asked.toU8a(true));
  await expect(page.getByText('Sign Message')).toBeVisible();
  await approve(page);
  await expect(send()).rejects.toThrow(/bad signature|BadProof/i);
  await press(page, 'Back to home');

  await scan(SUBSTRATE_ACTION.SIGN_IMMORTAL, asked.toU8a());
  await approve(page);
  await page.getByText('View details').tap();
  await expect(page.getByText('Immortal')).toBeVisible();
  await expect(page.getByText(u8aToHex(asked.toU8a()))).toBeVisible();
  await press(page, 'Close');
  await expect(send()).resolves.toBeTruthy();
  await api.disconnect();
});
