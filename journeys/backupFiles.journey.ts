import { Keyring } from '@polkadot/keyring';
import type { KeyringPair$Json } from '@polkadot/keyring/types';
import { stringToU8a } from '@polkadot/util';
import { cryptoWaitReady, jsonEncrypt } from '@polkadot/util-crypto';
import { askEngine, openHome, password } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, type Page, test } from './journey.ts';

const phrase = 'test test test test test test test test test test test junk';
const evmAddress = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const filePassword = 'File-1234';

const openRoute = (page: Page, name: string, params?: object) =>
  page.evaluate(([route, given]) => window.device?.openRoute(route, given), [name, params] as const);
const current = (page: Page) => page.getByRole('button', { name: /\(\.\.\.\w+\)/ });

async function pick(page: Page, content: string | Buffer, name = 'backup.json'): Promise<void> {
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: /Import by JSON file Drag|Click or drag/ }).click();
  await (await choosing).setFiles({ name, mimeType: 'application/json', buffer: Buffer.from(content) });
  await expect(page.getByText(name)).toBeVisible();
}

test.beforeAll(() => cryptoWaitReady());

test('an exported account signs in another wallet', async ({ page }) => {
  await openHome(page);
  await openRoute(page, 'AccountExport', { address: evmAddress });
  await page.getByRole('button', { name: 'Export JSON file' }).click();
  await page.getByRole('button', { name: 'Export private key' }).click();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.locator('input[type=password]').fill(password);
  await page.getByRole('button', { name: 'Confirm' }).last().click();
  await expect(page.getByText('Export successful')).toBeVisible();
  const key = page.getByText(/^0x[\da-f]{64}$/);
  const file = page.getByRole('button', { name: '0xf39F…b92266.json' });
  expect((await key.boundingBox())?.y).toBeLessThan((await file.boundingBox())?.y ?? 0);

  await file.click();
  const shared = await page.evaluate(() => window.device?.lastShared);
  expect(shared?.title).toBe('Account Json');
  const pair = new Keyring().createFromJson(JSON.parse(shared?.text ?? '') as KeyringPair$Json);
  pair.unlock(password);
  const message = stringToU8a('Pay the baker');
  expect(pair.address).toBe(evmAddress);
  expect(pair.verify(message, pair.sign(message), pair.publicKey)).toBe(true);
});

test('accounts come in from the files of another wallet, and from no other file', async ({ page }) => {
  test.slow();
  const keyring = new Keyring();
  const savings = keyring.addFromUri(`${phrase}/m/44'/60'/0'/0/5`, { name: 'Сбережения' }, 'ethereum');
  const types = ['sr25519', 'ed25519', 'ecdsa', 'ethereum'] as const;
  const files = types.map((type) =>
    keyring
      .addFromUri(type === 'ethereum' ? `${phrase}/m/44'/60'/0'/0/6` : `${phrase}//${type}`, { name: type }, type)
      .toJson(filePassword),
  );
  const batch = {
    ...jsonEncrypt(stringToU8a(JSON.stringify(files)), ['batch-pkcs8'], filePassword),
    accounts: files.map(({ address, meta }) => ({ address, meta })),
  };

  await openHome(page);
  await openRoute(page, 'RestoreJson');
  const restore = page.getByRole('button', { name: 'Import by JSON file', exact: true });
  const refusal = page.getByText('Invalid Json file');
  const passwordField = page.locator('input[type=password]');
  const strangers: [string, string | Buffer][] = [
    ['film.mp4', Buffer.alloc(11_000_000)],
    ['empty.json', ''],
    ['keys.json', '[{"key":"0x12"}]'],
    ['keystore.json', JSON.stringify({ version: 3, address: evmAddress.slice(2), crypto: { cipher: 'aes-128-ctr' } })],
  ];
  for (const [name, content] of strangers) {
    await pick(page, content, name);
    await expect(refusal).toBeVisible();
    await expect(passwordField).toBeHidden();
  }

  await pick(page, JSON.stringify(batch));
  await expect(refusal).toBeHidden();
  await page.getByRole('button', { name: 'Import 04 accounts' }).click();
  await expect(page.getByText(/^(sr25519|ed25519|ecdsa|ethereum)$/)).toHaveCount(4);
  await page.keyboard.press('Escape');
  await passwordField.fill(filePassword);
  await restore.click();
  await expect(page.getByText('Import 04 accounts')).toBeHidden({ timeout: 30_000 });
  const { accounts } = await askEngine(page, 'pri(accounts.subscribeWithCurrentAddress)', {});
  expect(accounts.map(({ name }) => name)).toEqual(expect.arrayContaining([...types]));

  await pick(page, JSON.stringify(savings.toJson(filePassword)), 'savings.json');
  await expect(page.getByText('Сбережения')).toBeVisible();
  await expect(passwordField).toHaveValue('');
  await passwordField.fill('not the password');
  await passwordField.press('Enter');
  await expect(page.getByText('Unable to decode using the supplied passphrase')).toBeVisible();
  await expect(restore).toBeDisabled();
  await passwordField.fill(filePassword);
  await restore.click();
  await current(page).click();
  await expect(page.getByText('Сбережения').last()).toBeVisible();
});
