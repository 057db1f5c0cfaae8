import { drawQrCode, giveCamera } from './camera.ts';
import { askEngine, openHome, password } from './engineFrame.ts';
import '../src/platform/browserDevice.ts';
import { expect, type Page, test } from './journey.ts';

const imported = {
  address: '0x70997970C51812dc3A010C7d01b50e0d17dc79C8',
  key: '0x59c6995e998f97a5a0044966f0945389dc9e86dae88c7a8412f4603b6b78690d',
};
const kusama = 'FoQJpPyadYccjavVdTWxpxU7rUEaYhfLCPwXgkfD6Zat9QP';
const kusamaHash = '0xb0a8d493285c2df73290dfb7e61f870f17b41801197a149ca93654499ea3dafe';

/** The current account in the header: its name, and how its address ends. */
const current = (page: Page) => page.getByRole('button', { name: /\(\.\.\.\w+\)/ });
const scan = (page: Page) => page.getByRole('button', { name: 'Scan QR code' }).last();
const openRoute = (page: Page, name: string, params?: object) =>
  page.evaluate(([route, given]) => window.device?.openRoute(route, given), [name, params] as const);

test('an account goes from one phone to another by its code, seen or photographed', async ({ page, otherPhone }) => {
  test.slow();
  const hold = await giveCamera(page);
  await openHome(page);
  await openHome(otherPhone);
  await askEngine(otherPhone, 'pri(accounts.create.suriV2)', {
    name: 'Savings of a long name that makes the code large',
    suri: imported.key,
    isAllowed: true,
    types: ['ethereum'],
  });
  await openRoute(otherPhone, 'AccountExport', { address: imported.address });
  await expect(otherPhone.getByRole('button', { name: 'Export seed phrase' })).toBeDisabled();
  await otherPhone.getByRole('button', { name: 'Export QR Code' }).click();
  await otherPhone.getByRole('button', { name: 'Confirm' }).click();
  await otherPhone.locator('input[type=password]').fill('not the password');
  await otherPhone.getByRole('button', { name: 'Confirm' }).last().click();
  await expect(otherPhone.getByText('Invalid password')).toBeVisible();
  await otherPhone.locator('input[type=password]').fill(password);
  await otherPhone.locator('input[type=password]').press('Enter');
  await expect(otherPhone.getByText('Your QR code')).toBeVisible();
  await expect(otherPhone.getByRole('button', { name: 'Finish' })).toBeVisible();
  const code = await otherPhone.screenshot();

  await openRoute(page, 'ImportQrCode');
  await scan(page).click();
  await hold(await drawQrCode(`ethereum:${imported.address}`));
  await expect(page.getByText('Invalid QR code')).toBeVisible();
  await hold(code);
  await expect(current(page)).toHaveText(/^Account 3.*9C8/);

  await askEngine(page, 'pri(accounts.forget)', { address: imported.address, lockAfter: false });
  await hold(await drawQrCode('nothing of interest'));
  await openRoute(page, 'ImportQrCode');
  await scan(page).click();
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Upload from photos' }).click();
  await (await choosing).setFiles({ name: 'code.png', mimeType: 'image/png', buffer: code });
  await expect(current(page)).toHaveText(/^Account 3.*9C8/);
});

test("a cold device's account is no account of the wallet: it has its own name, and can leave", async ({ page }) => {
  const hold = await giveCamera(page);
  await openHome(page);
  await current(page).click();
  await page.getByRole('button', { name: 'Connect Hardware Device' }).click();
  await page.getByRole('button', { name: 'Connect a Keystone device' }).click();
  await hold(await drawQrCode(`substrate:${kusama}:${kusamaHash}:Vault: two`));
  await scan(page).click();
  await expect(current(page)).toHaveText(/^Account 3.*4ty/);

  await current(page).click();
  const row = page.getByRole('button', { name: /5FHneW46x…/ });
  await expect(row).toContainText('Account 3');
  await row.getByRole('button', { name: 'Account details' }).click();
  await page.getByRole('textbox').first().fill('Vault');
  await page.getByRole('textbox').first().press('Enter');
  await expect(page.getByRole('button', { name: 'Export this account' })).toBeDisabled();
  await page.getByRole('button', { name: 'Remove this account' }).click();
  await page.getByRole('button', { name: 'Delete' }).click();
  await expect(current(page)).not.toHaveText(/4ty/);
});

test('any account can be watched by its address alone', async ({ page }) => {
  await openHome(page);
  await openRoute(page, 'AttachReadOnly');
  const field = page.getByRole('textbox', { name: 'Account address' });
  const attach = page.getByRole('button', { name: 'Attach watch-only account' });
  await field.fill(`${kusama}\n`);
  await expect(attach).toBeEnabled();
  await field.fill(kusama.replace('Q', 'q'));
  await expect(page.getByText('Invalid address')).toBeVisible();
  await field.press('Enter');
  await expect(attach).toBeDisabled();
  await field.fill(kusama);
  await attach.click();
  await expect(current(page)).toHaveText(/^Account 3.*4ty/);

  await openRoute(page, 'AttachReadOnly');
  await field.fill(kusama);
  await attach.click();
  await expect(page.getByText('The wallet already has this account')).toBeVisible();
});
